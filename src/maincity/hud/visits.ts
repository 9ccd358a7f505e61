/*
 * Lists two visits with the same step; only the second sets `start`.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainUI', steps: ['gBtnMoreControl'] },
  { name: 'everything open', start: 'late', steps: ['gBtnMoreControl'] },
] satisfies Visit[];
