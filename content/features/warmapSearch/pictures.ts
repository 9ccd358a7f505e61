// The search's drawer.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, disc, glow, inkPaper } from '../../brush/shapes';
import { sized, type Thing } from '../../city/kit/iso';
import type { Pictures } from '../../features';
import { button } from '../../pictures/buttons';
import * as panel from '../../pictures/panels';
import { bandits } from '../warmap/art/bandits';
import { farm, mine, village, wood } from '../warmap/art/places';
import { standing } from '../warmap/art/stage';

/**
 * The corner is 0, so the paper fills the drawer right into its corners, unlike the cards with
 * their 9.
 */
const drawer: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 0 });
  panel.fretBand(g, w, 14);
};

/**
 * Has the same corner as the plain card, so the two can be exchanged in place. The light uses the
 * disc's own centre and radius and is clear at the rim, which leaves no hard edge.
 */
const chosen: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 9, lit: true, rim: GOLD_LIGHT });
  disc(g, w / 2, h * 0.4, w / 2);
  g.fillStyle = glow(g, w / 2, h * 0.4, w / 2, [clear(GOLD_LIGHT, 0.8), clear(GOLD, 0.35), clear(GOLD, 0)]);
  g.fill();
};

/**
 * Shrinks a thing from the map to fit 110 by 92, standing at the middle of the width. Larger
 * things need a smaller scale, which is why the village gets 0.62 and the bandits 0.8.
 */
const miniature = (scale: number, what: Thing): Made => standing(110, 92, 55, 60, sized(scale, what));

export default {
  frames: {
    mapPanel: {
      mapPanel_drawer: [640, 380, drawer],
      mapPanel_card: [116, 132, panel.card({ corner: 9 })],
      mapPanel_cardChosen: [116, 132, chosen],
      mapPanel_thumb: [68, 40, button(TONES.red)],
    },
    warfareMapSearch: {
      warfareMapSearch_farm: miniature(0.66, farm),
      warfareMapSearch_wood: miniature(0.66, wood),
      warfareMapSearch_ore: miniature(0.66, mine),
      warfareMapSearch_stockade: miniature(0.62, village),
    },
    warMap: { warMap_monster: miniature(0.8, bandits(4)) },
  },
} satisfies Pictures;
