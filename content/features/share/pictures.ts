/*
 * Paints the card for sharing with a group, and describes three windows that ask the player for a
 * favour. Those three go through the same `poster` and differ in words, sky, keeper and sign.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { clear, cloud, fret, inkPaper, mirrored } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { envelope, friends, heart, hourglass, talk } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { rays } from '../events/banners';
import { Keeper, PINE, PLUM } from '../recharge/stall';
import { DUSK } from '../sweep/vista';
import { poster } from './poster';

const groupCard: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 14 });
  // Places one band 18 below the top and one that ends 18 above the bottom, as each is 14 high.
  for (const y of [18, h - 32]) fret(g, 30, y, w - 60, 14, clear(GOLD, 0.25));
  rays(g, w / 2, 166, 190, '#ffc860');
  // The cloud is given for the left side only; `mirrored` repeats it on the right.
  mirrored(g, w, () => cloud(g, 50, 190, 40, clear(GOLD, 0.35)));
  thingAt(g, friends, w / 2, 176, 190);
  thingAt(g, talk('聚'), w / 2 + 128, 100, 84, 8);
};

export default {
  frames: { share: { share_group_card: [588, 586, groupCard] } },
  addresses: [
    [/activity\/shareBg$/, () => poster('分享有礼', '首次分享即得厚赏', DUSK, Keeper.XIAO_QIAO, envelope)],
    [/activity\/followBg$/, () => poster('关注有礼', '关注游戏再得一份', PLUM, Keeper.DA_QIAO, heart)],
    [/activity\/onlineBg$/, () => poster('常来常有', '每隔一阵分享皆有赏', PINE, Keeper.DIAO_CHAN, hourglass)],
  ],
} satisfies Pictures;
