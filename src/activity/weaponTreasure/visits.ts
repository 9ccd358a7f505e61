/*
 * Tells the tour how to open the page, and the panel through it.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:JUE_SHI_SHEN_BING > 剑冢寻宝';

export default [
  { name: 'GodWeaponTreasureView', steps: [PAGE] },
  { name: 'GodWeaponTreasureSelectAwardPanel', steps: [PAGE, 'gGroupChoose'] },
] satisfies Visit[];
