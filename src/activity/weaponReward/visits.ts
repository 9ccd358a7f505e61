import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=36';

export default [
  { name: 'GodWeaponRewardView', steps: [PAGE, { wait: 1500 }] },
  { name: 'GodWeaponRewardTaskPanel', steps: [PAGE, '@OPEN_GOD_WEAPON_REWARD_TASK_PANEL=1'] },
  { name: 'GodWeaponRewardBoxPanel', steps: [PAGE, '@OPEN_GOD_WEAPON_REWARD_BOX_PANEL={"type":1,"id":4}'] },
] satisfies Visit[];
