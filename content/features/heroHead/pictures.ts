// What lies on heads, cards and rows of heroes besides face and frame.
import { AttType } from '#core/const/AttType';
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, PAPER, TONES, type Tone } from '../../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  glow,
  inkPaper,
  lacquer,
  line,
  notched,
  polygon,
  rounded,
  write,
} from '../../brush/shapes';
import { type Effect, gleam } from '../../effects';
import type { Pictures } from '../../features';
import { seal } from '../../pictures/marks';
import { solid, strip } from '../../pictures/panels';
import stages from '../hero/tables/heroStage';

const EFFECT_NAMES: Readonly<Record<number, string | undefined>> = {
  [AttType.BAO_JI]: '暴击',
  [AttType.SHAN_BI]: '闪避',
  [AttType.MING_ZHONG]: '命中',
  [AttType.KANG_BAO]: '抗暴',
};

/** A swallow-tailed pennant that hangs from the top of a head. */
const pennant =
  ({ base, dark }: Tone): Draw =>
  (g, w, h) => {
    // The half pixel at the sides puts the line of width 1 on whole pixels, which keeps it sharp.
    // The middle of the lower edge is 5 higher than its corners and makes the swallow tail.
    polygon(g, [0.5, 0], [w - 0.5, 0], [w - 0.5, h - 1], [w / 2, h - 6], [0.5, h - 1]);
    g.fillStyle = fade(g, h, [clear(base, 0.92), clear(dark, 0.92)]);
    g.fill();
    g.strokeStyle = clear(GOLD, 0.8);
    g.lineWidth = 1;
    g.stroke();
  };

const shade: Draw = (g, w, h) => {
  // Of the four even stops the last three are nearly full ink, so text on the lower part stays
  // readable over a bright card.
  g.fillStyle = fade(g, h, [clear(INK, 0), clear(INK, 0.8), clear(INK, 0.92), INK]);
  g.fillRect(0, 0, w, h);
};

/**
 * The height kept free above the bubble for its tail; the body starts here.
 */
const TAIL = 16;

/** A speech bubble whose tail points up, at the speaker. */
const bubble: Draw = (g, w, h) => {
  rounded(g, 2, TAIL, w - 4, h - TAIL - 2, 18);
  g.fillStyle = fade(g, h, [PAPER, '#dcc89e']);
  g.fill();
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 2;
  g.stroke();
  // The feet lie 1 below the upper edge of the body, so the tail overlaps its outline. The tip
  // stands 2 left of the middle, which gives the tail a slight slant.
  const tail = [
    [w / 2 - 16, TAIL + 1],
    [w / 2 - 2, 1],
    [w / 2 + 8, TAIL + 1],
  ] as const;
  // The extra point inside the body closes the shape, and its fill wipes out the outline between
  // the feet. The fill is still the bubble's own gradient, so no seam shows.
  polygon(g, ...tail, [w / 2, TAIL + 6]);
  g.fill();
  // The line is drawn through the three points without closing them, which leaves the mouth of the
  // tail open.
  line(g, GOLD_DARK, 2, ...tail);
  cloud(g, w - 40, h - 14, 24, clear(GOLD_DARK, 0.45));
};

const stageRow: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 8, lit: true });
  // A plate 136 wide at the left of the row, set in by 6 from the edges.
  notched(g, 6, 6, 136, h - 12, 6);
  g.fillStyle = fade(g, h, [TONES.red.dark, '#2a0a08']);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.5);
  g.lineWidth = 1;
  g.stroke();
};

const stageEffect =
  (text: string): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, TONES.jade, 6);
    // The text is held to the width less 14, so that a long name with a large value stays inside
    // the lacquer.
    write(g, text, w / 2, h / 2, 18, { font: 'Song', within: w - 14 });
  };

/**
 * One label is made for each pair of attribute and value in the stage table. Stages that share a
 * pair give the same name and the same picture, so the merging of equal keys loses nothing. An
 * attribute without a name in EFFECT_NAMES is written as 特效.
 */
const STAGE_EFFECTS = Object.fromEntries(
  Object.values(stages).flatMap((row) =>
    row.attr.map(({ attr, val }): [string, Made] => [
      `attr_${attr}_${val}`,
      [132, 30, stageEffect(`${EFFECT_NAMES[attr] ?? '特效'}+${val}`)],
    ]),
  ),
);

