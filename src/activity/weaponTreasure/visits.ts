import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=34';

export default [
  { name: 'GodWeaponTreasureView', steps: [PAGE] },
  { name: 'GodWeaponTreasureSelectAwardPanel', steps: [PAGE, 'gGroupChoose'] },
] satisfies Visit[];
