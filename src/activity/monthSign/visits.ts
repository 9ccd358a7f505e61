/*
 * Gives the tour the steps to the sign-in page and to its box window.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'SignInView', steps: ['icon:WELFARE_ICON > 每日签到'] },
  { name: 'SignInBoxView', steps: ['icon:WELFARE_ICON > 每日签到', 'gImgBox'] },
] satisfies Visit[];
