import { CampManager } from '#city/camp/CampManager';
import { EventName } from '#core/bus/EventName';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId } from '#core/const/MainCityMapId';
import { leadTo } from '#ui/message/leadTo';

/** Opens the window that shortens a job in a building: barracks and the forge have their own. */
export function speedUpWork(buildId: number, queueId: number): void {
  if (CAMP_BUILDING_ID_ARRAY.includes(buildId)) {
    const queueVo = CampManager.getInstance().getCampQueueVoByBuildAndId(buildId, queueId);
    leadTo(EventName.OPEN_CAMPADDSPEED_VIEW_NEW, { queueVo, buildId });
  } else if (buildId === MainCityMapId.FORGE) leadTo(EventName.OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL);
  else leadTo(EventName.OPEN_SPEED_UP_PANEL_NEW, queueId);
}
