// Frame animations. A clip is asked for by an address without ending: a description and a sheet.
import { canvas, type Draw, type Picture } from './brush/canvas';
import { GOLD_LIGHT, quality } from './brush/colours';
import {
  beam,
  blades,
  dots,
  type Effect,
  explosion,
  fire,
  gleam,
  petals,
  pointer,
  pulse,
  quarter,
  rays,
  ring,
  slash,
  sparkle,
  stamp,
} from './effects';
import { beckon, risen } from './pictures/buildingMarks';
import { cityClip } from './pictures/cityLife';
import { hero } from './pictures/miniGame';
import { textOf, wordsOf } from './pictures/naming';
import { type Action, type Soldier, soldier, trooper } from './pictures/soldiers';
import { arrange } from './sheets';

/** Frames are placed on a canvas, on which the clip's standing point is (190, 190). */
const STAND = 190;
/** Clips whose frames are placed relative to the standing point itself. */
const FRAME_ANIMATION = /\/(guide|monster|body|model)\//;

const KINDS: readonly (readonly [words: readonly string[], effect: Effect])[] = [
  [['gleam', 'button', 'quality'], gleam],
  [['blades', 'battle'], blades],
  [['slash', 'cut', 'skill', 'attack', 'fight'], slash],
  [['explosion', 'explode', 'boom', 'burst', 'hit'], explosion],
  [['rays', 'light'], rays],
  [['beam'], beam],
  [['risen'], risen],
  [['beckon'], beckon],
  [['quarter'], quarter],
  [['ring', 'select', 'border', 'circle'], ring],
  [['guide', 'pointer', 'arrow', 'finger'], pointer],
  [['fire', 'smoke', 'flame'], fire],
  [['petals', 'flower'], petals],
  [['sparkle', 'star', 'gain', 'coins', 'box'], sparkle],
  [['loading', 'progress'], dots],
];

const ACTIONS: readonly string[] = ['idle', 'run', 'attack', 'skill', 'hit', 'die'] satisfies Action[];

const figure = (who: Soldier, direction: number, action: Action): Effect => ({
  frames: action === 'idle' ? 6 : 8,
  w: 120,
  h: 130,
  below: 16,
  draw: (p) => trooper(who, direction, action, p),
});

/** The puzzle's figure is placed by its corner, not by its feet. */
const walking = (direction: number): Effect => ({
  frames: 8,
  w: 104,
  h: 112,
  right: 104 - STAND,
  below: 112 - STAND,
  draw: (p) => hero(direction, 'run', p),
});

/** A clip named like "…/run-3" is a figure's action and direction. The words of any other name decide how it looks. */
function effectOf(base: string): Effect {
  const [, owner = '', action = '', direction] = /([^/]*)\/([a-z]+)\d*-(\d)$/.exec(base) ?? [];
  if (direction && ACTIONS.includes(action)) return figure(soldier(owner), Number(direction), action as Action);
  const walker = /role_(front|side|back)$/.exec(base)?.[1];
  if (walker) return walking({ side: 1, front: 3, back: 7 }[walker as 'side' | 'front' | 'back']);
  const words = wordsOf(base);
  if (words.includes('success') || words.includes('text')) return stamp(textOf(base.split('/').at(-1) ?? ''));
  if (['body', 'model', 'monster'].some((word) => words.includes(word))) return figure(soldier(base), 1, 'idle');
  // The file's own words say more than its folder's, so they are tried first.
  for (const word of words.reverse()) {
    const effect = KINDS.find(([signs]) => signs.includes(word))?.[1];
    if (effect) return effect;
  }
  return pulse;
}

/** To find a frame's edges, `trim` draws it this much smaller. */
const GLANCE = 2;

/** Cuts off a picture's empty edges; `left` and `top` say how much was cut there. */
function trim({ w, h, draw }: Picture): { left: number; top: number; picture: Picture } {
  const [across, down] = [Math.ceil(w / GLANCE), Math.ceil(h / GLANCE)];
  const pen = canvas(across, down).getContext('2d');
  pen.scale(1 / GLANCE, 1 / GLANCE);
  draw(pen, w, h);
  const { data } = pen.getImageData(0, 0, across, down);
  let [left, top, right, bottom] = [across, down, 0, 0];
  for (let at = 3; at < data.length; at += 4) {
    if (!data[at]) continue;
    const x = ((at - 3) / 4) % across;
    const y = Math.floor(at / 4 / across);
    [left, top, right, bottom] = [Math.min(left, x), Math.min(top, y), Math.max(right, x), Math.max(bottom, y)];
  }
  if (right < left) return { left: 0, top: 0, picture: { w: 1, h: 1, draw: () => {} } };
  // A very thin line may be lost in the reduced drawing, so the edges keep one of its pixels more.
  [left, top] = [Math.max(0, left - 1) * GLANCE, Math.max(0, top - 1) * GLANCE];
  const size = { w: Math.min(w, (right + 2) * GLANCE) - left, h: Math.min(h, (bottom + 2) * GLANCE) - top };
  const shifted: Draw = (g) => {
    g.translate(-left, -top);
    draw(g, w, h);
  };
  return { left, top, picture: { ...size, draw: shifted } };
}

/**
 * An address may end with a size, as in "button/gleam_290x110". One with "quality_3" in it takes the colour of that
 * quality.
 */
export function clipSheet(base: string, own?: Effect) {
  const [address = '', width, height] = base.split(/_(\d+)x(\d+)$/);
  const effect = own ?? cityClip(address) ?? effectOf(address);
  const w = Number(width ?? effect.w);
  const h = Number(height ?? effect.h);
  const grade = /quality_(\d)/.exec(address)?.[1];
  const colour = grade ? quality(Number(grade)).light : GOLD_LIGHT;
  const frames = Array.from({ length: effect.frames }, (_, i) => {
    const whole = { w, h, draw: effect.draw(i / effect.frames, colour) };
    return effect.sparse ? trim(whole) : { left: 0, top: 0, picture: whole };
  });
  const sheet = arrange(frames.map(({ picture }, i) => [`f${i + 1}`, picture]));
  const stand = FRAME_ANIMATION.test(base) ? 0 : STAND;
  const x = stand + (effect.right ?? w / 2) - w;
  const y = stand + (effect.below ?? h / 2) - h;
  const placed = frames.map(({ left, top }, i) => ({ res: `f${i + 1}`, x: x + left, y: y + top }));
  return {
    sheet,
    description: {
      mc: { clip: { frameRate: effect.rate ?? 15, frames: placed } },
      res: Object.fromEntries(sheet.places.map(({ name, x, y, picture: { w, h } }) => [name, { x, y, w, h }])),
    },
  };
}
