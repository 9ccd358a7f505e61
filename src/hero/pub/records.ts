import type { HeroConfigVo } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import type { HeroPubHadMsgVo, HeroPubInfoMsgVo } from './messages';

/** The settings of the pub. The table has only this row, with the key 1. */
export interface PubRow {
  /** The price of other heroes: this number of `item_id`. */
  readonly refresh: number;
  readonly item_id: number;
  /** The amount of debris in one purchase. */
  readonly buy_count?: number;
}

export class HeroPubHeroInfoVo {
  heroId = 0;
  had = 0;
  recruitNeed = 0;
  heroStartTid = 0;
  buyType = 0;
  buyCostCount = 0;
  heroInfoVo: HeroConfigVo | null = null;

  paseMsgVo({ heroId, had, recruitNeed, heroStartTid, buyType, buyCostCount }: HeroPubHadMsgVo): this {
    if (this.heroInfoVo?.id !== heroId) this.heroInfoVo = HeroManager.getInstance().getHeroConfigData(heroId);
    const plain = { had: had.value, buyType: buyType.value };
    return Object.assign(this, { heroId, recruitNeed, heroStartTid, buyCostCount }, plain);
  }
}

export class HeroPubInfoVo {
  prestigeLevel = 0;
  currentPrestige = 0;
  maxPrestige = 0;
  heroPubRefreshTime = 0;
  heroList: HeroPubHeroInfoVo[] = [];

  parseMsgVo({ prestigeLevel, currentPrestige, maxPrestige, heroPubRefreshTime, heroList }: HeroPubInfoMsgVo): void {
    Object.assign(this, { prestigeLevel, currentPrestige, maxPrestige, heroPubRefreshTime });
    this.heroList = heroList.map((offer) => new HeroPubHeroInfoVo().paseMsgVo(offer));
  }
}
