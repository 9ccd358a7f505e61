import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GoodsTips', steps: ['@OPEN_BAG_VIEW', 'x15'] },
  { name: 'DebrisTips', steps: ['@OPEN_BAG_VIEW', '武将', '23/10'] },
  { name: 'debris of a hero', steps: ['@OPEN_BAG_VIEW', '武将', '41/40'] },
] satisfies Visit[];
