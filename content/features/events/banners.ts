// An event's banner and icon follow from its name. Its words choose the motif, and random numbers that the name gives
// choose sky, figure and weather.
import { type Draw, dice, type Pen, place } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, goldRim, hills, polygon, write } from '../../brush/shapes';
import { coin, skyLantern } from '../../pictures/items/things';
import { flower, type Pictogram, snow, star } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { halfFigure, personOf } from '../hero/people/views';
import { motifOf, pick } from './motifs';

/** From the top of the sky to the horizon, and the land before it. */
const SKIES = {
  crimson: { high: '#3c0a10', middle: '#9a2018', low: '#f0a04a', land: '#2a0608' },
  amber: { high: '#3e1c08', middle: '#a85c16', low: '#ffdc86', land: '#2c1204' },
  jade: { high: '#06282a', middle: '#1c6e5c', low: '#cfe8a0', land: '#041c1c' },
  night: { high: '#080e30', middle: '#223e84', low: '#8cc0e8', land: '#060a22' },
  violet: { high: '#1c0a38', middle: '#62288c', low: '#f4a0b0', land: '#160628' },
  rose: { high: '#48102e', middle: '#b04468', low: '#ffd4b0', land: '#32081e' },
  lake: { high: '#082438', middle: '#18708e', low: '#f4e4ac', land: '#061a2a' },
  dusk: { high: '#1a1636', middle: '#8a3c40', low: '#ffb45c', land: '#160c1c' },
};
type Sky = (typeof SKIES)[keyof typeof SKIES];

/**
 * The first entry that fits wins. A name with both 中秋 and 庆 gets the night sky, as its entry
 * stands above the crimson one.
 */
const SKY_WORDS: readonly (readonly [RegExp, keyof typeof SKIES])[] = [
  [/中秋|七星|灯|冬|夜/, 'night'],
  [/七夕|浪漫|花/, 'rose'],
  [/海|夏/, 'lake'],
  [/春|年|庆/, 'crimson'],
  [/基金|金/, 'amber'],
];
const HOSTS = [1001, 1008, 2001, 2002, 2004, 2005, 2010, 2011, 3001, 3005, 3009, 3010, 3011, 4001, 4006];
const DRIFTING = [flower, star, coin('宝'), skyLantern];

/** The values in an event's row of `campaignHall` or `operateActivity` that its pictures depend on. */
export interface Looks {
  /**
   * Seeds the random numbers as well as being written out, so a new name can change sky, figure,
   * motif and weather together.
   */
  readonly name: string;
  /** A line below the name. */
  readonly slogan?: string;
  /** The hero who stands on the banner; 0 for none. */
  readonly hero?: number;
  readonly sky?: keyof typeof SKIES;
}

/**
 * Banner and icon both come through here, and the same looks give the same rolls in the same
 * order, which is why their sky and motif agree. The sky and the host are rolled even if the row
 * or the name settles them, so that a sky or hero set in a row leaves the later rolls as they
 * were.
 */
function chosen({ name, sky, hero }: Looks) {
  const roll = dice(name);
  // Similar names begin with similar random numbers, so the first ones are skipped.
  for (let i = 0; i < 3; i++) roll();
  const anySky = pick(Object.values(SKIES), roll);
  // About seven names in ten get a host. A hero of 0 in the row survives the ?? below and keeps
  // the banner free of figures, whereas a missing hero falls back to this roll.
  const anyHero = roll() < 0.7 ? pick(HOSTS, roll) : 0;
  const named = sky ?? SKY_WORDS.find(([words]) => words.test(name))?.[1];
  return { roll, sky: named ? SKIES[named] : anySky, hero: hero ?? anyHero, motif: motifOf(name, roll) };
}

