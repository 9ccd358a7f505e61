/*
 * Tells the tour how to reach each discount page: through an icon and, for most pages, the label
 * of an entry.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'NewPlayerDiscountView', steps: ['icon:OVER_BALANCE_GIFT'] },
  { name: 'WeeklyDiscountView', steps: ['icon:WELFARE_ICON > 每周特惠'] },
  { name: 'MonthlyLimitPanel', steps: ['icon:WELFARE_ICON > 每月限购'] },
  { name: 'NewServerDiscountView', steps: ['icon:WELFARE_ICON > 开服特惠'] },
  { name: 'DayDiscountView', steps: ['icon:ACTIVITY_ICON > 今日特卖'] },
] satisfies Visit[];
