import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'FightingPowerPanel', steps: ['gGroupFight'] },
  {
    name: 'a rise of power',
    steps: [
      '@OPEN_TALENT_PANEL',
      '厉兵秣马',
      'gBtnOnce',
      '@OPEN_FIGHTING_POWER_TIPS={"fValue":1250,"fType":1}',
      { wait: 300 },
    ],
  },
] satisfies Visit[];
