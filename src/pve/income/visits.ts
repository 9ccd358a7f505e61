/*
 * Lists the income's screens for a tour, with the steps that lead to each.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * 19200 seconds are 05:20:00, so the income is still growing. The last visit leaves these commands
 * out.
 */
const gm = ['pass cities 9', 'set income 19200'];
const MAP = ['征战', { until: '下一城' }, { wait: 800 }];

export default [
  { name: 'CityConquerIncomeBtn', gm, steps: MAP },
  { name: 'CityConquerIncomeView', gm, steps: [...MAP, 'gIncomeSlot', { wait: 1500 }] },
  { name: 'CityIncomeDetailsView', gm, steps: [...MAP, 'gIncomeSlot', '收益详情'] },
  { name: 'before the first city', steps: [...MAP, 'gIncomeSlot'] },
] satisfies Visit[];
