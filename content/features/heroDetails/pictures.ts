/*
 * Paints the hero details window: a landscape at dusk, the dark foot below it, round buttons and
 * the paper for values. The pagers and the bonds button are built on medallion, which paints the
 * disc they share. The painters measure mostly from the size they are given, while the sun and the
 * banners stand at fixed places that suit the 640 by 494 background.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, hills, inkPaper, line, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { chevron } from '../../pictures/marks';
import { banner, friends, put } from '../../pictures/pictograms';

/** A great sun behind the hero's head, and the banners of an army in the hills. */
const dusk: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#1b2333', '#4a3440', '#a85a38', '#3a2018']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w / 2, 190, 330, ['#ffd68a99', '#ff9a4a33', '#ff9a4a00']);
  g.fillRect(0, 0, w, h);
  disc(g, w / 2, 190, 150);
  g.fillStyle = fade(g, 300, ['#fbe6b0dd', '#e8894acc'], 'y', 40);
  g.fill();
  // From here on the order makes the depth: far hills, middle hills, banners, then the near hills,
  // which cover the feet of the poles.
  hills(g, w, h * 0.7, 110, '#6a3c38', 'details far', 7);
  hills(g, w, h * 0.84, 100, '#40262a', 'details middle', 6);
  // The wide gap between 112 and 470 keeps the middle free for the hero.
  for (const x of [4, 60, 112, 470, 524, 576]) {
    g.save();
    // The remainder of x staggers the heights without chance: 4 gives 344, 60 gives 316 and 112
    // gives 330.
    g.translate(x, 316 + (x % 5) * 7);
    hundred(banner(''))(g, 70, 90);
    g.restore();
  }
  hills(g, w, h * 0.98, 90, '#201418', 'details near', 5);
};

const foot: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, [clear(INK, 0), clear(INK, 0.82), INK]);
  g.fillRect(0, 0, w, h);
  g.fillStyle = fade(g, w, [clear(GOLD, 0), GOLD, clear(GOLD, 0)], 'x');
  g.fillRect(0, h - 2, w, 2);
};

const medallion: Draw = (g, w) => {
  // Width serves for both directions, so a button taller than wide keeps a round disc at its top
  // and has room for a label below.
  disc(g, w / 2, w / 2, w / 2 - 3);
  g.fillStyle = fade(g, w, [TONES.ink.light, TONES.ink.dark]);
  g.fill();
  g.strokeStyle = goldRim(g, w);
  g.lineWidth = 2.5;
  g.stroke();
};

const pager =
  (side: 1 | -1): Draw =>
  (g, w, h) => {
    medallion(g, w, h);
    g.translate(w / 2, h / 2);
    // Scaling by -1 mirrors the arrow for the previous page. It comes before the small shift so
    // that the shift is mirrored too and both arrows sit alike in their discs.
    g.scale(side, 1);
    g.translate(-11, -18);
    chevron(g, 28, 36);
  };

const bonds: Draw = (g, w, h) => {
  medallion(g, w, h);
  // The sign is drawn in a scaled space; without the restore the label would be scaled and moved
  // with it.
  g.save();
  hundred(put(friends, 0, 0.66, 0, -4))(g, w, w);
  g.restore();
  write(g, '组合', w / 2, h - 14, 24, { font: 'Song', edge: INK, edgeWidth: 5 });
};

const values: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 8 });
  line(g, clear(GOLD, 0.25), 1, [20, h / 2], [w - 20, h / 2]);
};

export default {
  frames: {
    heroDetails: {
      details_foot: [640, 120, foot],
      details_previous: [64, 64, pager(-1)],
      details_next: [64, 64, pager(1)],
      details_bonds: [80, 90, bonds],
      details_values: [596, 120, values],
      details_debris: [596, 132, (g, w, h) => inkPaper(g, w, h, { corner: 8, lit: true })],
    },
  },
  addresses: [[/hero\/page\/pubDetailsBg$/, () => [640, 494, dusk]]],
} satisfies Pictures;
