/*
 * Lists three visits to the daily dungeon panel for a tour of screens.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'DailyDupPanel', steps: ['gBtnGameHall > 日常副本'] },
  { name: 'a dungeon', steps: ['gBtnGameHall > 日常副本', 'gBtnChallenge'] },
  { name: 'the last type', start: 'late', steps: ['gBtnGameHall > 日常副本 > 古冢寻玉'] },
] satisfies Visit[];
