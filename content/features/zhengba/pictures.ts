/*
 * Draws the frames of the contest's sheet: plates, army seats, round buttons, state marks, the
 * radar and the camps' flags. Frames with a fixed name are listed one by one, while those that end
 * in a camp or team number are matched by patterns and drawn from that number. Small functions
 * take a tone, sign or camp and return the drawing. The radar chart uses the same roads, rivers
 * and sea as the painted ground, so the two agree.
 */
import { MAP_WIDTH } from '#pvp/zhengba/data/constants';
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, PAPER, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, inkPaper, lacquer, line, polygon, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { lock } from '../../pictures/marks';
import {
  all,
  banner,
  drum,
  gate,
  helmet,
  type Pictogram,
  put,
  scroll,
  shape,
  shield,
  swords,
} from '../../pictures/pictograms';
import { thing } from '../sweep/vista';
import { CAMPS } from './camps';
import { ROADS } from './layout';
import { RIVERS, SEA } from './waters';

/**
 * Puts the sign in a box inside the knob, slightly above the middle: for r = 25 the box is 36 wide
 * and starts at (-18, -19).
 */
const onKnob = (size: number, tone: Tone, sign: Pictogram): Made => [
  size,
  size,
  knob(tone, (g, r) => {
    g.translate(-r * 0.72, -r * 0.76);
    thing(sign)(g, r * 1.44, r * 1.44);
  }),
];

/**
 * Expects the path to be set already. The rim is centred on the path, so half its width lies
 * outside, and shapes need that much space to the frame's edge.
 */
const rimmed = (g: Parameters<Draw>[0], fill: string | CanvasGradient, rim: string, width: number) => {
  g.fillStyle = fill;
  g.fill();
  g.strokeStyle = rim;
  g.lineWidth = width;
  g.stroke();
};

const plate =
  (alpha: number): Draw =>
  (g, w, h) => {
    rounded(g, 1, 1, w - 2, h - 2, h / 3);
    rimmed(g, fade(g, h, [clear(TONES.ink.base, alpha), clear(INK, alpha)]), clear(GOLD, alpha), 1.5);
  };

/**
 * The patterns accept any digit, so a number without a camp, such as 0, takes the colours and sign
 * of camp 4.
 */
const campOf = (camp: string) => CAMPS[+camp] ?? CAMPS[4];

const pennant =
  (camp: string): Draw =>
  (g, w, h) => {
    const { light, colour, dark, sign } = campOf(camp);
    // The sides end at 0.76 of the height and run to a point at the bottom: at 58 high, from about
    // 44 down to 56.
    polygon(g, [4, 4], [w - 4, 4], [w - 4, h * 0.76], [w / 2, h - 2], [4, h * 0.76]);
    rimmed(g, fade(g, h, [light, colour, dark]), GOLD_LIGHT, 2);
    line(g, GOLD, 4, [1, 4], [w - 1, 4]);
    write(g, sign, w / 2, h * 0.44, w * 0.68, { edge: dark });
  };

/** A camp's standard. Its foot is at (20, 104). */
const standard =
  (camp: string): Draw =>
  (g) => {
    line(g, INK, 6, [20, 4], [20, 104]);
    line(g, GOLD, 3, [20, 4], [20, 104]);
    // The cloth hangs from the pole: moved by 20 and 58 wide, it ends at 78 of the frame's 80.
    g.translate(20, 6);
    pennant(camp)(g, 58, 72);
  };

const dot =
  (camp: string, isCapital: boolean): Draw =>
  (g, w, h) => {
    if (isCapital) polygon(g, [w / 2, 1], [w - 1, h / 2], [w / 2, h - 1], [1, h / 2]);
    else disc(g, w / 2, h / 2, w * 0.27);
    // Camps 1 to 3 show their own colour; camp 4 and unknown numbers are plain paper.
    rimmed(g, (+camp) in CAMPS && +camp < 4 ? campOf(camp).colour : PAPER, isCapital ? GOLD_LIGHT : INK, 2);
  };

const chart: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#a8a474', '#8c9c68']);
  g.fillRect(0, 0, w, h);
  g.save();
  // Both directions use the scale of the width, so the map isn't distorted. Roads are drawn
  // straight, without their bends.
  g.scale(w / MAP_WIDTH, w / MAP_WIDTH);
  polygon(g, ...SEA);
  rimmed(g, '#5f9c9a', '#5f9c9a', 1);
  for (const river of RIVERS) line(g, '#5f9c9a', 90, ...river);
  for (const { from, to } of ROADS) line(g, '#4a3c24a0', 34, [from.x, from.y], [to.x, to.y]);
  // The border below is measured in the frame's own pixels, so the map's scale has to end here.
  g.restore();
  // The thin gold line on the wider ink leaves 2 pixels of ink on both sides of it.
  for (const [colour, width] of [
    [INK, 6],
    [GOLD, 2],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.strokeRect(2, 2, w - 4, h - 4);
  }
};

