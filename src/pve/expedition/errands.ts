// Steps that several of the expedition's windows share.

import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ExpeditionVo } from './ExpeditionVo';

const TEXT_NO_TOKENS = 994081;

export function showDispatchItem({ config }: ExpeditionVo): void {
  if (config) GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: config.dispatchPropId, count: 1 });
}

/** Whether the player has enough tokens. If not, he is told. */
export function canAffordDispatch(vo: ExpeditionVo): boolean {
  if (vo.isDispatchCostEnough) return true;
  Message.say(TEXT_NO_TOKENS);
  showDispatchItem(vo);
  return false;
}

export const dispatchCostText = (vo: ExpeditionVo): string =>
  HtmlUtil.color(
    `${vo.dispatchPropCountInBag}/${vo.config?.dispatchCost ?? 0}`,
    vo.isDispatchCostEnough ? ColorUtil.GREEN_STR : ColorUtil.RED_STR,
  );