const notOwned: Draw = (g, w, h) => {
  notched(g, 0.5, 0.5, w - 1, h - 1, 4);
  g.fillStyle = clear(INK, 0.85);
  g.fill();
  g.strokeStyle = '#8d8880';
  g.stroke();
  // The letters follow the height: at 28 they are about 19 high.
  write(g, '未拥有', w / 2, h / 2, h * 0.68, { font: 'Song', fill: '#d8cdb8' });
};

/** Three arrows that chase each other clockwise, between the places of the three arms. */
const armCircle: Draw = (g, w, h) => {
  // The 16 taken off leaves room for the arrowheads, which reach 12 beyond the arc.
  const r = w / 2 - 16;
  // With the origin in the middle, each arrow can be drawn in the same place and turned.
  g.translate(w / 2, h / 2);
  disc(g, 0, 0, w / 2);
  g.fillStyle = glow(g, 0, 0, w / 2, [clear(GOLD, 0.16), clear(GOLD, 0)]);
  g.fill();
  write(g, '克', 0, 12, 44, { fill: '#e2553c', edge: INK });
  for (let arrow = 0; arrow < 3; arrow++) {
    g.save();
    // The first turn comes to about -4 degrees and the others follow at 120 degrees each. An arc
    // covers about 60 degrees, so equal gaps remain between the arrows.
    g.rotate(-Math.PI / 2 + (arrow * Math.PI * 2) / 3 + 1.5);
    g.beginPath();
    g.arc(0, 0, r, -1.05, 0);
    // The gradient runs from the top of the circle down to the arrow's end, so the tail is faint
    // and the head full gold.
    g.strokeStyle = fade(g, r, [clear(GOLD, 0.2), GOLD], 'y', -r);
    g.lineWidth = 7;
    g.stroke();
    // The arc ends at the right, where clockwise means down; the point at y = 19 therefore leads
    // the way.
    polygon(g, [r - 12, -2], [r + 12, 0], [r - 2, 19]);
    g.fillStyle = GOLD_LIGHT;
    g.fill();
    g.restore();
  }
};

/** Motes of pale light that rise along both sides. */
const flyUp = (width: number, height: number): Effect => ({
  frames: 14,
  w: width,
  h: height,
  draw: (phase) => (g, w, h) => {
    for (let mote = 0; mote < 14; mote++) {
      // The factor 0.37 spreads the motes over the climb. The remainder brings a mote back to the
      // bottom, and a phase of 1 gives the same picture as 0, so the clip can loop.
      const risen = (phase + mote * 0.37) % 1;
      // The distance from the side is 12 to 27, with a sway of up to 3 either way. Odd motes take
      // the left side, even ones the right.
      const inset = 12 + ((mote * 7) % 16) + Math.sin(risen * 6 + mote) * 3;
      const [x, y] = [mote % 2 ? inset : w - inset, h - 14 - risen * (h - 28)];
      // The sine makes a mote grow from nothing and shrink to nothing again, so its jump from top
      // to bottom is not seen. The greatest radius is 4, 6.5 or 9 by turns.
      const r = (4 + (mote % 3) * 2.5) * Math.sin(risen * Math.PI);
      disc(g, x, y, r);
      g.fillStyle = glow(g, x, y, r, ['#ffffff', '#a8e6ffcc', '#5ab8ff00']);
      g.fill();
    }
  },
});

/**
 * The clip patterns end in $, which keeps flyUp from also matching the address of flyUpCard. The
 * latter has its own size because a card is taller than a head.
 */
export default {
  frames: {
    common: { wyy: [84, 28, notOwned] },
    hero: {
      hero_headLvbg2: [30, 78, pennant(TONES.ink)],
      hero_embattle_bg: [30, 78, pennant(TONES.red)],
      hero_cardFoot: [32, 100, shade],
      hero_cardBand: [16, 16, solid(clear(INK, 0.6))],
      hero_cardFallen: [130, 70, seal('阵亡')],
      hero_sayBubble: [336, 112, bubble],
      hero_stageRow: [540, 118, stageRow],
      hero_armCircle: [220, 220, armCircle],
      ...STAGE_EFFECTS,
      hero_listBand: [312, 44, strip('#120d0a', '#8a6a3c')],
    },
  },
  clips: [
    [/effect\/heroHead\/golden$/, () => ({ ...gleam, w: 153, h: 153 })],
    [/effect\/heroHead\/flyUp$/, () => flyUp(150, 150)],
    [/effect\/heroHead\/flyUpCard$/, () => flyUp(184, 256)],
  ],
} satisfies Pictures;
