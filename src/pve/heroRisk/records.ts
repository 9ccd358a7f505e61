/*
 * Holds the adventure's state on the client, in records filled from the server's messages, and the
 * row types of its config tables. The setData methods unwrap the small integers of the wire format
 * into plain numbers and return the record, so that creating and filling fit in one expression.
 * Lists of heroes, grids and offers are sorted on the way in, and readers may rely on that order.
 */
import type { AttMsgVo } from '#hero/att/messages';
import type { AmountCell } from '#items/prop/amounts';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { GridStatus, HeroRiskGridType, HeroStatus } from './constants';
import type * as wire from './messages';

export class HeroRiskGuardConfig {
  heroId = 0;
  level = 0;
  color = 0;
}

export class HeroRiskShopConfig {
  tid = 0;
  count = 0;
  oldPrice = 0;
  newPrice = 0;
  needItem = 0;
}

export class HeroRiskStageReward {
  id = 0;
  /** How many guards have to be beaten. */
  pass_num = 0;
  award: readonly AmountCell[] = [];
}

export type HeroRiskGridGuardVo = wire.HeroRiskGridGuardMsgVo;
/**
 * Only another name for the message type, so floor and subFloor still need .value here, unlike the
 * numbers in the records below.
 */
export type HeroRiskRankVo = wire.HeroRiskRankMsgVo;

export class HeroRiskHeroVo {
  heroId = 0;
  level = 0;
  star = 0;
  hp = 0;
  maxHp = 0;
  fight = 0;
  quality = 0;
  status = 0;

  setData({ heroId, level, star, hp, maxHp, fight, quality, status }: wire.HeroRiskHeroMsgVo): this {
    // These four arrive wrapped as Int8 or Int16; the fields in the next line are plain numbers
    // already.
    Object.assign(this, { level: level.value, star: star.value, quality: quality.value, status: status.value });
    return Object.assign(this, { heroId, hp, maxHp, fight });
  }

  /**
   * The status sent by the server decides, not hp.
   */
  get isDead(): boolean {
    return this.status === HeroStatus.DEAD;
  }
}

export class HeroRiskShopItemVo {
  /** The number that a purchase sends to say which offer is bought. */
  index = 0;
  /**
   * The row in heroRiskShop that describes the goods; it doesn't identify the offer in a purchase.
   */
  id = 0;
  buyCount = 0;
  time = 0;

  setData({ index, id, buyCount, time }: wire.HeroRiskShopItemMsgVo): this {
    return Object.assign(this, { index: index.value, id, buyCount: buyCount.value, time });
  }
}

/**
 * Sorts by index, whatever the order in the message. The sort works on the array made by map, so
 * the message isn't changed.
 */
export const offersOf = (list: readonly wire.HeroRiskShopItemMsgVo[]): HeroRiskShopItemVo[] =>
  list.map((offer) => new HeroRiskShopItemVo().setData(offer)).sort((a, b) => a.index - b.index);

export class HeroRiskGridVo {
  gridId = 0;
  type = 0;
  status = 0;
  bossInfo: readonly HeroRiskGridGuardVo[] = [];
  guardInfo: readonly HeroRiskGridGuardVo[] = [];
  buffInfo: readonly AttMsgVo[] = [];
  boxInfo: readonly PropBaseMsgVo[] = [];
  shopInfo: readonly HeroRiskShopItemVo[] = [];

  /** Takes the message's values. Fields that the message leaves out keep their values. */
  setData({ gridId, type, status, bossInfo, guardInfo, buffInfo, boxInfo, shopInfo }: wire.HeroRiskGridMsgVo): this {
    this.gridId = gridId.value;
    this.type = type.value;
    this.status = status.value;
    // An empty outer list means that the message left the part out, so the old value stays. An
    // entry whose inner list is empty does replace it: [] keeps the guards, while one entry with
    // an empty heroList clears them.
    this.bossInfo = bossInfo[0]?.heroList ?? this.bossInfo;
    this.guardInfo = guardInfo[0]?.heroList ?? this.guardInfo;
    this.buffInfo = buffInfo[0]?.buffList ?? this.buffInfo;
    this.boxInfo = boxInfo[0]?.awardList ?? this.boxInfo;
    if (shopInfo.length) this.shopInfo = offersOf(shopInfo[0].shopList);
    return this;
  }

  /**
   * The first opponent, taken from the list that fits the type. It is undefined if that list is
   * empty.
   */
  get guard(): HeroRiskGridGuardVo | undefined {
    return (this.type === HeroRiskGridType.BOSS ? this.bossInfo : this.guardInfo)[0];
  }

  get isDone(): boolean {
    return this.status === GridStatus.DONE;
  }
}

export class HeroRiskDataVo {
  /** The number of the floor. */
  id = 0;
  maxId = 0;
  status = 0;
  closeTime = 0;
  /** How often the player has used the item that heals a hero, and the one that defeats a guard. */
  hpRecoveryCount = 0;
  killGuardCount = 0;
  heroList: HeroRiskHeroVo[] = [];
  gridList: HeroRiskGridVo[] = [];
  buffList: readonly AttMsgVo[] = [];
  /** The awards won on this floor. */
  accAwardList: readonly PropBaseMsgVo[] = [];

  /**
   * Replaces all heroes and grids with new records, so a reference kept from before no longer
   * follows the state.
   */
  setData(message: wire.M_HERO_RISK_DATA): this {
    const { id, maxId, status, closeTime, hpRecoveryCount, killGuardCount, buffList, accAwardList } = message;
    // Strongest first, with ties broken by the lower id: powers 500, 700 and 500 for heroes 3, 9
    // and 1 give the order 9, 1, 3.
    this.heroList = message.heroList
      .map((hero) => new HeroRiskHeroVo().setData(hero))
      .sort((a, b) => b.fight - a.fight || a.heroId - b.heroId);
    // Sorted by id, so on a full board grid 21 is at index 20.
    this.gridList = message.gridList
      .map((grid) => new HeroRiskGridVo().setData(grid))
      .sort((a, b) => a.gridId - b.gridId);
    Object.assign(this, { id: id.value, maxId: maxId.value, status: status.value });
    return Object.assign(this, { closeTime, hpRecoveryCount, killGuardCount, buffList, accAwardList });
  }
}