export function rays(g: Pen, x: number, y: number, reach: number, colour: string): void {
  g.fillStyle = glow(g, x, y, reach, [clear(colour, 0.55), clear(colour, 0)]);
  const at = (turn: number) => [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach] as const;
  // Eighteen rays, 20 degrees apart and about 10 wide, so rays and gaps are nearly equal. The
  // limit lies just under a full turn of 6.283, so rounding can't add a nineteenth ray on top of
  // the first.
  for (let turn = 0; turn < 6.2; turn += Math.PI / 9) {
    polygon(g, [x, y], at(turn), at(turn + 0.17));
    g.fill();
  }
}

/** A tower with lit windows, whose `floors` have a roof each. */
function tower(g: Pen, x: number, foot: number, width: number, floors: number, { land, low }: Sky): void {
  for (let floor = 0; floor < floors; floor++) {
    // Each floor is narrower than the one below by 13% of the lowest. With five floors the top one
    // keeps 48% of the width; from the ninth on the width would be negative.
    const half = (width / 2) * (1 - floor * 0.13);
    // Floors are 19 apart but their walls 20 high, and the overlap of one pixel closes the seam.
    const y = foot - (floor + 1) * 19;
    g.fillStyle = land;
    g.fillRect(x - half * 0.62, y, half * 1.24, 20);
    g.beginPath();
    g.moveTo(x - half, y);
    g.quadraticCurveTo(x - half * 0.5, y + 2, x - half * 0.3, y - 9);
    g.lineTo(x + half * 0.3, y - 9);
    g.quadraticCurveTo(x + half * 0.5, y + 2, x + half, y);
    g.quadraticCurveTo(x, y + 11, x - half, y);
    g.fill();
    g.fillStyle = clear(low, 0.6);
    // The eaves sag to y + 5.5 in the middle, so windows at y + 7 stay clear of them.
    for (const side of [-1, 0, 1]) g.fillRect(x + side * half * 0.34 - 1.5, y + 7, 3, 4);
  }
}

function scenery(g: Pen, w: number, h: number, sky: Sky, name: string, roll: () => number): void {
  g.fillStyle = fade(g, h, [sky.high, sky.middle, sky.low]);
  g.fillRect(0, 0, w, h);
  rays(g, w * 0.76, h * 0.48, w * 0.5, sky.low);
  g.fillStyle = glow(g, w * 0.76, h * 0.46, h * 0.46, [clear('#fff6d8', 0.95), clear(sky.low, 0.6)]);
  disc(g, w * 0.76, h * 0.46, h * 0.4);
  g.fill();
  hills(g, w, h * 1.1, h * 0.8, clear(sky.middle, 1).slice(0, 7), `${name}far`);
  hills(g, w, h * 1.25, h * 0.72, sky.land, `${name}near`);
  // Towers have one or two floors on the left, where the lettering goes, and up to five beyond 55%
  // of the width. The gaps between them vary from 60 to 150 pixels.
  for (let x = 10 + roll() * 40; x < w; x += 60 + roll() * 90)
    tower(g, x, h - 26, 46 + roll() * 40, 1 + Math.floor(roll() * (x > w * 0.55 ? 5 : 2)), sky);
  for (const [x, y] of [
    [0.03, 0.12],
    [0.5, 0.14],
    [0.9, 0.52],
  ] as const)
    cloud(g, w * x, h * y, 20 + roll() * 10, clear(sky.low, 0.45));
  const drifting = /冬|圣诞/.test(name) ? snow : pick(DRIFTING, roll);
  // Each thing keeps to its own fourteenth of the width, so they can't all gather in one spot. The
  // first eight, on the lettering's side, stay in the top fifth; the others may drift down to
  // three quarters of the height.
  for (let i = 0; i < 14; i++) {
    g.globalAlpha = 0.3 + roll() * 0.5;
    thingAt(g, drifting, w * ((i + roll()) / 14), h * roll() * (i < 8 ? 0.2 : 0.75), 9 + roll() * 13, roll() * 50 - 25);
  }
  // Without this the figure and the lettering would be as faint as the last drifting thing.
  g.globalAlpha = 1;
}

