// The places of the pets: their scenery, the terrace that grows, nests and eggs.
import { type Draw, dice } from '../../brush/canvas';
import { GOLD_LIGHT, quality, type Tone } from '../../brush/colours';
import { clear, disc, fade, hills } from '../../brush/shapes';
import { all, box, line, oval, type Pictogram } from '../../pictures/pictograms';
import { cloudBank, dusk, heavens, motes, shine, spark, TURN } from '../heroParty/splendour';
import { fur } from '../pet/beasts';

export const FOREST: Tone = { light: '#5fa89a', base: '#24585a', dark: '#0f2a30' };
export const TWILIGHT: Tone = { light: '#6c8cd8', base: '#2c3c80', dark: '#121a40' };
/**
 * Shades run from light to dark. A tier takes the middle and dark ones for its side and the middle
 * and light ones for its top, so the order matters.
 */
const STONE = ['#e4e4d8', '#a8b0a4', '#687470'];
const GILT = ['#fff2b0', '#f5c03a', '#b0700f'];
const LACQUER = ['#e85838', '#b02818', '#701410'];

const bamboo =
  (x: number, lean: number, colour: string): Draw =>
  (g, _w, h) => {
    // The dice are named after x, so stalks at different places get different leaves.
    const roll = dice(`bamboo${x}`);
    g.fillStyle = colour;
    // Pieces are 78 long but start 84 apart, which leaves a gap of 6 at each joint. Going on to
    // -80 carries the stalk past the top edge.
    for (let y = h; y > -80; y -= 84) {
      // The sideways shift grows with height at the same slope as a piece has, so the pieces line
      // up into one straight stalk.
      const at = x + ((h - y) / h) * lean;
      line(`M${at} ${y}l${(78 / h) * lean} -78`, colour, 9)(g);
      // Leaves grow in the upper half, four to a joint.
      for (let leaf = 0; y < h * 0.5 && leaf < 4; leaf++) {
        const turn = (lean > 0 ? 0 : Math.PI) + (roll() - 0.4) * 1.8;
        g.beginPath();
        // The centre lies 36 out and the leaf is 34 long each way, so it begins 2 away from the
        // joint.
        g.ellipse(at + Math.cos(turn) * 36, y + Math.sin(turn) * 36, 34, 5, turn, 0, TURN);
        g.fill();
      }
    }
  };

/** A valley by moonlight, whose ground begins at that share of its height. */
export const valley =
  (tone: Tone, ground: number): Draw =>
  (g, w, h) => {
    // The ground line; sky, moon and hills are measured from it, so a smaller share squeezes them
    // upwards.
    const y = h * ground;
    heavens(g, w, h, y * 0.62, tone, '#d8fff0');
    disc(g, w * 0.76, y * 0.3, 40);
    g.fillStyle = '#f6f2d8';
    g.fill();
    hills(g, w, y, y * 0.55, clear(tone.base, 0.8), 'far valley');
    hills(g, w, y + 10, y * 0.3, tone.dark, 'near valley');
    cloudBank(g, w, y + 10, h, 36, { light: tone.light, base: tone.base, dark: tone.dark });
    // The ground starts out transparent, so the foot of the hills and clouds melts into it without
    // an edge.
    g.fillStyle = fade(g, h - y, [clear(tone.base, 0), tone.base, tone.dark, '#0b1214', '#0b1214'], 'y', y);
    g.fillRect(0, y, w, h - y);
    // Stalks on the left lean right and those on the right lean left, framing the view.
    for (const [x, lean] of [
      [8, 16],
      [40, 34],
      [w - 10, -14],
      [w - 44, -30],
    ])
      bamboo(x, lean, '#0a1c1e')(g, w, h);
    motes(g, w, h * 0.7, 50, '#d8ffc0');
    dusk(g, w, h * 0.7, h * 0.95, h, '#0b1214');
  };

/**
 * The side, 18 deep, goes first and the top oval covers its upper edge.
 */
const tier = (y: number, r: number, coat: readonly string[]) =>
  all(
    fur([coat[1], coat[2]], `M${-r} ${y}v18a${r} ${r * 0.26} 0 0 0 ${2 * r} 0v-18z`),
    fur([coat[1], coat[0]], oval(0, y, r, r * 0.26)),
    line(oval(0, y, r * 0.84, r * 0.21), coat[2], 1.5),
  );

/**
 * Here y is the foot of the pillar. The flicker moves the tip of the flame by up to 3 sideways
 * while its base stays put.
 */
const pillar = (x: number, y: number, tall: number, flicker: number) =>
  all(
    fur(LACQUER, box(x - 7, y - tall, 14, tall)),
    fur(GILT, `${box(x - 11, y - 8, 22, 10)}M${x - 15} ${y - tall - 8}h30l-7 11h-16z`),
    fur(
      ['#e8fff8', '#48d8c0'],
      `M${x} ${y - tall - 9}q-16-8 ${flicker * 3} -28q${12 - flicker * 3} 20 ${-flicker * 3} 28z`,
    ),
  );

