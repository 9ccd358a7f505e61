// What flies over the squads, and the wall of a shield.
import type { Draw, Made } from '../../../brush/canvas';
import { clear, fade, polygon, write } from '../../../brush/shapes';
import type { Pictures } from '../../../features';

/**
 * Each ink lists, in this order, the light, body and deep colours of the fill and then the dark
 * edge. The function lettering takes them by position, and the keys also become the prefixes of
 * the digit frames.
 */
const INKS = {
  // Pale, or it would be lost among the defenders' coats and in fire.
  red: ['#ffffff', '#fff0e6', '#ff9078', '#780806'],
  gold: ['#ffffff', '#ffe25a', '#ff9a1c', '#5a1404'],
  green: ['#ffffff', '#a8f860', '#3cc428', '#08300a'],
  blue: ['#ffffff', '#9ce4ff', '#3c9cf0', '#08244a'],
  purple: ['#ffffff', '#eab4ff', '#b45cf0', '#2a0648'],
} as const;
type Ink = keyof typeof INKS;

/** Words and digits have the same height, so that they stand in one line. */
const LINE = 52;

const lettering = (text: string, width: number, size: number, ink: Ink, font: 'Song' | 'Brush'): Made => [
  width,
  LINE,
  (g, w, h) => {
    const [light, body, deep, edge] = INKS[ink];
    // The fade covers the letters rather than the whole line: at size 38 it is 30.4 high and
    // starts at 10.8, which centres it in the 52.
    const fill = fade(g, size * 0.8, [light, body, deep], 'y', (h - size * 0.8) / 2);
    // The wide dark edge is written first, so that the two faded writings lie over it and leave
    // just its rim to be seen.
    write(g, text, w / 2, h / 2, size, { font, fill: edge, edge, edgeWidth: 7 });
    // Writing the text twice, a little apart, makes it bold.
    for (const dx of [-0.8, 0.8]) write(g, text, w / 2 + dx, h / 2, size, { font, fill });
  },
];

const WORDS: Readonly<Record<string, readonly [text: string, ink: Ink]>> = {
  hit_back: ['反击', 'gold'],
  double_hit: ['连击', 'gold'],
  kill: ['斩杀', 'red'],
  block: ['格挡', 'blue'],
  penetrate: ['穿透', 'purple'],
  rebound: ['反弹', 'purple'],
  anger: ['怒气', 'gold'],
  disperse: ['驱散', 'blue'],
  purification: ['净化', 'green'],
  suck_hurt: ['吸血', 'red'],
  transfer: ['分摊', 'purple'],
  miss: ['闪避', 'blue'],
  not_yield: ['不屈', 'gold'],
  god_hurt: ['神威', 'gold'],
  help: ['援护', 'blue'],
  crit: ['暴击', 'gold'],
  append: ['追伤', 'purple'],
  shield: ['护盾', 'blue'],
};

const DIGITS = [...[...'0123456789'].map((digit) => [digit, digit]), ['plus', '+'], ['minus', '-']];

/** A bow of shining scales that bulges towards the enemy. */
const shieldWall: Draw = (g, w, h) => {
  // The bow's path alone, for the clip and for both strokes. With w = 150 the curve's farthest
  // point is x = 0.25 * 24 + 0.75 * 164 = 129, so even the 10 wide stroke stays inside the
  // picture.
  const rim = () => {
    g.beginPath();
    g.moveTo(24, 8);
    g.bezierCurveTo(w + 14, h * 0.16, w + 14, h * 0.84, 24, h - 8);
  };
  g.save();
  rim();
  g.clip();
  g.fillStyle = fade(g, w - 60, ['#7cd4ff00', '#7cd4ff30', '#c8f0ffb0'], 'x', 30);
  g.fillRect(0, 0, w, h);
  g.strokeStyle = fade(g, w - 80, ['#ffffff00', '#ffffffd0'], 'x', 50);
  g.lineWidth = 1.5;
  // Corners a sixth of a turn apart (1.047) at radius 18 make hexagons. They interlock because
  // rows are 1.5 * 18 = 27 apart, columns 18 * √3, about 31.2, and odd rows shift by half of that.
  for (let row = 0; row * 27 < h + 27; row++) {
    for (let x = (row % 2) * 15.6; x < w; x += 31.2) {
      polygon(
        g,
        ...[0, 1, 2, 3, 4, 5].map((i) => [x + Math.sin(i * 1.047) * 18, row * 27 + Math.cos(i * 1.047) * 18] as const),
      );
      g.stroke();
    }
  }
  // Lifts the clip, which would cut off the outer half of the rim's strokes.
  g.restore();
  for (const [colour, width] of [
    ['#2a8cf0', 10],
    ['#ffffff', 3],
  ] as const) {
    // The current path isn't among the things that restore brings back, so the rim is laid anew.
    rim();
    g.strokeStyle = fade(g, h, [clear(colour, 0), colour, colour, colour, clear(colour, 0)]);
    g.lineWidth = width;
    g.stroke();
  }
};

export default {
  frames: {
    fightAction: {
      ...Object.fromEntries(
        Object.entries(WORDS).map(([name, [text, ink]]) => [`word_${name}`, lettering(text, 82, 38, ink, 'Brush')]),
      ),
      ...Object.fromEntries(
        (Object.keys(INKS) as Ink[]).flatMap((ink) =>
          DIGITS.map(([name, sign]) => [
            `${ink}_${name}`,
            lettering(sign, name === 'minus' ? 19 : 24, 36, ink, 'Song'),
          ]),
        ),
      ),
      shield_wall: [150, 600, shieldWall],
    },
  },
} satisfies Pictures;
