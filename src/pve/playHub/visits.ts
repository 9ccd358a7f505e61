import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GamePlayPanel', steps: ['@OPEN_GAMEPLAY_VIEW', '挑战玩法'] },
  { name: 'plays of limited time', steps: ['@OPEN_GAMEPLAY_VIEW', '限时玩法'] },
] satisfies Visit[];
