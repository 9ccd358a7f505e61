/*
 * Draws the calendar: its scroll, seven solar terms and six event medallions. The function term
 * serves both the upright frames and the wide banners, whose day comes from the address, so a
 * change to it shows in both. Seeds taken from the term's name keep its scenery the same at each
 * drawing.
 */
import { type Draw, dice, type Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT } from '../../brush/colours';
import { clear, disc, fade, fret, glow, goldRim, hills, inkPaper, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { basket, herb, tiger, wine } from '../../pictures/items/things';
import * as signs from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

type Term = readonly [
  name: string,
  verse: string,
  sky: readonly string[],
  motif: signs.Pictogram,
  drifting: signs.Pictogram,
];

/**
 * The sky runs from top to bottom and needs three colours: the first also paints the near hills
 * and edges the writing, the second the far hills, the third the halo behind the motif.
 */
const TERMS: readonly Term[] = [
  ['立春', '东风解冻 万物始生', ['#5a2440', '#c8687c', '#ffe0c0'], signs.flower, signs.flower],
  ['清明', '细雨如丝 草木青青', ['#123430', '#3c8068', '#dcecb4'], herb, signs.flower],
  ['立夏', '熏风初至 小荷才露', ['#0c3044', '#2a86a0', '#f4ecbc'], signs.lotus, signs.star],
  ['大暑', '赤日当空 把酒消夏', ['#4c1410', '#c04820', '#ffd070'], wine('jade'), signs.lotus],
  ['立秋', '凉风乍起 五谷将登', ['#3e1c08', '#b06c1c', '#ffe096'], basket(signs.pumpkin), signs.star],
  ['霜降', '月冷霜白 层林尽染', ['#1c1438', '#6a4078', '#f0b49c'], signs.moon, signs.snow],
  ['冬至', '千山飞雪 一阳来复', ['#0c1636', '#38588e', '#dceaf8'], signs.snow, signs.snow],
];
const EVENT_SIGNS = [signs.gift('red'), signs.bowl, signs.crown, tiger, signs.swords, signs.helmet];

/** The picture of a solar term. If it is upright, the words are above the motif, otherwise beside it. */
function term(day: number, w: number, h: number): Made {
  // Days count from 1 and wrap round after the last term, so day 8 shows the first.
  const [name, verse, sky, motif, drifting] = TERMS[(day - 1) % TERMS.length];
  const [words, sign] =
    h > w
      ? [
          { x: w / 2, y: 84 },
          { x: w / 2, y: 316 },
        ]
      : [
          { x: 180, y: 84 },
          { x: 460, y: 116 },
        ];
  const draw: Draw = (g) => {
    const roll = dice(name);
    g.fillStyle = fade(g, h, sky);
    g.fillRect(0, 0, w, h);
    g.fillStyle = glow(g, sign.x, sign.y, 110, ['#fff8e0ee', clear(sky[2], 0.5)]);
    disc(g, sign.x, sign.y, 104);
    g.fill();
    hills(g, w, h * 1.02, 140, sky[1], `${name} far`);
    hills(g, w, h * 1.1, 110, sky[0], `${name} near`);
    // One sign drifts in each sixteenth of the width, so that they are scattered without crowding:
    // on the 608 wide banner the strips are 38 wide.
    for (let i = 0; i < 16; i++) {
      g.globalAlpha = 0.25 + roll() * 0.4;
      thingAt(g, drifting, (w * (i + roll())) / 16, h * roll(), 12 + roll() * 14, roll() * 60);
    }
    // Without this the motif and the words would be as faint as the last drifting sign.
    g.globalAlpha = 1;
    thingAt(g, motif, sign.x, sign.y, 170);
    write(g, name, words.x, words.y, 92, { edge: sky[0] });
    write(g, verse, words.x, words.y + 78, 25, { font: 'Song', fill: '#fff6e0', edge: sky[0] });
    g.strokeStyle = GOLD;
    g.lineWidth = 3;
    g.strokeRect(1.5, 1.5, w - 3, h - 3);
  };
  return [w, h, draw];
}

const scroll: Draw = (g, w, h) => {
  g.save();
  g.translate(22, 20);
  inkPaper(g, w - 44, h - 40, { corner: 2, lit: true, rim: GOLD });
  g.restore();
  fret(g, 50, h - 62, w - 100, 14, clear(GOLD, 0.3));
  // The two rods lie over the ends of the paper. Gold goes on first at full width, and the red
  // leaves 22 of it bare at each end as knobs.
  for (const y of [4, h - 34]) {
    g.fillStyle = fade(g, 30, [GOLD_DARK, GOLD_LIGHT, GOLD_DARK], 'y', y);
    rounded(g, 0, y, w, 30, 12);
    g.fill();
    g.fillStyle = fade(g, 30, ['#4a0c08', '#b43a26', '#4a0c08'], 'y', y);
    g.fillRect(22, y, w - 44, 30);
  }
  // The gap between the words is left empty here.
  write(g, '建安', 188, 92, 54);
  write(g, '年', 372, 92, 54);
};

const medallion =
  (sign: signs.Pictogram): Draw =>
  (g, w, h) => {
    // The 4 wide rim reaches 2 beyond this circle and so stays within the picture.
    disc(g, w / 2, h / 2, w / 2 - 3);
    g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#f0b060', '#8c3a26', '#3a1a1c']);
    g.fill();
    g.lineWidth = 4;
    g.strokeStyle = goldRim(g, h);
    g.stroke();
    thingAt(g, sign, w / 2, h / 2, w * 0.72);
  };

export default {
  frames: {
    calendar: {
      calendar_scroll: [520, 880, scroll],
      ...Object.fromEntries(TERMS.map((_, i) => [`solar_term_${i + 1}`, term(i + 1, 420, 480)])),
      ...Object.fromEntries(
        EVENT_SIGNS.map((sign, i) => [`calendar_event_${i + 1}`, [96, 96, medallion(sign)] as const]),
      ),
    },
  },
  addresses: [[/activity\/calendarBanner\/(\d+)$/, ([, day]) => term(Number(day), 608, 230)]],
} satisfies Pictures;