/** Arrowheads that point to the left; strips of them join without a seam. */
const trail: Draw = (g, w, h) => {
  // The strip is 512 wide, 16 steps of 32. The last arrowhead starts at 486, and the first of the
  // next strip 32 further on, so the rhythm holds.
  for (let x = 6; x < w; x += 32) {
    polygon(g, [x, h / 2], [x + 10, 2], [x + 18, 2], [x + 11, h / 2], [x + 18, h - 2], [x + 10, h - 2]);
    rimmed(g, '#5fe32c', '#143c10', 1.5);
  }
};

/**
 * Two discs, one in the other, leave a dark band around the bowl. Without a sign the bowl stays
 * empty.
 */
const seat =
  (sign?: Draw): Draw =>
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 1.5);
    rimmed(g, clear(INK, 0.88), GOLD, 2);
    disc(g, w / 2, h / 2, w / 2 - 9);
    rimmed(g, TONES.ink.base, clear(GOLD, 0.6), 1.5);
    // The sign's box is centred: 0.29 plus half of 0.42 is 0.5, and 0.27 plus half of 0.46 is too.
    g.translate(w * 0.29, h * 0.27);
    sign?.(g, w * 0.42, h * 0.46);
  };

const ring: Draw = (g, w, h) => {
  // At 84 wide the radius is 36, so the ring lies on the seat's dark band, between its rims at 33
  // and 40.5.
  disc(g, w / 2, h / 2, w / 2 - 6);
  g.strokeStyle = '#6fdc48';
  g.lineWidth = 5;
  g.stroke();
};

const plus = shape('jade', 'M40 4h20v36h36v20h-36v36h-20v-36h-36v-20h36z');
/**
 * With darts at 12 and 46, the tip of the first, at 54, sits in the notch of the second, which
 * reaches 59.
 */
const dart = (x: number) => shape('gold', `M${x} 18L${x + 42} 50L${x} 82L${x + 13} 50z`);

const armyFlag: Draw = (g, w, h) => {
  polygon(g, [2, 1], [w - 1, 1], [w - 1, 20], [2, 20]);
  rimmed(g, '#b8600c', INK, 1);
  line(g, INK, 2, [2, 0], [2, h]);
};

export default {
  frames: {
    zhengba: {
      caption: [102, 28, plate(0.9)],
      city_plate: [156, 46, plate(0.88)],
      troop_plate: [184, 30, plate(0.6)],
      army_seat: [84, 84, seat()],
      army_locked: [84, 84, seat(lock)],
      army_empty: [84, 84, seat(thing(plus))],
      army_ring: [84, 84, ring],
      army_menu: [60, 60, (g, w, h) => inkPaper(g, w, h)],
      army_menu_button: [116, 50, (g, w, h) => lacquer(g, w, h, TONES.jade)],
      op_look: onKnob(80, TONES.jade, gate),
      op_info: onKnob(80, TONES.jade, scroll('战')),
      op_call: onKnob(80, TONES.jade, banner('召')),
      op_duel: onKnob(80, TONES.red, swords),
      op_inspire: onKnob(80, TONES.jade, drum),
      state_free: onKnob(32, TONES.jade, helmet),
      state_move: onKnob(32, TONES.jade, all(dart(12), dart(46))),
      state_attack: onKnob(32, TONES.ink, swords),
      state_defend: onKnob(32, TONES.jade, shield('守')),
      state_battle: onKnob(32, TONES.red, swords),
      radar_chart: [168, 215, chart],
      radar_battle: onKnob(22, TONES.red, swords),
      radar_army: [20, 30, armyFlag],
      'world-img-22': [512, 20, trail],
      'world-zhuzha1': [50, 50, thing(helmet)],
      'world-zhuzha2': [50, 50, thing(all(put(helmet, 0, 0.75, 14, -12), put(helmet, 0, 0.8, -10, 10)))],
    },
  },
  families: [
    [/^zhengba\.army_flag_(\d)$/, ([, camp]) => [48, 58, pennant(camp)]],
    [/^zhengba\.call_flag_(\d)$/, ([, camp]) => [80, 108, standard(camp)]],
    [/^zhengba\.radar_(city|capital)_(\d)$/, ([, kind, camp]) => [24, 24, dot(camp, kind === 'capital')]],
    [
      /^zhengba\.team_num_(\d)$/,
      ([, number]) => [28, 28, knob(TONES.red, (g) => write(g, number, 0, 0, 20, { font: 'Song', fill: GOLD_LIGHT }))],
    ],
  ],
} satisfies Pictures;
