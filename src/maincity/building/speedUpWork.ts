import { CampManager } from '#city/camp/CampManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId } from '#core/const/MainCityMapId';

/** Opens the window that speeds up a job in a building. Barracks and the forge have windows of their own. */
export function speedUpWork(buildId: number, queueId: number): void {
  if (CAMP_BUILDING_ID_ARRAY.includes(buildId)) {
    const queueVo = CampManager.getInstance().getCampQueueVoByBuildAndId(buildId, queueId);
    GameDispatcher.send(EventName.OPEN_CAMPADDSPEED_VIEW_NEW, { queueVo, buildId });
  } else if (buildId === MainCityMapId.FORGE) GameDispatcher.send(EventName.OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL);
  else GameDispatcher.send(EventName.OPEN_SPEED_UP_PANEL_NEW, queueId);
}
