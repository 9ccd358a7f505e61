export const ComBuyTimesType = {
  CAMP_BATTLE: 1,
  SELF_BOSS: 2,
  THOUSAND_FLOORS_TOWER: 3,
  WORLDGOAL_BOSS: 4,
  SEASON_ORDER: 5,
  WARRIORS_REWARD: 6,
} as const;
/** "Attempts". */
const TITLE = 64;

/** An offer of more attempts at a challenge, each dearer than the last. */
export class ComBuyTimesVo {
  type = 0;
  title = TITLE;
  /** Of the first purchase. */
  price = 0;
  addPrice = 0;
  /** Doesn't cap the total. */
  maxPrice = 0;
  tips = '';
  curBuyCount = 0;
  maxBuyCount = 0;
  minCount = 1;
  defaultCount = 1;
  /** By purchase, in place of the rising price; its last entry holds for all later ones. */
  priceList?: readonly number[];

  /** The world goal's boss sells one attempt at a time. */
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
