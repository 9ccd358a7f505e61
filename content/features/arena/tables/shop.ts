import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { debrisOf } from '../../hero/roster';
import { type Good, shopRows } from '../../shop/goods';

const HEROES = [2003, 1002, 3005, 4006];
const TREASURE_DEBRIS = [116551, 116552, 116553, 116561, 116562, 116563];
const page = (goods: readonly Good[], first?: number) =>
  shopRows(PropShopType.HONOR, MoneyType.HONORINTEGRAL_CONFIG, goods, first);

export default () => ({
  // Keep the id 2001 for this good. The arena's shop button has a red dot while the player can pay for it.
  2001: Object.values(page([[110401, 400, { day_count: 1 }]]))[0],
  ...page([
    [110001, 40, { day_count: 20 }],
    ...HEROES.map((id): Good => [debrisOf(id), 200, { day_count: 5 }]),
    ...TREASURE_DEBRIS.map((tid): Good => [tid, 100, { day_count: 10 }]),
  ]),
});
