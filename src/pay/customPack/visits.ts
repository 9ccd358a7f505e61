import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodHeroBigGiftMainView', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=30'] },
  { name: 'GodHeroBigGiftSelectAwardPanel', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=30', 'gSlot1'] },
  { name: 'SpecialNewYearPanel', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=17'] },
  { name: 'SpecialSelectAwardPanel', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=17', 'gSlot1'] },
] satisfies Visit[];
