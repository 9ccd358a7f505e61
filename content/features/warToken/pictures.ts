import type { Made } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { glow, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { order } from '../../pictures/items/things';
import { seal, title } from '../../pictures/marks';
import { swords } from '../../pictures/pictograms';
import { keeper } from '../recharge/stall';
import { DUSK, thing, vista } from '../sweep/vista';

/** The lord who hands out the token, with its rewards before him. */
function poster(): Made {
  const [w, h, scene] = vista(600, 300, DUSK, 'war token', [
    [thing(swords), 180, 272, 150],
    [keeper(2001), 450, 300, 296],
    [thing(order('战', 'purple')), 180, 262, 120],
    [chest(TONES.gold), 310, 288, 84],
  ]);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      g.translate(24, 18);
      title('进阶战令')(g, 300, 88);
    },
  ];
}

export default {
  frames: {
    warToken: {
      warToken_plaque: [
        608,
        88,
        (g, w, h) => {
          lacquer(g, w, h, { light: TONES.red.base, base: TONES.red.dark, dark: TONES.ink.dark }, 12);
          g.fillStyle = glow(g, 52, h / 2, 44, ['#fff0c099', '#fff0c000']);
          g.fillRect(6, 6, w - 12, h - 12);
          g.translate(14, 6);
          thing(order('战'))(g, 76, 76);
        },
      ],
      warToken_advanced: [140, 76, seal('已进阶', '#ffd75e')],
    },
  },
  addresses: [[/activity\/kingdomWarBg$/, poster]],
} satisfies Pictures;
