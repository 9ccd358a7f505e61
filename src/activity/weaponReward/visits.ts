/*
 * Lists the steps that lead to the page and its two windows, each starting from the same place.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:JUE_SHI_SHEN_BING > 铸剑悬赏';

export default [
  { name: 'GodWeaponRewardView', steps: [PAGE, { wait: 1500 }] },
  { name: 'GodWeaponRewardTaskPanel', steps: [PAGE, '强化装备3次'] },
  { name: 'GodWeaponRewardBoxPanel', steps: [PAGE, 'gImgBox'] },
] satisfies Visit[];
