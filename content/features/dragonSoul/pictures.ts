// Dragon souls are worked on in deep water, within a ring of light.
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, quality, TONES } from '../../brush/colours';
import { cloud, disc, fade, glow, goldRim, line, mirrored, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import * as thing from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';
import { light } from '../artery/sanctum';
import { medallion } from '../heroSkill/signs/signs';
import { DRAGON_BLOOD, DRAGON_SCALE, GOLDEN_SOUL, LUCKY_PEARL } from './souls';

/**
 * The colours run from top to bottom. Water serves most of the backgrounds, and ember only
 * dragonSoulBg3.
 */
const WATER = ['#1f4650', '#16262e', '#10161a'];
const EMBER = ['#6a3a1c', '#33201a', '#1a1210'];

/**
 * The line is centred on r, so it reaches half its width beyond the radius on either side.
 */
function ring(g: Pen, x: number, y: number, r: number, colour: string, width: number): void {
  disc(g, x, y, r);
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.stroke();
}

/**
 * A size of 100 draws the pictogram at its own scale, and 118 makes it 1.18 times as large. Saving
 * and restoring keep the transparency and the scale from touching later drawing.
 */
function dragon(g: Pen, x: number, y: number, size: number, alpha: number): void {
  g.save();
  g.globalAlpha = alpha;
  g.translate(x, y);
  g.scale(size / 100, size / 100);
  icon.dragon(g);
  g.restore();
}

const deep =
  (colours: readonly string[]): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, h, colours);
    g.fillRect(0, 0, w, h);
    light(g, w / 2, 82, 130, GOLD_LIGHT, 0.22);
    mirrored(g, w, () => cloud(g, 14, 56, 16, '#fbeab828'));
    g.strokeStyle = GOLD_DARK;
    g.lineWidth = 3;
    // The inset is half the line's width, so the whole border lies inside the picture.
    g.strokeRect(1.5, 1.5, w - 3, h - 3);
  };

const awardBand: Draw = (g, w, h) => {
  deep(WATER)(g, w, h);
  mirrored(g, w, () => dragon(g, 70, 24, 116, 0.7));
};

/** Five places around the result, as the page lays them out. */
const circle: Draw = (g, w, h) => {
  // The 316 is half of the picture's 632, so the ring stands in the middle between the mirrored
  // dragons and clouds.
  const [x, y] = [316, 286];
  deep(WATER)(g, w, h);
  light(g, x, y, 290, '#58d0c8', 0.35);
  mirrored(g, w, () => {
    dragon(g, 98, 440, 118, 0.4);
    cloud(g, 40, 130, 26, '#fbeab830');
  });
  ring(g, x, y, 190, GOLD, 3);
  ring(g, x, y, 204, '#d9b46c70', 1.5);
  // Each place is 0.4 π, or 72 degrees, after the last. Sine for x and minus cosine for y start at
  // the top and go clockwise: place 0 is at 316, 96 and place 1 at about 497, 227.
  const corner = (at: number) =>
    [x + 190 * Math.sin(at * 0.4 * Math.PI), y - 190 * Math.cos(at * 0.4 * Math.PI)] as const;
  // The spokes run right to the middle. The opaque disc painted next covers their inner ends, so
  // they seem to stop at its rim.
  for (let at = 0; at < 5; at++) line(g, '#fbeab870', 2, corner(at), [x, y]);
  disc(g, x, y, 84);
  g.fillStyle = glow(g, x, y, 84, ['#3c6a70', '#12181a']);
  g.fill();
  ring(g, x, y, 84, GOLD, 3);
};

const place: Draw = (g, w, h) => {
  // Half the width serves for both directions, so the picture has to stay square. At 112 the
  // circle of 50 and half its rim of 4 reach 52 of the 56 available.
  const middle = w / 2;
  disc(g, middle, middle, 50);
  g.fillStyle = glow(g, middle, middle, 50, ['#2c5058', '#10161a']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 4;
  g.stroke();
  line(g, GOLD_LIGHT, 6, [middle - 18, middle], [middle + 18, middle]);
  line(g, GOLD_LIGHT, 6, [middle, middle - 18], [middle, middle + 18]);
};

/**
 * Both paths are symmetric about x = 50: the side ridges, for example, start at 34 and 66 and end
 * at 44 and 56. A change on one side needs its mirror image on the other.
 */
const scale = icon.all(
  icon.shape('gold', 'M50 94C14 70 10 34 22 10Q50 24 78 10C90 34 86 70 50 94z'),
  icon.line('M50 26V80M34 28Q32 54 44 72M66 28Q68 54 56 72', '#b0700f'),
);

/**
 * The icon for the soul after the golden one is found by adding 1 to its id, so these two ids have
 * to stay neighbours.
 */
export default {
  frames: {
    dragonSoul: {
      skill_rarity_2: [56, 26, mark.badge('稀有', quality(4))],
      skill_rarity_3: [56, 26, mark.badge('传说', TONES.red)],
      place: [112, 112, place],
      unknown: [90, 90, medallion('#3c6a70', (g) => write(g, '?', 50, 52, 56))],
      box: [84, 84, hundred(thing.coffer('jade'))],
      awardBand: [560, 164, awardBand],
    },
  },
  addresses: [
    [/\/equip\/dragonSoulBg2$/, () => [276, 600, deep(WATER)]],
    [/\/equip\/dragonSoulBg3$/, () => [276, 600, deep(EMBER)]],
    [/\/equip\/dragonSoulComposeBg$/, () => [632, 570, circle]],
    ...itemIcons({
      [GOLDEN_SOUL + 1]: thing.spirit(icon.dragon, 'steel'),
      [DRAGON_BLOOD]: thing.crystal('red'),
      [DRAGON_SCALE]: scale,
      [LUCKY_PEARL]: thing.pill('blue'),
    }),
  ],
} satisfies Pictures;
