/*
 * Paints the frames of the hero formation window: tiles and banners for four groups, list rows,
 * round buttons and seals. Tiles and banners share scene, which lays the camp's sky inside a
 * notched rim and calls back for the content while the clip is set. GROUPS supplies the name and
 * the heroes for both, so a change there alters the two pictures together.
 */
import type { Draw, Made, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import { clear, cloud, disc, fade, glow, goldRim, hills, inkPaper, notched, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { camp, hundred } from '../../pictures/goods';
import { redDot, seal } from '../../pictures/marks';
import { cup, formation, type Pictogram, put, swords } from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';

/** By group: what it is called, and who stand for it, the last in front. */
const GROUPS = [
  { name: '魏武雄图', heroes: [1005, 1002, 1001] },
  { name: '蜀汉忠义', heroes: [2003, 2002, 2001] },
  { name: '江东英杰', heroes: [3010, 3005, 3001] },
  { name: '群雄逐鹿', heroes: [4003, 4006, 4001] },
];

/** The eight trigrams in their ring. */
function trigrams(g: Pen, x: number, y: number, r: number): void {
  // The origin moves to the centre of the ring so that each sign can be drawn upright and turned
  // into place; restore undoes the turns and the styles for the caller.
  g.save();
  g.translate(x, y);
  g.strokeStyle = clear(GOLD_LIGHT, 0.3);
  g.fillStyle = clear(GOLD_LIGHT, 0.3);
  g.lineWidth = 2;
  for (const share of [1, 0.66]) {
    disc(g, 0, 0, r * share);
    g.stroke();
  }
  // The bits of sign from 0 to 7 give the eight combinations of three bars, the lowest bit being
  // the outermost bar. Turning by an eighth before each sign spreads them evenly round the ring.
  for (let sign = 0; sign < 8; sign++) {
    g.rotate(Math.PI / 4);
    for (let bar = 0; bar < 3; bar++) {
      // Each bar is two pieces. At 0.17 they run from -0.17 r to 0 and from 0 to 0.17 r and meet
      // as a whole bar; at 0.14 they leave a gap of 0.06 r in the middle.
      const half = r * ((sign >> bar) & 1 ? 0.17 : 0.14);
      for (const left of [-r * 0.17, r * 0.17 - half]) g.fillRect(left, -r * (0.93 - bar * 0.08), half, r * 0.045);
    }
  }
  g.restore();
}

/** The camp's sky in a gold rim, with what stands before it. */
function scene(g: Pen, w: number, h: number, tone: Tone, content: () => void): void {
  g.save();
  notched(g, 4, 2, w - 8, h - 4, 12);
  // Everything up to restore is cut to the notched shape, so content may paint past the edges, as
  // the tile's figures do on the left.
  g.clip();
  g.fillStyle = fade(g, h, [tone.dark, tone.base, tone.dark]);
  g.fillRect(0, 0, w, h);
  hills(g, w, h * 0.8, h * 0.3, clear(INK, 0.4), tone.base);
  content();
  g.restore();
  // The outline is traced again because the painting in between has replaced the path. It is
  // stroked after restore, as the clip would cut off the outer half of the line.
  notched(g, 4, 2, w - 8, h - 4, 12);
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 3;
  g.stroke();
}

const tile =
  (group: number): Draw =>
  (g, w, h) =>
    scene(g, w, h, camp(group).tone, () => {
      // Groups count from 1, the array from 0.
      const { name, heroes } = GROUPS[group - 1];
      const [left, right, front] = heroes.map((id) => halfFigure(personOf(id)));
      g.fillStyle = glow(g, w / 2, 140, 170, ['#ffe6a888', '#ffe6a800']);
      g.fillRect(0, 0, w, h);
      trigrams(g, w / 2, 146, 132);
      // The two at the back are painted first, so the larger one in front covers their inner
      // edges. Half of his 250 is taken from the middle to centre him.
      drawAt(g, left, -34, 62, 204, 220);
      drawAt(g, right, w - 170, 62, 204, 220);
      drawAt(g, front, w / 2 - 125, 56, 250, 270);
      // The shadow starts at 226 and is full ink 120 further down, which hides where the figures
      // end and carries the name at 302. The rectangle reaches below the tile and is clipped.
      g.fillStyle = fade(g, 120, [clear(INK, 0), clear(INK, 0.9), INK], 'y', 226);
      g.fillRect(0, 226, w, h);
      write(g, name, w / 2, 302, 42, { edge: INK, edgeWidth: 6 });
    });

const banner =
  (group: number): Draw =>
  (g, w, h) =>
    scene(g, w, h, camp(group).tone, () => {
      const { name, heroes } = GROUPS[group - 1];
      trigrams(g, w - 96, 70, 112);
      // The banner has room for one figure and takes the third, who also stands in front on the
      // tile.
      drawAt(g, halfFigure(personOf(heroes[2])), w - 190, -16, 190, 205);
      write(g, name, 22, 44, 46, { edge: INK, edgeWidth: 6, align: 'left' });
    });

/** Paper below a band for the row's name. */
const row =
  (band: number, { base }: Tone, lit = false): Draw =>
  (g, w, h) => {
    inkPaper(g, w, h, { corner: 8, lit });
    g.fillStyle = fade(g, w, [base, clear(base, 0.15)], 'x');
    // The band starts at 5 and is band - 5 high, so it ends where the gold line at y = band
    // begins.
    g.fillRect(6, 5, w - 12, band - 5);
    g.fillStyle = fade(g, w, [GOLD, clear(GOLD, 0.1)], 'x');
    g.fillRect(6, band, w - 12, 1);
    cloud(g, w * 0.5, band * 0.62, 26, clear(GOLD, 0.22));
  };

const head: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 8, lit: true });
  drawAt(g, hundred(formation), 16, 13, 90);
};

const button = (sign: Pictogram, text: string): Made => [
  88,
  98,
  (g, w, h) => {
    // The disc is sized by the width alone and fills the square at the top. With 88 by 98 the
    // label is centred at 82, across the lower rim of the disc.
    disc(g, w / 2, w / 2, w / 2 - 4);
    g.fillStyle = fade(g, w, [TONES.red.base, TONES.red.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, w);
    g.lineWidth = 3;
    g.stroke();
    drawAt(g, hundred(put(sign, 0, 0.62, 0, -5)), 0, 0, w);
    write(g, text, w / 2, h - 16, 26, { font: 'Song', edge: INK, edgeWidth: 6 });
  },
];

export default {
  frames: {
    heroFormation: {
      ...Object.fromEntries(
        [1, 2, 3, 4].flatMap((group): [string, Made][] => [
          [`formationl_phote_${group}`, [308, 383, tile(group)]],
          [`formation_banner_${group}`, [596, 130, banner(group)]],
        ]),
      ),
      formation_head: [616, 116, head],
      formation_bonus: button(swords, '属性'),
      formation_awards: button(cup, '成就'),
      formation_dot: [26, 26, redDot],
      formation_row: [596, 226, row(48, TONES.grey)],
      formation_rowLit: [596, 226, row(48, TONES.red, true)],
      formation_awardRow: [552, 152, row(44, TONES.jade)],
      formation_top: [130, 70, seal('已满级')],
      formation_lacking: [130, 70, seal('未集齐', TONES.grey.light)],
      formation_claimed: [130, 70, seal('已领取')],
    },
  },
} satisfies Pictures;
