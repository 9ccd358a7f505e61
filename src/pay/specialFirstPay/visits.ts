/*
 * Lists the taps that lead a tour to both special first payment windows.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'SpecialFirstPayMainView', steps: ['icon:SPECIAL_FIRST_PAY'] },
  { name: 'SpecialFirstPayAwardPanel', steps: ['icon:SPECIAL_FIRST_PAY', '￥68'] },
] satisfies Visit[];
