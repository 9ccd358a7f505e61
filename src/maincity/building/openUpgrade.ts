import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { isResBuild } from '../city/buildingIds';
import { MainCityManager } from '../city/MainCityManager';
import type { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';

/** Opens the window that upgrades a building. While an upgrade is running, opens the one that speeds it up. */
export function openUpgrade(row: MainCityMapConfigVo): void {
  const queueId = MainCityManager.getInstance().getBuildLvById(row.id)?.queueID;
  if (queueId) GameDispatcher.send(EventName.OPEN_SPEED_UP_PANEL_NEW, queueId);
  else if (isResBuild(row.id)) GameDispatcher.send(EventName.OPEN_PRODUCE_UPLEVEL_PANEL, { id: row.id });
  else GameDispatcher.send(EventName.OPEN_BUILDVIEW, row);
}
