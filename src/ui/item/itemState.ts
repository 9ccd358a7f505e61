import { PropType } from '#core/const/PropType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { BagManager } from '#items/bag/BagManager';
import { PropConst } from '#items/prop/PropConst';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import { DebrisSubType } from '#items/prop/subtypes';
import { itemQuestions } from './itemQuestions';

/** Whether the player gathers this item, because he can make something when he has enough of it. */
export function isGathered({ id, type, subtype }: PropVo): boolean {
  if (!id) return false;
  if (type === PropType.SOUL) return subtype === DebrisSubType.CAN_COMPOUND;
  return type === PropType.DEBRIS && subtype !== DebrisSubType.NO_COMPOUND;
}

/** How many the player has of an item that he gathers, and how many he needs to make something. */
export function gathered({ tid }: PropVo): { readonly have: number; readonly need: number } {
  return {
    have: BagManager.getInstance().getPropCountByTid(tid),
    need: PropManager.getInstance().getChipComposeNeedCount(tid),
  };
}

/** Whether the player has enough of an item in his bag to make something or to get a hero. */
export function isReady(prop: PropVo): boolean {
  if (!prop.id) return false;
  if (prop.type === PropType.HERO_CARD) return BagManager.getInstance().checkSoulCanActivityByPropVo(prop);
  if (prop.type !== PropType.SOUL && !PropConst.isCanComposeSoulStone(prop)) return false;
  const { have, need } = gathered(prop);
  return need > 0 && have >= need;
}

/** How many the player has of an item that he could pay with. A treasure that is worn counts too. */
export function ownedOf(prop: PropVo): number {
  const worn = PropConst.isTreasure(prop) && itemQuestions.wearsTreasure(prop.tid);
  return MoneyUtil.getItemCountbytid(prop.tid) + (worn ? 1 : 0);
}
