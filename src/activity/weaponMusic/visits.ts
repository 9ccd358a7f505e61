/*
 * Lists the steps by which a tour opens the weapon music page and its box window.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:JUE_SHI_SHEN_BING > 神兵乐章';

export default [
  { name: 'GodWeaponMusicView', steps: [PAGE, { wait: 1500 }] },
  { name: 'GodWeaponMusicBoxPanel', steps: [PAGE, 'gImgBox#2'] },
] satisfies Visit[];
