/*
 * Leads the tour to the levy window, once untouched and once after a levy.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'gBtnCountryLevy > gBtnLevy';

export default [
  { name: 'MapLevyPanel', steps: [OPEN, { until: '剩余征收次数' }] },
  { name: 'after a levy', steps: [OPEN, { until: '剩余征收次数' }, 'gBtnLevy', { wait: 60_000 }] },
] satisfies Visit[];