function lettering(g: Pen, { name, slogan }: Looks, sky: Sky): void {
  const [x, y] = [186, slogan ? 78 : 94];
  // Spreading the name counts whole characters, even those that take two code units. Four
  // characters get the full 74, eight get 39.5.
  const size = Math.min(74, 316 / [...name].length);
  g.fillStyle = glow(g, x, y + 10, 190, [clear(sky.high, 0.6), clear(sky.high, 0)]);
  g.fillRect(0, 0, 400, 260);
  write(g, name, x + 2, y + 4, size, { fill: '#00000080', edge: '#00000080', edgeWidth: size / 6 });
  const gold = fade(g, size, ['#fffbe0', '#ffd870', '#e08e24'], 'y', y - size / 2);
  write(g, name, x, y, size, { fill: gold, edge: '#3a1204', edgeWidth: size / 7 });
  if (!slogan) return;
  const band = (colour: string) => fade(g, 340, [clear(colour, 0), colour, colour, clear(colour, 0)], 'x', x - 170);
  g.fillStyle = band(sky.high);
  g.fillRect(x - 170, 126, 340, 34);
  g.fillStyle = band(GOLD);
  for (const edge of [125, 160]) g.fillRect(x - 170, edge, 340, 1.5);
  write(g, slogan, x, 143, 21, { font: 'Song', fill: GOLD_LIGHT, within: 300 });
}

/** A banner of 620 × 220. The dark band at its foot carries the page's countdown. */
export const eventBanner =
  (looks: Looks): Draw =>
  (g, w, h) => {
    // The same generator goes on into the scenery, so a roll added in chosen would change the
    // towers and the weather.
    const { roll, sky, hero, motif } = chosen(looks);
    scenery(g, w, h, sky, looks.name, roll);
    if (hero) {
      // The figure ends at 246, below the banner's 220, and the dark band painted later hides
      // where it is cut off.
      place(g, { w: 260, h: 250, draw: halfFigure(personOf(hero)) }, w - 268, -4);
      thingAt(g, motif, w - 236, h - 82, 84, -10);
    } else {
      thingAt(g, motif, w * 0.76, h * 0.46, 150, 4);
      for (const [x, y, size] of [
        [0.62, 0.66, 26],
        [0.9, 0.68, 20],
        [0.65, 0.2, 16],
      ] as const)
        thingAt(g, star, w * x, h * y, size, 15);
    }
    lettering(g, looks, sky);
    g.fillStyle = fade(g, 54, [clear(sky.land, 0), clear(sky.land, 0.85), sky.land, sky.land], 'y', h - 54);
    g.fillRect(0, h - 54, w, 54);
    g.fillStyle = fade(g, w, [clear(GOLD, 0.2), GOLD_LIGHT, clear(GOLD, 0.2)], 'x');
    g.fillRect(0, h - 2, w, 2);
  };

const medallion =
  (sky: Sky, motif: Pictogram): Draw =>
  (g, w, h) => {
    // The rim is 4 wide and reaches 2 beyond this radius, which leaves 1 pixel free at the sides.
    const r = w / 2 - 3;
    disc(g, w / 2, h / 2, r);
    g.fillStyle = glow(g, w / 2, h * 0.45, r, [sky.low, sky.middle, sky.high]);
    g.fill();
    g.lineWidth = 4;
    g.strokeStyle = goldRim(g, h);
    g.stroke();
    thingAt(g, motif, w / 2, h / 2, w * 0.76);
  };

/** A medallion in the colours of the banner. */
export const eventIcon =
  (looks: Looks): Draw =>
  (g, w, h) => {
    const { sky, motif } = chosen(looks);
    medallion(sky, motif)(g, w, h);
  };

/** The icon of a page without a banner. */
export const pageIcon = (sky: keyof typeof SKIES, motif: Pictogram): Draw => medallion(SKIES[sky], motif);
