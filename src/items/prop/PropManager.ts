import { ConfigTable } from '#core/config/ConfigTable';
import { PropType } from '#core/const/PropType';
import { single } from '#engine/base/single';
import {
  EquipPropConfigVo,
  EquipSuitConfigVo,
  JewelPropConfigVo,
  PropLinkFunConfigVo,
  TreasurePropConfigVo,
} from './configs';
import { PropConfigVo } from './PropConfigVo';
import type { PropVo } from './PropVo';
import { PropEquipSubType } from './subtypes';

/** The star value of a treasure or war horse counts steps, ten for each star. */
const STAR_STEPS = 10;
/** The `effect` of items that protect the player's city for a while. */
const TRUCE_EFFECT = 6;

/** The tables that describe items by their template. */
export class PropManager {
  readonly props = new ConfigTable(PropConfigVo, 'tid');
  readonly equips = new ConfigTable(EquipPropConfigVo, 'tid');
  readonly jewels = new ConfigTable(JewelPropConfigVo);
  readonly treasures = new ConfigTable(TreasurePropConfigVo);
  readonly suits = new ConfigTable(EquipSuitConfigVo);
  readonly links = new ConfigTable(PropLinkFunConfigVo);

  static getInstance(): PropManager {
    return single(PropManager);
  }

  getPropConfigData(tid: number): PropConfigVo | null {
    return this.props.get(tid);
  }

  /** Null if the template isn't equipment. */
  getEquipPropConfigData(tid: number): EquipPropConfigVo | null {
    return this.equips.get(tid);
  }

  getJewelPropConfigData(tid: number): JewelPropConfigVo | null {
    return this.jewels.get(tid);
  }

  getTreasurePropConfigData(tid: number): TreasurePropConfigVo | null {
    return this.treasures.get(tid);
  }

  getEquipSuitConfig(suitId: number): EquipSuitConfigVo | null {
    return this.suits.get(suitId);
  }

  /** A way to get items, from an item's `linkIdArr`. */
  getPropLinkFunConfigData(linkId: number): PropLinkFunConfigVo | null {
    return this.links.get(linkId);
  }

  /** 1 for treasures and war horses, which have levels and stars; 0 for other equipment. */
  checkIsHighGradeEquip(subtype: number): 0 | 1 {
    return subtype === PropEquipSubType.BAOWU || subtype === PropEquipSubType.ZHANMA ? 1 : 0;
  }

  /** How many pieces of this debris are needed to compose one item. */
  getChipComposeNeedCount(tid: number): number {
    return this.getPropConfigData(tid)?.effectParam[1] ?? 0;
  }

  /** The stars to draw for a piece of equipment. */
  getEquipStar({ tid, subtype, star }: PropVo): number {
    if (this.checkIsHighGradeEquip(subtype)) return Math.floor(star / STAR_STEPS);
    return this.getEquipPropConfigData(tid)?.star ?? 0;
  }

  /** The items that protect the player's city from attacks for a while. */
  getPropsTruceTokenList(): PropConfigVo[] {
    return this.props.all().filter(({ type, effect }) => type === PropType.GOODS && effect === TRUCE_EFFECT);
  }

  /** The equipment that has additional attributes for this hero. */
  getHeroAppendEquipList(heroId: number): EquipPropConfigVo[] {
    return this.equips.all().filter(({ appendAtts }) => heroId in appendAtts);
  }
}
