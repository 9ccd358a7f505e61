/*
 * Paints the card game: the table, the task board, the names of the winning hands, and the small
 * signs for the pack and the hands. The cards themselves come ready from faces.ts and are placed
 * with lay, which takes the middle of a card. Backgrounds are matched by address, while the rest
 * are named frames.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, quality, type Tone } from '../../brush/colours';
import { clear, cloud, fade, fret, glow, goldRim, inkPaper, mirrored, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { coin, strung } from '../../pictures/items/things';
import { sign } from '../heroParty/scenes';
import { dusk, eaves, gilded, heavens, inBox, motes, ribbon, shine } from '../heroParty/splendour';
import { Keeper, keeper } from '../recharge/stall';
import { back, CARD, faces, lay } from './faces';

/**
 * Ordered from the weakest hand to the strongest; the place in the list sets both the frame's
 * number and its colour.
 */
const LEVELS = ['散牌', '对子', '两对', '三条', '顺子', '同花', '葫芦', '四条', '同花顺', '皇家同花顺'];
const HALL: Tone = { light: '#a8502c', base: '#5c1c1c', dark: '#240c14' };
const SIZE = [620, 784] as const;
const TABLE_TOP = 196;

/**
 * Spreads ten hands over the qualities 1 to 7. Index 3 gives 1 + 2 = 3, and the last two both
 * reach 7. An eleventh name would come to 8, which the cap holds back.
 */
const level = (name: string, at: number): Made => [
  300,
  56,
  (g, w, h) => {
    ribbon(quality(Math.min(7, 1 + Math.ceil((at * 2) / 3))).base)(g, w, h);
    gilded(g, name, w / 2, h / 2, 40);
  },
];

const place: Draw = (g, w, h) => {
  rounded(g, 3, 3, w - 6, h - 6, 12);
  g.fillStyle = clear('#000000', 0.22);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.4);
  g.lineWidth = 2;
  g.stroke();
  mirrored(g, w, () => cloud(g, 18, h / 2, 30, clear(GOLD, 0.3)));
};

/**
 * Three backs, each a little higher and further right than the last, so that the pile shows its
 * edges.
 */
const pack: Draw = (g) => {
  for (const [x, y, lean] of [
    [66, 78, -9],
    [69, 74, -3],
    [72, 70, 4],
  ])
    lay(g, back, x, y, 0.6, lean);
};

/**
 * All measures follow the width and none the height. At a width of 100 the cards have their
 * middles at x 32 and 68 and a scale of 0.44.
 */
const fan: Draw = (g, w) => {
  for (const [name, x, lean] of [
    ['1_13', 32, -18],
    ['2_14', 68, 14],
  ] as const)
    lay(g, faces[name][2], (w * x) / 100, w * 0.52, (w / 100) * 0.44, lean);
};

/** A table with a green cloth, behind which the cards are dealt. */
const table: Draw = (g, w, h) => {
  heavens(g, w, h, 90, HALL);
  eaves(g, w);
  // The keeper has to come before the cloth: her picture reaches down to y 228, and the table from
  // y 196 hides the lowest 32 pixels, so she seems to stand behind it.
  inBox(g, keeper(Keeper.DIAO_CHAN), w / 2 - 112, 4, 224, 224);
  motes(g, w, 180, 30);
  g.fillStyle = glow(g, w / 2, 360, 520, ['#2f7a5c', '#1c5442', '#0e2e28', '#081a18']);
  g.fillRect(0, TABLE_TOP, w, h);
  g.fillStyle = goldRim(g, 8);
  g.fillRect(0, TABLE_TOP, w, 4);
  fret(g, 10, TABLE_TOP + 9, w - 20, 10, clear(GOLD, 0.45));
  shine(g, w / 2, 330, 300, '#d8ffd0', 0.12);
  dusk(g, w, 500, 640, h, '#06100e');
  g.save();
  // The paper panel ends at y 778, which leaves the same 6 pixels below it as at its sides.
  g.translate(6, 644);
  inkPaper(g, w - 12, 134, { corner: 12, rim: GOLD });
  g.restore();
};

const tasks: Draw = (g, w, h) => {
  heavens(g, w, h, 60, HALL);
  dusk(g, w, 40, 240, h, '#140a0a');
  const hand = ['1_14', '2_13', '3_12', '4_11'];
  // The distance from 1.5, the middle of four, lowers the outer cards by 7.5 pixels and the inner
  // ones by 2.5. With leans of -18, -6, 6 and 18 degrees they form a held hand.
  for (const [at, name] of hand.entries())
    lay(g, faces[name][2], w - 150 + at * 26, 74 + Math.abs(at - 1.5) * 5, 0.5, -18 + at * 12);
  // This veil comes after the cards but has faded out by x 434, about where the first card begins,
  // so it darkens only the ground behind the caption.
  g.fillStyle = fade(g, w * 0.7, [clear('#140a0a', 0.8), clear('#140a0a', 0)], 'x');
  g.fillRect(0, 0, w, 84);
  gilded(g, '以战养牌 多劳多得', 166, 62, 28);
};

export default {
  frames: {
    cardGame: {
      ...faces,
      ...Object.fromEntries(LEVELS.map((name, at) => [`level_${at + 1}`, level(name, at)])),
      oneCardBg: [CARD.w, CARD.h, back],
      card_place: [CARD.w, CARD.h, place],
      card_pack: [140, 148, pack],
      card_levels: [80, 84, (g) => sign(fan, '')(g, 80, 98)],
    },
  },
  addresses: [
    [/activity\/mainCardBg$/, () => [...SIZE, table]],
    [/activity\/cardBg$/, () => [...SIZE, tasks]],
    ...itemIcons({ 110580: strung(coin('局', 'jade')), 110581: strung(coin('牌')) }),
  ],
} satisfies Pictures;
