import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodWeaponMallView', gm: ['pay 56 1'], steps: ['点击任意处继续', '@OPEN_OPERATE_ACTIVITY_PANEL=35'] },
] satisfies Visit[];
