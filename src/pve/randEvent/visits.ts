/*
 * Tours both kinds of meeting, the second one through to its outcome.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['begin event 1'];

export default [
  { name: 'RandEventPanel', gm, steps: [{ until: '诚心相邀' }] },
  { name: 'the outcome', gm: ['begin event 2'], steps: ['设伏擒拿', { until: '确定' }] },
] satisfies Visit[];
