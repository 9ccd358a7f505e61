/*
 * Leads to the mall page after a gm payment.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodWeaponMallView', gm: ['pay 56 1'], steps: [{ clear: true }, 'icon:JUE_SHI_SHEN_BING > 神兵商城'] },
] satisfies Visit[];
