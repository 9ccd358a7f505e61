import { PropType } from '#core/const/PropType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropManager } from './PropManager';
import type { PropVo } from './PropVo';
import { DebrisSubType } from './subtypes';

/** The text id before the names of types. Each type has ten ids: its own name, and then those of its subtypes. */
const TYPE_NAMES = 1300000;
/** The text id before the names of god equipment's qualities. */
const GOD_EQUIP_QUALITIES = 994692;

/** Questions about kinds of items, and lists of items that belong together. */
export class PropConst {
  /** Items that give heroes experience. */
  static readonly expItemIdList: readonly number[] = [110031, 110032, 110033, 110034];
  static readonly copperCoinItemIdList: readonly number[] = [113007, 113008, 113009];
  static readonly stoneItemIdList: readonly number[] = [113011, 113012, 113013];
  /** Items that are used as soon as the player has bought them. */
  static readonly useAfterBuyList: readonly number[] = [110011, 110012];
  /** Materials that raise a hero to the next stage. */
  private static readonly stageMaterials: readonly number[] = [110041, 110042, 110043];

  /** The shining frame around an item's picture, by quality. */
  static readonly propQualityEffectMap: Readonly<Record<number, number>> = {
    4: 4204,
    5: 4205,
    6: 4206,
    7: 4207,
    8: 4208,
  };

  static getPropTypeName(type: number, subtype: number): string {
    const ofType = TYPE_NAMES + type * 10;
    return LanguageUtil.getLanguage(LanguageUtil.hasLanguage(ofType + subtype) ? ofType + subtype : ofType);
  }

  static isEquip({ type }: PropVo): boolean {
    return type === PropType.EQUIP;
  }

  static isTreasure({ type }: PropVo): boolean {
    return type === PropType.TREASURE;
  }

  /** Whether this is debris from which soul stones are composed. */
  static isCanComposeSoulStone({ type, subtype }: PropVo): boolean {
    return type === PropType.DEBRIS && subtype === DebrisSubType.SOUL_STONE_COMPOUND;
  }

  /** Whether this card can stand for any hero. */
  static isCommonHeroCard(tid: number): boolean {
    const card = PropManager.getInstance().getPropConfigData(tid);
    return card?.type === PropType.HERO_CARD && !card.effectParam[0];
  }

  static isUpgradeStageMaterials(tid: number): boolean {
    return PropConst.stageMaterials.includes(tid);
  }

  static getGodEquipQuailtyStr(quality: number): string {
    return quality > 0 ? LanguageUtil.getLanguage(GOD_EQUIP_QUALITIES + quality) : '';
  }
}
