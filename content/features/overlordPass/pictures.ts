import type { Draw, Made } from '../../brush/canvas';
import type { Pictures } from '../../features';
import { order } from '../../pictures/items/things';
import { title } from '../../pictures/marks';
import { shield } from '../../pictures/pictograms';
import { keeper } from '../recharge/stall';
import { DUSK, thing, vista } from '../sweep/vista';

const CAO_CAO = 1001;

/** The lord of the pass, with room on the left for its name and the next level. */
function painting(words: string, heroId: number, sky: readonly string[], sign: Draw): Made {
  const [w, h, scene] = vista(640, 372, sky, words, [
    [keeper(heroId), 510, 372, 350],
    [sign, 330, 128, 96],
  ]);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      g.translate(20, 16);
      title(words)(g, 270, 96);
    },
  ];
}

export default {
  frames: { overlordPass: { overlordPass_level: [100, 100, thing(shield(''))] } },
  addresses: [[/activity\/overlordBg$/, () => painting('霸主令', CAO_CAO, DUSK, thing(order('霸')))]],
} satisfies Pictures;
