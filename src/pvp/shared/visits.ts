import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ArenaCoinBuyView', steps: ['@OPEN_ARENA_COIN_BUY_VIEW'] },
  {
    name: 'FightDrawLotteryPanel',
    gm: ['offer draw'],
    steps: ['@OPEN_FIGHT_DRAW_LOTTERY_PANEL', 'gCard0', { wait: 700 }],
  },
] satisfies Visit[];
