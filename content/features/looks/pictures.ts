// What a player can wear: frames for his head and his words, titles, and the looks of his city.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  glow,
  lacquer,
  mirrored,
  notched,
  polygon,
  rounded,
  write,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import { nameOf } from '../../lookUp';
import { all, crown, flower, type Pictogram, shape, star } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import map from '../warmap/pictures';

/**
 * Each tone holds a light, a base and a dark shade. Frames, plates and titles share these tones,
 * so changing one recolours several looks at once.
 */
const JADE: Tone = { light: '#a8ecc4', base: '#3f9a6c', dark: '#16482f' };
const FIRE: Tone = { light: '#ffb070', base: '#d0391e', dark: '#5c0f08' };
const PEACH: Tone = { light: '#ffe0e6', base: '#ec8ca4', dark: '#8e3552' };
const VIOLET: Tone = { light: '#e2c0ff', base: '#8a4cc8', dark: '#36165c' };
const WOOD: Tone = { light: '#9a7048', base: '#64422a', dark: '#301e10' };

/**
 * Ornaments are drawn on a square of 100 and scaled where they are used. Later shapes cover
 * earlier ones, so the gold core must follow the jade.
 */
const jewel = all(shape('jade', 'M50 12L86 50L50 88L14 50z'), shape('gold', 'M50 38L62 50L50 62L38 50z'));
const flame = all(
  shape('red', 'M50 96C8 90 10 52 30 30C32 44 38 46 42 46C38 26 46 12 58 2C60 30 90 40 86 68C84 86 68 95 50 96z'),
  shape('gold', 'M50 90C32 86 34 68 50 52C54 66 70 70 66 80C64 86 58 90 50 90z'),
);
const bolt = shape('gold', 'M62 2L20 56H46L36 98L82 40H54z');
const leaves = all(
  shape('jade', 'M12 88C14 50 40 20 86 10C78 50 50 78 12 88z'),
  shape('jade', 'M12 88C36 70 66 66 94 78C68 96 40 98 12 88z'),
);

/** A frame around a head of 90 pixels. */
const headFrame = (tone: Tone, ornament?: Pictogram, top?: Pictogram): Made => [
  122,
  122,
  (g, w, h) => {
    // Three strokes on the same outline, widest first: ink of 10, the tone at 7 and a light line
    // of 1. Each wider line remains as an edge of the next, and in reverse order the ink would
    // hide the rest.
    for (const [colour, width] of [
      [INK, 10],
      [fade(g, h, [tone.light, tone.base, tone.dark, tone.base]), 7],
      [clear(GOLD_LIGHT, 0.8), 1],
    ] as const) {
      // The outline is 122 - 28 = 94 wide. The ink reaches 5 inwards on each side and leaves an
      // opening of 84, so the frame overlaps a centred head of 90 by 3 pixels all round.
      notched(g, 14, 14, w - 28, h - 28, 6);
      g.strokeStyle = colour;
      g.lineWidth = width;
      g.stroke();
    }
    // A plain frame ends here, so a top piece shows only together with an ornament.
    if (!ornament) return;
    // The ornaments are placed for the left side and mirrored to the right. The top piece stays
    // outside, since it sits on the middle line and would be painted twice.
    mirrored(g, w, () => {
      thingAt(g, ornament, 18, h - 19, 32);
      thingAt(g, ornament, 15, 15, 22);
      thingAt(g, ornament, 42, h - 13, 17);
    });
    if (top) thingAt(g, top, w / 2, 15, 32);
  },
];

/** The frame is stretched, so its ornaments lie within 36 pixels of the corners. */
const talkFrame = (paper: readonly string[], rim: string, ornament?: Pictogram): Made => [
  140,
  84,
  (g, w, h) => {
    rounded(g, 5, 5, w - 10, h - 10, 12);
    g.fillStyle = fade(g, h, paper);
    g.fill();
    g.strokeStyle = rim;
    g.lineWidth = 3;
    g.stroke();
    if (!ornament) return;
    // With its centre at 13 and a size of 24, an ornament spans 1 to 25 and so keeps within the 36
    // pixels that are not stretched. Only the upper left and lower right corners get one.
    thingAt(g, ornament, 13, 13, 24);
    thingAt(g, ornament, w - 13, h - 13, 24);
  },
];

/** The level stands on its left end, the name on the rest. On the map, both lie on the middle of the picture. */
const namePlate = (tone: Tone, ornament?: Pictogram): Made => [
  204,
  84,
  (g, w, h) => {
    g.save();
    // The lacquer is painted from the origin, so the canvas is moved instead. The strip is 36 high
    // and takes 24 to 60 of the 84 pixels. The restore must come before the ornaments, which are
    // placed in the coordinates of the whole picture.
    g.translate(14, h / 2 - 18);
    // The shades move one step down, base for light and dark for base, which makes the plate
    // darker than a head frame of the same tone.
    lacquer(g, w - 28, 36, { light: tone.base, base: tone.dark, dark: INK });
    g.restore();
    if (ornament) mirrored(g, w, () => thingAt(g, ornament, 14, h / 2, 27));
  },
];

