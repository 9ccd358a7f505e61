import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodWeaponMallView', gm: ['pay 56 1'], steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=35'] },
] satisfies Visit[];
