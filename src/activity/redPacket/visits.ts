/*
 * Tells the window tour how to reach the red packet window and, from there, its shop.
 */
import type { Visit } from '#test/tour/Visit';

const WINDOW = '@RIGHT_TOP_ICON_CLICK=708';

export default [
  { name: 'RedPacketView', steps: [WINDOW] },
  { name: 'RedPacketShopView', steps: [WINDOW, 'gBtnShop'] },
] satisfies Visit[];