/**
 * Draws one moment of a title. Ribbons, plate and words are the same at each phase; only the gleam
 * painted last moves.
 */
const title =
  (words: string, tone: Tone, phase: number): Draw =>
  (g, w, h) => {
    const middle = h / 2;
    // The ribbon ends come first, because they reach in to x 50 while the plate begins at 34 and
    // has to cover their inner 16 pixels.
    mirrored(g, w, () => {
      polygon(g, [4, middle - 10], [50, middle - 14], [50, middle + 22], [4, middle + 24], [16, middle + 7]);
      g.fillStyle = fade(g, 40, [tone.base, tone.dark], 'y', middle - 14);
      g.fill();
      g.strokeStyle = GOLD;
      g.lineWidth = 1.5;
      g.stroke();
    });
    g.save();
    g.translate(34, middle - 23);
    lacquer(g, w - 68, 46, { light: tone.base, base: tone.dark, dark: tone.dark }, 10);
    g.restore();
    mirrored(g, w, () => cloud(g, 30, middle + 8, 10, GOLD_LIGHT));
    write(g, words, w / 2, middle, 33, {
      font: 'Brush',
      fill: fade(g, 34, ['#fffbe6', '#ffd45e'], 'y', middle - 17),
      edge: INK,
      within: w - 90,
    });
    // On a width of 240 the gleam travels from x 40 at phase 0 to 200 at phase 1. The sine makes
    // it strongest halfway, 0.55 at x 120, and clear at both ends, so it never appears or vanishes
    // abruptly.
    const x = 40 + phase * (w - 80);
    disc(g, x, middle - 8, 26);
    g.fillStyle = glow(g, x, middle - 8, 26, [
      clear('#ffffff', 0.55 * Math.sin(phase * Math.PI)),
      clear(tone.light, 0),
    ]);
    g.fill();
  };

/**
 * The keys are the ids at the end of the addresses. The address patterns below name the allowed
 * digits, so a new head frame, talk frame or plate needs an entry in its table and a wider range
 * there.
 */
const HEAD_FRAMES: Record<string, Made> = {
  1: headFrame(WOOD),
  2: headFrame(JADE, jewel),
  3: headFrame(FIRE, flame),
  4: headFrame(PEACH, flower),
  5: headFrame(VIOLET, bolt),
  6: headFrame(TONES.gold, star, crown),
};
const TALK_FRAMES: Record<string, Made> = {
  1: talkFrame(['#f6ecd4', '#e4d2aa'], '#8a6a3c'),
  2: talkFrame(['#e6f0cc', '#bcd49a'], JADE.base, leaves),
  3: talkFrame(['#fff2f2', '#fbcfd8'], PEACH.base, flower),
  4: talkFrame(['#27407a', '#141c40'], '#8fb4f0', star),
  5: talkFrame(['#ffeeb0', '#f0c45c'], TONES.red.light, crown),
};
const PLATES: Record<string, Made> = {
  1: namePlate(WOOD),
  2: namePlate(JADE, jewel),
  3: namePlate(FIRE, flame),
  4: namePlate(TONES.gold, crown),
};
/**
 * A new title needs a tone here, since its drawing reads all three shades.
 */
const TITLE_TONES: Record<string, Tone> = { 2: JADE, 3: VIOLET, 4: FIRE, 5: TONES.red, 6: TONES.gold };
/**
 * The looks of a city are the war map's own playerCity pictures, so a change there shows here as
 * well.
 */
const CITIES: Readonly<Record<string, Made>> = map.frames.playerCity;

export default {
  addresses: [
    [/role\/headFrame\/([1-6])$/, ([, id]) => HEAD_FRAMES[id]],
    [/role\/talkFrame\/([1-5])$/, ([, id]) => TALK_FRAMES[id]],
    [/mainCity\/namePlate\/([1-4])$/, ([, id]) => PLATES[id]],
    [/citySkin\/([2-9])$/, ([, id]) => CITIES[`playerCity_${id}`]],
  ],
  clips: [
    [
      /effect\/playerTitle\/(\d)$/,
      ([, id]) => {
        // The name is looked up once when the clip is made, not for each of its frames.
        const words = nameOf('title', id) ?? '';
        return { frames: 14, w: 240, h: 80, draw: (phase) => title(words, TITLE_TONES[id], phase) };
      },
    ],
  ],
} satisfies Pictures;
