import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { StringUtil } from '#core/text/StringUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import type { MapAttackVo } from '../tile/MapAttackVo';

/**
 * An army reaches its target this many seconds before its arrival by the server's time. The fight is shown in between.
 */
export const ARRIVES_EARLY = 2;

export const marchKeyOf = ({ posKey, queueId }: MapAttackVo): string => `${posKey}_${queueId}`;

export const isOnTheRoad = (army: MapEmbattleVo): boolean =>
  army.isMarching || army.isCoDefenseGo || army.isCoDefensingBack;

export const posLinkOf = (x: number, y: number): string =>
  HtmlUtil.u(HtmlUtil.color(StringUtil.getPosStr(x, y), ColorUtil.GREEN_STR));

export function offerSpeedUp({ queueId }: MapEmbattleVo): void {
  GameDispatcher.send(EventName.OPEN_SPEED_UP_PANEL, { queueId, speedUpType: QueueType.MARCH });
}
