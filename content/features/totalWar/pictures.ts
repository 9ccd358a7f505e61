/*
 * Draws the war's frames and backdrops. Lists at the top hold what varies by grade, stage and
 * glory, and the default export turns their places into frame names. Pictures are built in layers,
 * the later over the earlier: emblems go from wings to sign, and backdrops from a scene to its
 * heading. keeper and stranger show the same figures, lit or darkened.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import {
  cloud,
  disc,
  fade,
  glow,
  goldRim,
  inkPaper,
  lacquer,
  mirrored,
  polygon,
  rounded,
  write,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import * as icon from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { DUSK, NIGHT, type Prop, thing, vista } from '../sweep/vista';

const { all, put, shape } = icon;

/** Pixels that short phones cut off at the top and at the bottom. */
const SPARE = 130;
/**
 * The place is the stage's number, from 0, as in stage_title_0.
 */
const STAGES = ['休赛期', '排位赛·初战', '排位赛·冲刺', '巅峰赛', '赛季加冕'];
/**
 * Entry n - 1 belongs to grade n, here and in SIGNS. The frames are made from METALS, so a grade
 * added here needs a sign there too.
 */
const METALS: readonly icon.Paint[] = ['bronze', 'steel', 'gold', 'jade', 'purple', 'blue', 'red'];
const SIGNS = [icon.sword, icon.swords, icon.helmet, icon.drum, icon.cup, icon.dragon, icon.crown];
/**
 * Serves both the small medals and the large backdrops: entry 0 is glory_1, gloryLit_1 and
 * gloryBg_1.
 */
const GLORIES = [
  ['赛区八强', DUSK, icon.crown],
  ['积分翘楚', NIGHT, icon.cup],
  ['战力无双', PINE, icon.swords],
  ['众望所归', PLUM, icon.heart],
] as const;

/** A shield of the grade's metal, whose wings grow with the grade. */
function emblem(grade: number): Draw {
  const metal = METALS[grade - 1];
  // Grades 1 to 3 have feathers of their own metal; from 4 on they are gold.
  const feather = shape(grade > 3 ? 'gold' : metal, 'M50 58C41 40 43 18 50 4C57 18 59 40 50 58z');
  const count = Math.ceil((grade + 1) / 2);
  // A pair of feathers is added every second grade, from one at grade 1 to four at grade 7. Grade
  // 7 gets the angles 108, 86, 64 and 42, each also negated for the other side; the widest come
  // first, so the inner ones lie over them.
  const wings = Array.from({ length: count }, (_, at) => 42 + 22 * (count - 1 - at)).flatMap((angle) =>
    [angle, -angle].map((turn) => put(feather, turn, 1, 0, 4)),
  );
  const shield = shape(metal, 'M50 12Q63 21 78 21C80 58 69 78 50 90C31 78 20 58 22 21Q37 21 50 12z');
  const field = shape('ink', 'M50 22Q60 28 70 29C70 56 63 70 50 79C37 70 30 56 30 29Q40 28 50 22z');
  // The shield hides the roots of the wings, and the smaller dark field leaves a rim of metal
  // round the sign.
  return thing(all(...wings, shield, field, put(SIGNS[grade - 1], 0, 0.36, 0, -2)));
}

const step =
  (number: number): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, TONES.red, 12);
    write(g, `${number}`, w / 2, h / 2, 46, { font: 'Song', fill: GOLD_LIGHT, edge: INK });
  };

const medallion =
  (sign: Draw, colours: readonly string[]): Draw =>
  (g, w) => {
    // With a radius of w / 2 - 2 the rim, 2.5 wide, stays 0.75 inside the edge.
    disc(g, w / 2, w / 2, w / 2 - 2);
    g.fillStyle = glow(g, w / 2, w / 2, w / 2, colours);
    g.fill();
    g.strokeStyle = goldRim(g, w);
    g.lineWidth = 2.5;
    g.stroke();
    // The sign fills the middle 0.68 of the width, with 0.16 on each side: at 52 wide it starts at
    // 8.3 and is 35.4 wide.
    g.translate(w * 0.16, w * 0.16);
    sign(g, w * 0.68, w * 0.68);
  };

