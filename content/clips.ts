// Frame animations. A clip is asked for by an address without ending: a description and a sheet.
import type { Picture } from './brush/canvas';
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

/** Most frames lie on a canvas whose point (190, 190) is where the clip stands. */
const STAND = 190;
/** Those of frame animations count from where the clip stands. */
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

/** "…/run-3" is an action and a direction; anything else goes by its words. */
function effectOf(base: string): Effect {
  const [, owner = '', action = '', direction] = /([^/]*)\/([a-z]+)\d*-(\d)$/.exec(base) ?? [];
  if (direction && ACTIONS.includes(action)) return figure(soldier(owner), Number(direction), action as Action);
  const walker = /role_(front|side|back)$/.exec(base)?.[1];
  if (walker) return walking({ side: 1, front: 3, back: 7 }[walker as 'side' | 'front' | 'back']);
  const words = wordsOf(base);
  if (words.includes('success') || words.includes('text')) return stamp(textOf(base.split('/').at(-1) ?? ''));
  if (['body', 'model', 'monster'].some((word) => words.includes(word))) return figure(soldier(base), 1, 'idle');
  // The file's own words say more than its folder's.
  for (const word of words.reverse()) {
    const effect = KINDS.find(([signs]) => signs.includes(word))?.[1];
    if (effect) return effect;
  }
  return pulse;
}

/** An address may end with a size, as in "button/gleam_290x110", and name a quality, whose colour it takes. */
export function clipSheet(base: string, own?: Effect) {
  const [address = '', width, height] = base.split(/_(\d+)x(\d+)$/);
  const effect = own ?? cityClip(address) ?? effectOf(address);
  const w = Number(width ?? effect.w);
  const h = Number(height ?? effect.h);
  const grade = /quality_(\d)/.exec(address)?.[1];
  const colour = grade ? quality(Number(grade)).light : GOLD_LIGHT;
  const pictures = Array.from({ length: effect.frames }, (_, i): readonly [string, Picture] => [
    `f${i + 1}`,
    { w, h, draw: effect.draw(i / effect.frames, colour) },
  ]);
  const sheet = arrange(pictures);
  const stand = FRAME_ANIMATION.test(base) ? 0 : STAND;
  const x = stand + (effect.right ?? w / 2) - w;
  const y = stand + (effect.below ?? h / 2) - h;
  return {
    sheet,
    description: {
      mc: { clip: { frameRate: effect.rate ?? 15, frames: pictures.map(([res]) => ({ res, x, y })) } },
      res: Object.fromEntries(sheet.places.map((spot) => [spot.name, { x: spot.x, y: spot.y, w, h }])),
    },
  };
}
