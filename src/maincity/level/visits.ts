/*
 * Lists two tour visits: the level-up window, reached through level 11, and the harvest.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainCityUpgradePanel', gm: ['set level 11'], steps: [{ until: '领取奖励' }] },
  { name: 'harvest', steps: ['@SEND_CHARGE_MAINCITY'] },
] satisfies Visit[];