const pill =
  (fill: string): Draw =>
  (g, w, h) => {
    // Half the inner height as radius makes the ends half circles.
    rounded(g, 1, 1, w - 2, h - 2, h / 2 - 1);
    g.fillStyle = fill;
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 1.5;
    g.stroke();
  };

const picker: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.jade);
  polygon(g, [w - 28, 20], [w - 12, 20], [w - 20, 31]);
  g.fillStyle = GOLD_LIGHT;
  g.fill();
};

/** A general of whom only the outline is known. */
const stranger =
  (heroId: number): Draw =>
  (g, w, h) => {
    // Saved so that the filter darkens only the figure; left on, it would darken the question mark
    // as well.
    g.save();
    g.filter = 'brightness(0.12)';
    keeper(heroId)(g, w, h);
    g.restore();
    write(g, '?', w / 2, h * 0.4, h * 0.3, { font: 'Song', fill: GOLD_LIGHT, edge: INK });
  };

/** A painting that sinks into the dark, where heads and lines stand. */
function ground(
  [w, h]: readonly [number, number],
  top: number,
  sky: readonly string[],
  props: readonly Prop[],
  heading = '',
): Made {
  const [, , scene] = vista(w, top, sky, `${heading} war`, props);
  return [
    w,
    h,
    (g) => {
      g.fillStyle = '#1a100c';
      g.fillRect(0, 0, w, h);
      // The clip cuts off what the scene paints below top - 3, so the dark ground stays plain
      // there. It must be lifted before the frame is stroked, or the frame would be missing below.
      g.save();
      g.beginPath();
      g.rect(0, 0, w, top - 3);
      g.clip();
      scene(g, w, top);
      g.restore();
      if (heading) write(g, heading, w / 2, top - 44, 52, { edge: '#3a1204' });
      g.strokeStyle = GOLD;
      g.lineWidth = 2;
      g.strokeRect(1, 1, w - 2, h - 2);
    },
  ];
}

const flags = (foot: number, size: number, left: number, right: number): Prop[] => [
  [thing(icon.banner('战')), left, foot, size],
  [thing(icon.banner('胜', 'blue')), right, foot, size],
];

const lists: Draw = (g, w, h) => {
  g.fillStyle = '#1e1610';
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w / 2, h / 2, w * 0.6, ['#b0482a88', '#70201444', '#70201400']);
  g.fillRect(0, 0, w, h);
  for (const radius of [96, 110]) {
    disc(g, w / 2, h / 2, radius);
    // The two added digits are the opacity, so GOLD has to be a six-digit hex colour.
    g.strokeStyle = `${GOLD}22`;
    g.lineWidth = 3;
    g.stroke();
  }
  // At a height of 882 the clouds lie at 682 and 51, each drawn on both sides.
  for (const y of [h / 2 + 241, h / 2 - 390]) mirrored(g, w, () => cloud(g, w / 2 - 60, y, 44, `${GOLD}44`));
};

const duelGround: Draw = (g, w, h) => {
  inkPaper(g, w, h);
  // Runs along x, hence the width: red at the left, clear in the middle, blue at the right.
  g.fillStyle = fade(g, w, ['#a8281a77', '#00000000', '#2a508877'], 'x');
  g.fillRect(3, 3, w - 6, h - 6);
};

/**
 * Rise and fall share one layout; the flag changes only colours and words.
 */
