// Heroes at the gate, and the cards that hide them.
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import { clear, cloud, disc, fade, goldRim, hills, lacquer, mirrored, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { helmet, shape } from '../../pictures/pictograms';
import { stand } from '../heroParty/scenes';
import { cloudBank, dusk, gilded, heavens, inBox, motes, shine, sunburst, wheel } from '../heroParty/splendour';

const MORNING: Tone = { light: '#f6b45c', base: '#a83c2c', dark: '#3c1018' };
const MIST: Tone = { light: '#b8503a', base: '#6a1c20', dark: '#260a10' };

/** Short screens cut off 125 at the top and at the bottom. */
const arrival: Draw = (g, w, h) => {
  // The layers go down from back to front: sky, wheel and hills, then the three figures, then
  // clouds and dusk, and the title last so that nothing covers it.
  heavens(g, w, h, 430, MORNING);
  wheel(g, w / 2, 430, 290, clear(GOLD_LIGHT, 0.35));
  hills(g, w, 700, 220, '#4a1418', 'arrival');
  stand(g, 3002, 118, 316, 0.62);
  stand(g, 1003, 522, 316, 0.62);
  // Comes after the two at the sides, so the larger middle figure lies in front wherever they
  // meet.
  stand(g, 2003, 320, 262, 0.74);
  motes(g, w, 640, 70);
  cloudBank(g, w, 690, h, 50, MIST);
  dusk(g, w, 660, 840, h, '#1c080c');
  // At 206 the title still sits 81 below the edge of a screen that loses 125 at the top.
  gilded(g, '名将来投', w / 2, 206, 92);
};

const back: Draw = (g, w, h) => {
  // Lays only the path; the fill after each call paints it. The margins 1, 2 and 7 leave a dark
  // rim 1 wide, a gold one 5 wide and the red field inside.
  const frame = (margin: number, radius: number) => rounded(g, margin, margin, w - 2 * margin, h - 2 * margin, radius);
  frame(1, 10);
  g.fillStyle = INK;
  g.fill();
  frame(2, 9);
  g.fillStyle = goldRim(g, h);
  g.fill();
  frame(7, 6);
  g.fillStyle = fade(g, h, ['#c8382a', '#8c1a1c', '#4c0a12']);
  g.fill();
  sunburst(g, w / 2, h / 2, 78, GOLD_LIGHT, 0.5);
  for (const y of [34, h - 34]) mirrored(g, w, () => cloud(g, 14, y, 26, clear(GOLD, 0.8)));
  disc(g, w / 2, h / 2, 50);
  g.fillStyle = '#3c0a0ecc';
  g.fill();
  // The disc's path outlives the fill, so the stroke rims the same circle.
  g.strokeStyle = GOLD;
  g.lineWidth = 3;
  g.stroke();
  inBox(g, hundred(helmet), w / 2 - 38, h / 2 - 38, 76, 76);
};

const close: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.red, 10);
  inBox(
    g,
    hundred(shape('gold', 'M20 30l10-10l20 20l20-20l10 10l-20 20l20 20l-10 10l-20-20l-20 20l-10-10l20-20z')),
    8,
    8,
    w - 16,
    h - 16,
  );
};

const glory: Draw = (g, w, h) => {
  // The alpha ee lets about 7% of what lies behind show through.
  g.fillStyle = '#14080aee';
  g.fillRect(0, 0, w, h);
  sunburst(g, w / 2, 540, 620, GOLD_LIGHT, 0.55);
  shine(g, w / 2, 520, 330, '#ffb050', 0.7);
  wheel(g, w / 2, 540, 290, clear(GOLD, 0.45));
  motes(g, w, h, 110);
  dusk(g, w, 820, 960, h, '#14080a');
  g.fillStyle = GOLD_DARK;
  g.fillRect(60, 958, w - 120, 2);
};

export default {
  frames: {
    famousHero: {
      famous_card: [162, 236, back],
      famous_close: [64, 64, close],
      famous_glory: [640, 1386, glory],
    },
  },
  addresses: [[/hero\/page\/famousBg$/, () => [640, 1386, arrival]]],
} satisfies Pictures;
