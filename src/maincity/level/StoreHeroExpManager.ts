import { announceChanges } from '#core/state/announceChanges';
import { Manager } from '#core/state/Manager';

/** The experience for heroes that the city has stored. */
export class StoreHeroExpManager extends Manager {
  static readonly STORE_HERO_EXP_CHANGE = 'STORE_HERO_EXP_CHANGE';

  /** As decimal text: it may be larger than an ordinary number can hold. */
  storeHeroExp = '0';

  /** Whether there is that much. */
  getIsCanUpLv(amount: number | string): boolean {
    return BigInt(this.storeHeroExp) >= BigInt(amount);
  }
}

announceChanges(StoreHeroExpManager, { storeHeroExp: StoreHeroExpManager.STORE_HERO_EXP_CHANGE });
