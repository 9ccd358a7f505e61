/*
 * Paints the backgrounds and small marks for composing and decomposing hero cards. The three
 * backgrounds set a cauldron before trigrams under a night sky, and the two for decomposing share
 * JADE_SKY so that the result looks like the same place. The export assigns the backgrounds to
 * addresses and the marks to frames.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD_LIGHT, TONES } from '../../brush/colours';
import { fade, goldRim } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { crystal, spirit } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { altar, cauldron, framed, light, night, trigrams } from '../artery/sanctum';

const JADE_SKY = ['#0a1c1e', '#1c4844', '#58987c'] as const;

const composing: Draw = (g, w, h) => {
  night(g, w, h, ['#140c24', '#382460', '#8860a8']);
  trigrams(g, w / 2, 286, 196, '#d0a8ff');
  light(g, w / 2, 280, 110, '#ffe0b0', 0.6);
  thingAt(g, cauldron('purple'), w / 2, 276, 150);
  framed(g, w, h);
};

const decomposing: Draw = (g, w, h) => {
  night(g, w, h, JADE_SKY);
  trigrams(g, w / 2, 140, 128, '#9cf0c0');
  altar(g, w / 2, 236, 220, '#6cb898');
  thingAt(g, cauldron('jade'), w / 2, 150, 190);
  // One loop places both things at the same distance from the middle: the blue spirit on the left
  // at side -1, the jade crystal on the right at side 1.
  for (const side of [-1, 1]) {
    light(g, w / 2 + side * 180, 170, 54, '#9cf0c0', 0.6);
    thingAt(g, side < 0 ? spirit(icon.helmet, 'blue') : crystal('jade'), w / 2 + side * 180, 170, 70);
  }
  framed(g, w, h);
};

/** The paper below the picture is stretched to the list's length. */
const result: Draw = (g, w, h) => {
  g.save();
  // The sky keeps a fixed height of 256 instead of h, so the scene does not change with the height
  // of the paper.
  night(g, w, 256, JADE_SKY);
  trigrams(g, w / 2, 104, 96, '#9cf0c0');
  thingAt(g, cauldron('jade'), w / 2, 104, 150);
  // The paper's colour goes from clear at 170 to full at 240, which hides the lower edge of the
  // sky before it ends at 256.
  g.fillStyle = fade(g, 70, ['#241c1600', '#241c16'], 'y', 170);
  g.fillRect(0, 170, w, h);
  // The title paints from its own origin, so the origin is moved to centre its 280. The restore
  // after it matters: the rim below is measured from the corner of the whole picture.
  g.translate(w / 2 - 140, 184);
  mark.title('分解所得')(g, 280, 60);
  g.restore();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 4;
  g.strokeRect(2, 2, w - 4, h - 4);
};

const medal =
  (what: icon.Pictogram): Draw =>
  (g, w, h) => {
    mark.badge('', TONES.ink)(g, w, h);
    thingAt(g, what, w / 2, h / 2, w * 0.7);
  };

const halo: Draw = (g, w, h) => {
  light(g, w / 2, h / 2, w / 2, '#ffd873', 1);
  // Moving in by 16 and taking 32 off each side keeps the ring centred and leaves room for the
  // light outside it.
  g.translate(16, 16);
  mark.ring(GOLD_LIGHT)(g, w - 32, h - 32);
};

export default {
  frames: {
    heroCardCompose: {
      score_icon: [46, 46, medal(icon.star)],
      shop: [84, 84, medal(icon.shop)],
      camp_select: [100, 100, halo],
    },
  },
  addresses: [
    [/hero\/page\/composeBg$/, () => [632, 490, composing]],
    [/\/soulDecomposeBg$/, () => [632, 322, decomposing]],
    [/\/soulResultBg$/, () => [586, 400, result]],
  ],
} satisfies Pictures;