/**
 * The terrace in the middle of the picture's lower part. Each step adds to it: tiers, pillars, gold and at last a roof.
 */
export const terrace =
  (step: number, phase: number): Draw =>
  (g, w, h) => {
    // The wave has the same value at phase 0 and 1, so the clip loops without a jump.
    const wave = Math.sin(phase * TURN);
    // Steps 0, 1 and 2 give 1, 2 and 3 tiers; later steps stay at 3.
    const tiers = Math.min(3, 1 + Math.ceil(step / 1.5));
    const top = -22 * (tiers - 1);
    const radius = 110 + 14 * step;
    // Step 3 gives 5, but step 4 gets one more and gives 7, where it is capped.
    const { light, base } = quality(Math.min(7, 2 + step + Number(step > 3)));
    const orb = top - 84 + wave * 6;
    // One 24 inside the radius of the topmost tier: at step 2, 138 - 72 = 66 against 90.
    const reach = radius - 24 * tiers;
    // From here y = 0 is the foot of the terrace and up is negative. In a height of 370, the ball
    // on the roof at step 4 ends 16 below the top edge.
    g.translate(w / 2, h - 70);
    for (let at = 0; at < tiers; at++) tier(-22 * at, radius - 24 * at, step > 2 && at === tiers - 1 ? GILT : STONE)(g);
    // These pillars are drawn before the roof and the orb, so they stand behind both; they grow to
    // 150 from step 4 to reach the roof.
    if (step > 1) for (const side of [-1, 1]) pillar(side * reach * 0.62, top - 16, step > 3 ? 150 : 110, wave)(g);
    if (step > 3) {
      const roof = `M-122 ${top - 176}Q-60 ${top - 178} 0 ${top - 228}Q60 ${top - 178} 122 ${top - 176}Q100 ${top - 152} 0 ${top - 156}Q-100 ${top - 152} -122 ${top - 176}z`;
      all(fur(GILT, roof), fur(LACQUER, oval(0, top - 232, 8)))(g);
    }
    fur(step > 1 ? GILT : STONE, `M-30 ${top - 40}h60q-4 20-20 24l10 18h-40l10-18q-16-4-20-24z`)(g);
    shine(g, 0, orb, 70 + 8 * step + wave * 6, light, 0.9);
    fur(['#ffffff', light, base], oval(0, orb, 22 + 2 * step))(g);
    // Drawn after the orb, these stand in front, and their flames sway against those behind. Step
    // 0 has none.
    if (step) for (const side of [-1, 1]) pillar(side * (reach + 6), top + 8, 46 + 12 * step, -wave)(g);
    const sparks = 3 + step;
    for (let at = 0; at < sparks; at++) {
      // Over one phase a spark moves just as far as the place of the next one, so the ring looks
      // unchanged when the clip restarts.
      const turn = ((at + phase) / sparks) * TURN;
      spark(g, Math.cos(turn) * 58, orb + Math.sin(turn) * 18, 8, GOLD_LIGHT);
    }
  };

/** In a square of 100. */
export function egg(grade: number): Pictogram {
  // The grade colours the shell alone; the pattern and the gleam stay the same.
  const { light, base, dark } = quality(grade);
  return all(
    fur(['#ffffff', light, base, dark], 'M50 6C72 6 84 44 84 62C84 82 68 94 50 94S16 82 16 62C16 44 28 6 50 6z'),
    line('M19 60q8-12 16 0t16 0t16 0t14 0M42 40a7 7 0 1 1 8 7M30 78q20 9 40 0', '#fff2b0', 3),
    line('M32 30q4-11 11-15', '#ffffff', 4),
  );
}

export const nest: Draw = (g, w, h) => {
  const roll = dice('nest');
  g.translate(w / 2, h / 2);
  all(
    fur(['#8a9488', '#3c4844'], oval(0, 30, 104, 26)),
    fur(['#c89850', '#6a4018'], 'M-88-14Q-80 40 0 40T88-14z'),
    fur(['#e8c878', '#b88840'], oval(0, -14, 88, 26)),
    fur(['#3a2410', '#7a5424'], oval(0, -14, 64, 15)),
  )(g);
  for (let straw = 0; straw < 90; straw++) {
    const turn = roll() * TURN;
    // Angles below half a turn are the near side of the rim, where straws may hang up to 26 lower.
    // At a quarter turn y lies between 7 and 33.
    const [x, y] = [
      Math.cos(turn) * 74,
      -14 + Math.sin(turn) * 21 + (turn < Math.PI ? roll() * 26 * Math.sin(turn) : 0),
    ];
    line(`M${x - 13} ${y}q13 ${roll() * 8} 26 ${roll() * 12 - 6}`, ['#f6dc94', '#c89850', '#7a4c1c'][straw % 3], 2)(g);
  }
};
