import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { iconUrlOf } from '#items/prop/propOf';
import { shortFor } from '#ui/cost/price';
import type { Label } from '#ui/text/Label';
import { ContestParam, ZhengbaBuildingBtnType } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';

const TEXT_FREE_TIMES = 1020058;

interface Price {
  /** The ids of the system parameters that hold the item and its amount. */
  readonly item: number;
  readonly amount: number;
  readonly freeTimes?: () => number;
}

/** The prices by the id of the button. */
export const BATTLE_PRICES: Readonly<Record<number, Price>> = {
  [ZhengbaBuildingBtnType.CITY_BATTLE_CALL]: {
    item: ContestParam.CALL_ITEM,
    amount: ContestParam.CALL_PRICE,
    freeTimes: () => ZhengbaManager.getInstance().getCallTimes(),
  },
  [ZhengbaBuildingBtnType.CITY_BATTLE_SINGLE_PICK]: {
    item: ContestParam.PK_ITEM,
    amount: ContestParam.PK_PRICE,
    freeTimes: () => ZhengbaManager.getInstance().getPKTimes(),
  },
  [ZhengbaBuildingBtnType.CITY_BATTLE_INSPIRE]: { item: ContestParam.INSPIRE_ITEM, amount: ContestParam.INSPIRE_PRICE },
};

/**
 * Shows how often the operation is still free, or else its price, in an icon and a label. Returns whether it is free.
 */
export function showBattlePrice(operation: number, icon: Image, label: Label): boolean {
  const price = BATTLE_PRICES[operation];
  if (!price) return false;
  const free = price.freeTimes?.() ?? 0;
  const cost = { tid: param(price.item), count: param(price.amount) };
  icon.visible = free <= 0;
  icon.loadByURL(iconUrlOf(cost.tid));
  label.text = free > 0 ? LanguageUtil.getLanguage(TEXT_FREE_TIMES, free) : `${cost.count}`;
  label.textColor = free <= 0 && shortFor([cost]) ? ColorUtil.RED_NUM : ColorUtil.GREEN_NUM;
  return free > 0;
}
