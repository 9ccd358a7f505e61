/*
 * Lists the steps that lead to both pages and both windows; a window takes its page's steps and
 * then `gSlot1`.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodHeroBigGiftMainView', steps: ['icon:GOD_HERO_COMING > 神将豪礼'] },
  { name: 'GodHeroBigGiftSelectAwardPanel', steps: ['icon:GOD_HERO_COMING > 神将豪礼', 'gSlot1'] },
  { name: 'SpecialNewYearPanel', start: 'late', steps: ['icon:HAPPY_NEW_YEAR > 新春自选'] },
  { name: 'SpecialSelectAwardPanel', start: 'late', steps: ['icon:HAPPY_NEW_YEAR > 新春自选', 'gSlot1'] },
] satisfies Visit[];
