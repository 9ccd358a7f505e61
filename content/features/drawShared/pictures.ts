/*
 * Paints the pieces that the draw events share: a sheet with a title band, and four small buttons
 * made by one helper from different emblems.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, fade, fret, inkPaper, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { coffer } from '../../pictures/items/things';
import { gift, list, type Pictogram, shop } from '../../pictures/pictograms';
import { sign } from '../heroParty/scenes';

/**
 * The sign is laid out for a height of 98 with an empty name, though the picture is only 84 high,
 * so the strip meant for the name mostly falls away.
 */
const button = (emblem: Pictogram): Made => [80, 84, (g) => sign(hundred(emblem), '')(g, 80, 98)];

/** A sheet that is stretched below the band with its title. */
const sheet: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 14, lit: true, rim: GOLD });
  g.save();
  g.translate(8, 8);
  lacquer(g, w - 16, 54, TONES.red, 10);
  g.restore();
  // Each fret is 60 wide, so starting at 22 and at w - 82 leaves the same 22 on both sides.
  for (const x of [22, w - 82]) fret(g, x, 28, 60, 14, clear(GOLD_LIGHT, 0.5));
  g.fillStyle = fade(g, w, [clear(GOLD, 0), GOLD_LIGHT, clear(GOLD, 0)], 'x');
  // The band ends at 8 + 54 = 62, so this line runs 4 below it and fades out towards both ends.
  g.fillRect(0, 66, w, 2);
};

export default {
  frames: {
    eventDraws: {
      draw_sheet: [465, 200, sheet],
      draw_odds: button(list),
      draw_shop: button(shop),
      draw_store: button(gift('purple')),
      draw_chest: button(coffer('purple')),
    },
  },
} satisfies Pictures;
