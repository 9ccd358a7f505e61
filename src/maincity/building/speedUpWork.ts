import { EventName } from '#core/bus/EventName';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId } from '#core/const/MainCityMapId';
import { leadTo } from '#ui/message/leadTo';
import { cityQuestions } from '../city/cityQuestions';

/** Opens the window that shortens a job in a building: barracks and the forge have their own. */
export function speedUpWork(buildId: number, queueId: number): void {
  if (CAMP_BUILDING_ID_ARRAY.includes(buildId)) {
    leadTo(EventName.OPEN_CAMPADDSPEED_VIEW_NEW, { queueVo: cityQuestions.campQueueOf(buildId, queueId), buildId });
  } else if (buildId === MainCityMapId.FORGE) leadTo(EventName.OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL);
  else leadTo(EventName.OPEN_SPEED_UP_PANEL_NEW, queueId);
}
