/*
 * Paints the window where heroes are exchanged or pass on their growth, and the badges of the
 * armies on the war map. The two large backgrounds and the two banners of success reuse the
 * grounds of the hero window, night for exchanging and camp for passing on. Some painters move the
 * origin without restoring it, so what they paint after that is measured from the new place.
 */
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, inkPaper, polygon, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { badge, title } from '../../pictures/marks';
import { camp, night } from '../heroInfo/grounds';

const ARMIES = ['一队', '二队', '三队', '四队', '五队', '城防'];
/**
 * The two add up to 636, the width of the backgrounds, so the altars stand at equal distances from
 * the sides.
 */
const ALTAR_XS = [142, 494];

/** Three drums of stone, from which a light rises. */
function altar(g: Pen, x: number, y: number, light: string): void {
  // The drums go from the lowest and widest to the highest and narrowest, so that each one covers
  // the back of the one below.
  for (const [radius, drop] of [
    [122, 44],
    [104, 22],
    [86, 0],
  ]) {
    // The side is painted before the top, whose ellipse then hides the straight upper edge of the
    // side.
    for (const isTop of [false, true]) {
      g.beginPath();
      if (isTop) g.ellipse(x, y + drop, radius, radius * 0.22, 0, 0, Math.PI * 2);
      else {
        // Half an ellipse from 0 to π runs through the bottom and ends on the left; the lines then
        // go up and across to the right, closing the wall of a drum 18 high.
        g.ellipse(x, y + drop + 18, radius, radius * 0.22, 0, 0, Math.PI);
        g.lineTo(x - radius, y + drop);
        g.lineTo(x + radius, y + drop);
        g.closePath();
      }
      // The side is shaded across its own width, starting at its left edge, so that it looks
      // round; the top is flat in one colour.
      g.fillStyle = isTop ? '#6a6258' : fade(g, radius * 2, ['#1c1814', '#4a4239', '#1c1814'], 'x', x - radius);
      g.fill();
      g.strokeStyle = clear(GOLD, isTop ? 0.9 : 0.3);
      g.lineWidth = 1.5;
      g.stroke();
    }
  }
  g.beginPath();
  g.ellipse(x, y, 66, 13, 0, 0, Math.PI * 2);
  g.fillStyle = clear(light, 0.85);
  g.fill();
  // The beam widens from 66 to 104 on each side over a height of 260 and fades to nothing at its
  // upper end.
  polygon(g, [x - 66, y], [x - 104, y - 260], [x + 104, y - 260], [x + 66, y]);
  g.fillStyle = fade(g, 260, [clear(light, 0), clear(light, 0.5)], 'y', y - 260);
  g.fill();
}

const altars =
  (ground: Draw, light: string): Draw =>
  (g, w, h) => {
    ground(g, w, h);
    // Darkens the top 130 of the ground, before the altars are painted so that their beams stay
    // bright.
    g.fillStyle = fade(g, 130, [clear(INK, 0.75), clear(INK, 0)]);
    g.fillRect(0, 0, w, 130);
    for (const x of ALTAR_XS) altar(g, x, 378, light);
  };

const orb =
  (sign: string): Draw =>
  (g, w) => {
    const r = w / 2;
    disc(g, r, r, r);
    g.fillStyle = glow(g, r, r, r, [GOLD_LIGHT, clear(GOLD, 0.8), clear(GOLD, 0)]);
    g.fill();
    // The dark ball takes 0.68 of the radius; what remains around it shows the glow running out to
    // nothing at the edge.
    disc(g, r, r, r * 0.68);
    g.fillStyle = fade(g, w, ['#3c4a7a', '#12142a']);
    g.fill();
    g.strokeStyle = goldRim(g, w);
    g.lineWidth = 4;
    g.stroke();
    write(g, sign, r, r, 60, { edge: INK, edgeWidth: 5 });
  };

const purse: Draw = (g, w, h) => {
  rounded(g, 1, 1, w - 2, h - 2, h / 2 - 1);
  g.fillStyle = clear(INK, 0.75);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.6);
  g.lineWidth = 1.5;
  g.stroke();
};

const success =
  (ground: Draw, words: string): Draw =>
  (g, w, h) => {
    ground(g, w, h);
    // Half of the title's 300 is taken from the middle to centre it.
    g.translate(w / 2 - 150, h * 0.56);
    title(words)(g, 300, 76);
  };

/** The whole ground of the window that shows what was won. */
const resultPaper: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 0, lit: true });
  // The scene gets a margin of 8 on each side, hence w - 16. It is painted as if its window of 220
  // were the whole picture, and the rounded clip keeps it off the paper below.
  g.translate(8, 8);
  rounded(g, 0, 0, w - 16, 220, 4);
  g.clip();
  success(night, '置换成功')(g, w - 16, 220);
};

export default {
  frames: {
    warMap: Object.fromEntries(
      ARMIES.map((name, at) => [`warMap_teamIcon_${1001 + at}`, [64, 28, badge(name, TONES.red)] as const]),
    ),
    heroDisplace: {
      trade_exclamation: [120, 120, orb('!')],
      trade_question: [120, 120, orb('?')],
      trade_purse: [170, 36, purse],
      trade_paper: [586, 600, (g, w, h) => inkPaper(g, w, h, { corner: 0, lit: true })],
      transferBg: [570, 210, success(camp, '传承成功')],
    },
  },
  addresses: [
    [/hero\/page\/displaceBg$/, () => [636, 510, altars(night, '#8fd8ff')]],
    [/hero\/page\/transferBg$/, () => [636, 510, altars(camp, '#ffd68a')]],
    [/hero\/page\/displaceResultBg$/, () => [586, 400, resultPaper]],
  ],
} satisfies Pictures;
