/*
 * Two tours that open the hub and then one tab each.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GamePlayPanel', steps: ['gBtnGameHall', '挑战玩法'] },
  { name: 'plays of limited time', steps: ['gBtnGameHall', '限时玩法'] },
] satisfies Visit[];
