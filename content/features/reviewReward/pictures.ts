import type { Draw } from '../../brush/canvas';
import { clear, fade } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { star } from '../../pictures/pictograms';
import { Keeper, PLUM } from '../recharge/stall';
import { poster } from '../share/poster';

const band: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, [clear('#14080c', 0), '#14080cd8', '#14080cd8', clear('#14080c', 0)], 'x');
  g.fillRect(0, 0, w, h);
};

export default {
  addresses: [
    [/activity\/discussBg$/, () => poster('好评有礼', '一句好评 一份厚礼', PLUM, Keeper.SUN_SHANGXIANG, star)],
    [/activity\/descriptionBg$/, () => [556, 52, band]],
  ],
} satisfies Pictures;
