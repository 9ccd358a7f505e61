// The altar under the stars, and that of the holy fire.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, type Tone } from '../../brush/colours';
import { clear, disc, glow, hills, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { all, line, list, oval, type Paint, type Pictogram, shape, shop } from '../../pictures/pictograms';
import { resultHall, sign } from '../heroParty/scenes';
import { cloudBank, dusk, heavens, inBox, motes, shine, sunburst, TURN, wheel } from '../heroParty/splendour';

/**
 * What sets one altar apart from another; the layout itself is shared.
 */
interface Altar {
  readonly sky: Tone;
  readonly mist: Tone;
  readonly light: string;
  readonly metal: Paint;
}

/**
 * The cool altar, shown for mainBg_1.
 */
const STARS: Altar = {
  sky: { light: '#6c8cd8', base: '#2c3c80', dark: '#121a40' },
  mist: { light: '#5468a8', base: '#2a3670', dark: '#10173a' },
  light: '#cfe4ff',
  metal: 'bronze',
};
/**
 * The warm altar, shown for mainBg_2.
 */
const FLAMES: Altar = {
  sky: { light: '#f08a3c', base: '#8c2a1c', dark: '#3a0f14' },
  mist: { light: '#b04a2c', base: '#6a1c1c', dark: '#2a0c10' },
  light: '#ffe0a0',
  metal: 'gold',
};

/** A three-legged cauldron, in which charms burn. */
const cauldron = (metal: Paint): Pictogram =>
  all(
    shape(metal, 'M26 66l-8 30h10l8-26z'),
    shape(metal, 'M74 66l8 30h-10l-8-26z'),
    shape(metal, 'M45 70h10v28h-10z'),
    shape(metal, 'M14 10h10v20h-10zM76 10h10v20h-10z'),
    shape(metal, 'M10 32h80c0 30-14 46-40 46s-40-16-40-46z'),
    shape(metal, 'M6 26h88v9h-88z'),
    line('M22 48h56M28 60h44', '#4a2410', 3),
    line('M40 54q10-8 20 0', '#4a2410', 3),
    shape('ink', oval(50, 27, 38, 3)),
  );

/**
 * Paints from back to front: sky, wheel, hills and clouds, then the dais, its light and the
 * cauldron. Most heights are fixed numbers suited to the picture of 940, so another height would
 * not move the dais.
 */
const altar =
  ({ sky, mist, light, metal }: Altar): Draw =>
  (g, w, h) => {
    heavens(g, w, h, 300, sky, light);
    wheel(g, w / 2, 300, 250, clear(GOLD_LIGHT, 0.35));
    motes(g, w, 560, 110, light);
    hills(g, w, 560, 200, mist.dark, 'prayer');
    cloudBank(g, w, 520, h, 46, mist);
    // Three round steps from the lowest and widest to the highest, so that a later one covers the
    // middle of the one before.
    for (const [y, r] of [
      [556, 250],
      [532, 200],
      [510, 150],
    ]) {
      // The lower ellipse is the dark side and the upper one the lit top, which must come second.
      // The top step at 510 has its lower edge at 532, exactly where the next step's top lies.
      for (const depth of [22, 0]) {
        g.beginPath();
        g.ellipse(w / 2, y + depth, r, r * 0.2, 0, 0, TURN);
        g.fillStyle = depth ? mist.dark : glow(g, w / 2, y, r, ['#d8b878', mist.light, mist.base]);
        g.fill();
        g.strokeStyle = depth ? GOLD_DARK : GOLD;
        g.lineWidth = 2;
        g.stroke();
      }
    }
    // The rays and the shine come before the cauldron, which then stands out against them.
    sunburst(g, w / 2, 400, 250, light, 0.7);
    shine(g, w / 2, 390, 120, light);
    // Subtracting 85, half of 170, centres the box. Its bottom at 522 puts the legs on the top
    // step, whose ellipse spans 480 to 540.
    inBox(g, hundred(cauldron(metal)), w / 2 - 85, 352, 170, 170);
    dusk(g, w, 560, 720, h, mist.dark);
  };

const empty: Draw = (g, w, h) => {
  // This lays down the path alone; the fill and the stroke below both use it.
  disc(g, w / 2, h / 2, 46);
  g.fillStyle = glow(g, w / 2, h / 2, 50, ['#5a3a20e0', '#2a1810e0', '#140c08e0']);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 3;
  g.stroke();
  write(g, '愿', w / 2, h / 2, 46, { fill: GOLD_LIGHT });
};

/**
 * Gives the buttons one size, with the emblem and its word joined by sign.
 */
const button = (emblem: Pictogram, word: string): Made => [96, 98, sign(hundred(emblem), word)];

export default {
  frames: {
    prayer: {
      prayer_wish: [112, 112, empty],
      prayer_shop: button(shop, '神装阁'),
      prayer_odds: button(list, '详情'),
    },
  },
  addresses: [
    [/guide\/mainBg_1$/, () => [624, 940, altar(STARS)]],
    [/guide\/mainBg_2$/, () => [624, 940, altar(FLAMES)]],
    [/guide\/mainBg_result$/, () => [640, 1386, resultHall('福', '神装天降')]],
  ],
} satisfies Pictures;
