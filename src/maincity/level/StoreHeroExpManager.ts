import { announceChanges } from '#core/state/announceChanges';
import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';

/** The experience for heroes that the city has stored. */
export class StoreHeroExpManager extends EventDispatcher {
  static readonly STORE_HERO_EXP_CHANGE = 'STORE_HERO_EXP_CHANGE';

  /** As decimal text: it may be larger than an ordinary number can hold. */
  storeHeroExp = '0';

  static getInstance(): StoreHeroExpManager {
    return single(StoreHeroExpManager);
  }

  /** Whether there is that much. */
  getIsCanUpLv(amount: number | string): boolean {
    return BigInt(this.storeHeroExp) >= BigInt(amount);
  }
}

announceChanges(StoreHeroExpManager, { storeHeroExp: StoreHeroExpManager.STORE_HERO_EXP_CHANGE });
