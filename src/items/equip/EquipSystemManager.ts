import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { single } from '#engine/base/single';
import { cityLevel } from '#maincity/level/cityLevel';
import { type Cost, shortFor } from '#ui/cost/price';
import { BagManager } from '../bag/BagManager';
import { HighGradeEquipManager } from '../highGrade/HighGradeEquipManager';
import type { EquipJewelVo } from '../prop/EquipJewelVo';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';

const LEVELS_PER_CITY_LEVEL = 943;
/** The id of a fuse row is the template's id times this, plus the level. */
const FUSE_LEVELS = 100;

/** The price and the chance of the next level. The row's id is the present level. */
export class EquipStrengthenConfigVo {
  copper = 0;
  stone = 0;
  /** In hundredths of a percent. */
  rate = 0;
}

class EquipFuseConfigVo {
  costTid = 0;
  cost = 0;
}

/** The rules for strengthening equipment and for jewels. Each piece has its level and its jewels in its own record. */
export class EquipSystemManager {
  static readonly STRENGTH_STONE_TID = 120001;

  readonly levels = new ConfigTable(EquipStrengthenConfigVo);
  readonly fuses = new ConfigTable(EquipFuseConfigVo);

  static getInstance(): EquipSystemManager {
    return single(EquipSystemManager);
  }

  /** Whether the piece can't have a higher level until the main-city level rises. */
  isAtCap({ strengthenLv }: PropVo): boolean {
    const each = param(LEVELS_PER_CITY_LEVEL);
    return strengthenLv >= cityLevel() * each;
  }

  /** Whether the piece has reached its own highest level. Advancing the piece raises that. */
  isAtTop({ strengthenLv, strengthMaxLv }: PropVo): boolean {
    return strengthenLv >= strengthMaxLv || !this.levels.get(strengthenLv);
  }

  getStrengthenCost({ strengthenLv }: PropVo): number {
    return this.levels.get(strengthenLv)?.copper ?? 0;
  }

  getStrengthenCostStone({ strengthenLv }: PropVo): number {
    return this.levels.get(strengthenLv)?.stone ?? 0;
  }

  /** The first thing that the player lacks for the piece's next level. */
  lackFor(piece: PropVo): Cost | null {
    return firstShort([
      { tid: MoneyId.COPPER_COIN, count: this.getStrengthenCost(piece) },
      { tid: EquipSystemManager.STRENGTH_STONE_TID, count: this.getStrengthenCostStone(piece) },
    ]);
  }

  checkEquipCanStrengthen(piece: PropVo | null): boolean {
    return !!piece && !this.isAtCap(piece) && !this.isAtTop(piece) && !this.lackFor(piece);
  }

  checkEquipCanLoadJewel(piece: PropVo | null): boolean {
    return Object.values(piece?.jewelList ?? {}).some((hole) => this.checkJewelCanReplace(hole));
  }

  checkJewelCanReplace(hole: EquipJewelVo | null): boolean {
    if (!hole?.isUnlock) return false;
    return !!BagManager.getInstance().getBetterPropByType(PropType.JEWEL, hole.jewelType, hole.fight);
  }

  checkEquipListCanStrengthen(pieces: readonly PropVo[]): boolean {
    return pieces.some((piece) => this.checkEquipCanStrengthen(piece));
  }

  checkEquipListCanLoadJewel(pieces: readonly PropVo[]): boolean {
    return pieces.some((piece) => this.checkEquipCanLoadJewel(piece));
  }

  /** Always false: there is no window for fusing, to which a red dot could lead. */
  checkEquipListCanFuse(_pieces: readonly PropVo[]): boolean {
    return false;
  }

  /** Whether a worn piece has a red dot, in any slot. */
  canTrain(piece: PropVo): boolean {
    return PropManager.getInstance().checkIsHighGradeEquip(piece.subtype)
      ? HighGradeEquipManager.getInstance().getHighGradeEquipBubbleState(piece)
      : this.checkEquipCanStrengthen(piece) || this.checkEquipCanLoadJewel(piece);
  }

  getFuseConfigVo(tid: number, level: number): EquipFuseConfigVo | null {
    return this.fuses.get(tid * FUSE_LEVELS + level);
  }

  /** What has been paid for a piece's fuse levels. The player gets it back when he sells the piece. */
  getFuseRefund(tid: number, fuseLv: number): Cost[] {
    const rows = Array.from({ length: fuseLv }, (_, at) => this.getFuseConfigVo(tid, at + 1));
    return rows.flatMap((row) => (row ? { tid: row.costTid, count: row.cost } : []));
  }
}

/**
 * The first item of a price that the player lacks. A currency below zero isn't known yet, so the server has to check
 * it.
 */
export const firstShort = (price: readonly Cost[]): Cost | null =>
  shortFor(price.filter(({ tid }) => MoneyUtil.changeIdToType(tid) <= 0 || MoneyUtil.getMoneyCountByTid(tid) >= 0));
