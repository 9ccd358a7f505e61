import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'DailyDupPanel', steps: ['@OPEN_DAILY_DUP'] },
  { name: 'a dungeon', steps: ['@OPEN_DAILY_DUP=2', 'gBtnChallenge'] },
  { name: 'the last type', start: 'late', steps: ['@OPEN_DAILY_DUP=5'] },
] satisfies Visit[];
