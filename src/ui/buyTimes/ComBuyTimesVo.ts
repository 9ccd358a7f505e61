export const ComBuyTimesType = {
  CAMP_BATTLE: 1,
  SELF_BOSS: 2,
  THOUSAND_FLOORS_TOWER: 3,
  WORLDGOAL_BOSS: 4,
  SEASON_ORDER: 5,
  WARRIORS_REWARD: 6,
} as const;
/** The id of the title "buy". */
const TITLE = 64;

/** An offer of more attempts at a challenge. Each attempt costs more than the one before. */
export class ComBuyTimesVo {
  type = 0;
  title = TITLE;
  /** The price of the first attempt. Each further one costs `addPrice` more. */
  price = 0;
  addPrice = 0;
  /** Some features set this, but nothing uses it. */
  maxPrice = 0;
  tips = '';
  curBuyCount = 0;
  maxBuyCount = 0;
  minCount = 1;
  defaultCount = 1;
  /**
   * The price of each attempt, in place of `price` and `addPrice`. The last entry is also valid for all later attempts.
   */
  priceList?: readonly number[];

  /** How many attempts can be bought at once. For the boss of the world goal it is only one. */
  get maxCount(): number {
    return this.type === ComBuyTimesType.WORLDGOAL_BOSS ? 1 : this.maxBuyCount - this.curBuyCount;
  }

  getCurPrice(count: number): number {
    const list = this.priceList;
    let total = 0;
    for (let made = this.curBuyCount; made < this.curBuyCount + count; made++) {
      total += list?.length ? list[Math.min(made, list.length - 1)] : this.price + made * this.addPrice;
    }
    return total;
  }
}