const gradeNews =
  (isRise: boolean): Draw =>
  (g, w, h) => {
    g.fillStyle = glow(
      g,
      w / 2,
      h * 0.46,
      w * 0.6,
      isRise ? ['#d8742c', '#6a1c10', '#0c0806'] : ['#4a5a70', '#1c242e', '#0c0806'],
    );
    g.fillRect(0, 0, w, h);
    mirrored(g, w, () => cloud(g, 60, 116, 80, isRise ? GOLD : '#8c949c'));
    write(g, isRise ? '段位晋升' : '段位下降', w / 2, 104, 72, { fill: isRise ? GOLD_LIGHT : '#c4ccd8', edge: INK });
    g.fillStyle = isRise ? GOLD : '#8c949c';
    for (const y of [0, h - 3]) g.fillRect(0, y, w, 3);
  };

const stageTitle = (words: string): Made => [
  320,
  62,
  (g, _w, h) => write(g, words, 6, h / 2, 48, { edge: '#3a1204', align: 'left' }),
];

export default {
  frames: {
    totalWar: {
      ...Object.fromEntries(METALS.map((_, at): [string, Made] => [`grade_${at + 1}`, [200, 200, emblem(at + 1)]])),
      ...Object.fromEntries([1, 2, 3].map((n): [string, Made] => [`grade2_${n}`, [90, 56, step(n)]])),
      ...Object.fromEntries(
        GLORIES.flatMap(([, , sign], at): [string, Made][] => [
          [`glory_${at + 1}`, [72, 72, medallion(thing(sign), ['#4a3a2c', '#1c1410'])]],
          [`gloryLit_${at + 1}`, [72, 72, medallion(thing(sign), ['#d8502c', '#6a160c'])]],
        ]),
      ),
      ...Object.fromEntries(STAGES.map((words, stage) => [`stage_title_${stage}`, stageTitle(words)])),
      banner: vista(608, 140, DUSK, 'total war', [
        [thing(icon.banner('战')), 388, 136, 84],
        [keeper(4001), 486, 139, 136],
      ]),
      secret: ground([564, 470], 350, PLUM, [[stranger(2002), 282, 330, 290]], '神秘对手'),
      duel_ground: [564, 184, duelGround],
      picker: [170, 48, picker],
      path: [
        8,
        8,
        (g, w, h) => {
          g.fillStyle = '#ffd766';
          g.fillRect(0, 0, w, h);
        },
      ],
      crown: [80, 80, thing(icon.crown)],
      like_bg: [84, 32, pill('#20150f')],
      had_like_bg: [84, 32, pill(TONES.red.base)],
      like_star: [24, 24, thing(icon.star)],
      mark_fight: [52, 52, medallion(thing(icon.swords), ['#8f211a', '#2a0e0a'])],
      mark_replay: [52, 52, medallion(thing(shape('gold', 'M28 14L88 50L28 86z')), ['#4f7a72', '#142a2a'])],
    },
  },
  addresses: [
    [/image\/arena\/totalWarBg$/, () => [608, 622 + 2 * SPARE, lists]],
    [/image\/arena\/gradeBg_([12])$/, ([, kind]) => [640, 720, gradeNews(kind === '1')]],
    [
      /image\/arena\/matchingBg$/,
      () =>
        ground([608, 480], 400, DUSK, [
          [keeper(2003), 150, 396, 290],
          [stranger(4001), 458, 396, 290],
          [thing(icon.swords), 304, 250, 120],
        ]),
    ],
    [
      /image\/arena\/gloryBg_([1-4])$/,
      ([, type]) => {
        // The pattern lets through 1 to 4 only, so an entry is found.
        const [heading, sky, sign] = GLORIES[Number(type) - 1];
        // SPARE is added to the heights so that flags, sign and heading keep to the middle 200 of
        // 460: they get 316, 256 and 290.
        const [w, h, scene] = vista(608, 200 + 2 * SPARE, sky, heading, [
          ...flags(186 + SPARE, 96, 150, 458),
          [thing(sign), 304, 126 + SPARE, 112],
        ]);
        return [
          w,
          h,
          (g) => {
            scene(g, w, h);
            write(g, heading, w / 2, 160 + SPARE, 46, { edge: '#3a1204' });
          },
        ];
      },
    ],
  ],
} satisfies Pictures;
