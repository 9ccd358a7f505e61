import { announceChanges } from '#core/state/announceChanges';
import { Manager } from '#core/state/Manager';

/** The experience for heroes that is stored in the city. */
export class StoreHeroExpManager extends Manager {
  static readonly STORE_HERO_EXP_CHANGE = 'STORE_HERO_EXP_CHANGE';

  /** The amount as a text, since it may be too large for an exact number. */
  storeHeroExp = '0';

  /** Whether at least this much experience is stored. */
  getIsCanUpLv(amount: number | string): boolean {
    return BigInt(this.storeHeroExp) >= BigInt(amount);
  }
}

announceChanges(StoreHeroExpManager, { storeHeroExp: StoreHeroExpManager.STORE_HERO_EXP_CHANGE });
