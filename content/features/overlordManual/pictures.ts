/*
 * Paints a long scroll and its surroundings: arrow buttons, rollers, a metal hoop, a patterned
 * backdrop, and one sheet and one title per chapter. Frames with fixed names stand in a table,
 * while addresses are matched by pattern, and the digit captured there picks the chapter's scene
 * or its row of text. Most drawings take their size from outside; a chapter brings its own.
 */
import type { Draw, Made, Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, INK, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, goldRim, mirrored, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { rowOf } from '../../lookUp';
import { arrowHead, knob } from '../../pictures/buttons';
import { HOUSES, house } from '../../pictures/scenes';
import { gilded } from '../heroParty/splendour';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { DUSK, NIGHT, type Prop, vista } from '../sweep/vista';

const SIZE = { w: 436, h: 850, painting: 372 };
const ROLLER = { w: 48, h: 885 };
/** The scene of each chapter: the sky, its hero, and the building behind him. */
const SCENES: readonly (readonly [sky: readonly string[], heroId: number, place: Draw])[] = [
  [DUSK, 4003, house(HOUSES.camp)],
  [PINE, 4005, house(HOUSES.gate)],
  [NIGHT, 4004, house(HOUSES.tower)],
  [PLUM, 1001, house(HOUSES.palace)],
  [DUSK, 2001, house(HOUSES.altar)],
];

/** A part of the long scroll: a painting, and the paper below it for the words. */
function chapter(id: string): Made {
  // Ids count from 1 and the list from 0, so "3" takes NIGHT with the tower. A 0 or a digit above
  // 5 falls back to the first scene.
  const [sky, heroId, place] = SCENES[Number(id) - 1] ?? SCENES[0];
  const props: Prop[] = [
    [place, 116, 336, 240],
    [keeper(heroId), 286, SIZE.painting, 320],
  ];
  // The scene is 28 narrower than the sheet, which leaves 14 on both sides after the move below.
  const [w, h, scene] = vista(SIZE.w - 28, SIZE.painting, sky, `chapter ${id}`, props);
  return [
    SIZE.w,
    SIZE.h,
    (g) => {
      g.fillStyle = fade(g, SIZE.w, ['#c8a468', '#f0dfb4', '#f6e8c4', '#f0dfb4', '#c8a468'], 'x');
      g.fillRect(0, 0, SIZE.w, SIZE.h);
      for (const y of [0, SIZE.h - 12]) {
        g.fillStyle = goldRim(g, 12);
        g.fillRect(0, y, SIZE.w, 12);
      }
      mirrored(g, SIZE.w, () => cloud(g, 54, SIZE.h - 60, 36, clear(GOLD_DARK, 0.28)));
      fret(g, 30, 576, SIZE.w - 60, 10, clear(GOLD_DARK, 0.4));
      // From here on the origin is the painting's corner and the clip holds everything inside it,
      // so whatever belongs to the sheet has to be drawn earlier.
      g.translate(14, 22);
      g.beginPath();
      g.rect(0, 0, w, h);
      g.clip();
      scene(g, w, h);
    },
  ];
}

const roller: Draw = (g, w, h) => {
  // Inside the roller this hides the imported knob, which the arrow buttons further down still
  // use.
  const knob = (y: number) => {
    rounded(g, w * 0.2, y, w * 0.6, 30, 8);
    g.fillStyle = fade(g, w, ['#7a5522', '#fbeab8', '#7a5522'], 'x');
    g.fill();
  };
  // The caps come first: each is 30 high and the body starts 18 from the end, so it covers the
  // inner 12.
  knob(0);
  knob(h - 30);
  rounded(g, 4, 18, w - 8, h - 36, 8);
  g.fillStyle = fade(g, w, ['#3a0c0c', '#b83a28', '#e8785a', '#8c2018', '#3a0c0c'], 'x');
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 2;
  g.stroke();
};

const hoop: Draw = (g, w, h) => {
  rounded(g, 0, 0, w, h, 5);
  g.fillStyle = fade(g, w, ['#5a3c14', '#f5d88a', '#fff6d0', '#b07a2c', '#5a3c14'], 'x');
  g.fill();
};

function study(g: Pen, w: number, h: number): void {
  g.fillStyle = glow(g, w / 2, h * 0.4, h * 0.7, ['#5c3a24', '#3a2014', '#1c100c']);
  g.fillRect(0, 0, w, h);
  // At a height of 892 the last band starts at 810, and its ring, centred at 884, is cut by the
  // lower edge.
  for (let y = 60; y < h; y += 150) {
    fret(g, 20, y, w - 40, 14, clear(GOLD, 0.12));
    disc(g, w / 2, y + 74, 40);
    g.strokeStyle = clear(GOLD, 0.1);
    g.lineWidth = 3;
    g.stroke();
  }
}

export default {
  frames: {
    overlordManual: {
      manual_left: [64, 64, knob(TONES.red, arrowHead(Math.PI))],
      manual_right: [64, 64, knob(TONES.red, arrowHead())],
    },
    moduleTrailer: { scroll: [ROLLER.w, ROLLER.h, roller], metal_hoop: [ROLLER.w - 4, 16, hoop] },
  },
  addresses: [
    [/activity\/manualBg$/, () => [624, 892, study]],
    [/activity\/manualBg\/chapter_(\d)$/, ([, id]) => chapter(id)],
    [
      /activity\/title\/manual_(\d)$/,
      ([, id]) => [
        360,
        72,
        (g, w, h) => gilded(g, rowOf<{ title: string }>('overlordManual', id)?.title ?? '', w / 2, h / 2, 46),
      ],
    ],
  ],
} satisfies Pictures;
