/*
 * Supplies two pictures by address: a poster headed 好评有礼 and a dark band that fades out to the
 * right.
 */
import type { Draw } from '../../brush/canvas';
import { clear, fade } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { star } from '../../pictures/pictograms';
import { Keeper, PLUM } from '../recharge/stall';
import { poster } from '../share/poster';

const band: Draw = (g, w, h) => {
  // The last two hex digits are opacity: c0 is about 75%, 90 about 56%.
  g.fillStyle = fade(g, w, ['#14080cc0', '#14080c90', clear('#14080c', 0)], 'x');
  g.fillRect(0, 0, w, h);
};

export default {
  addresses: [
    [/activity\/discussBg$/, () => poster('好评有礼', '', PLUM, Keeper.SUN_SHANGXIANG, star)],
    [/activity\/descriptionBg$/, () => [320, 76, band]],
  ],
} satisfies Pictures;
