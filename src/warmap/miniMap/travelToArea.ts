import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { WarfareMapManager } from '../store/WarfareMapManager';

/** Leads from the overview of the world to the city in the middle of an area. */
export function travelToArea(areaId: number): void {
  const store = WarfareMapManager.getInstance();
  const town = store.getTownConfigById(store.getMapAreaConfById(areaId)?.center_city ?? 0);
  store.mapAreaId = areaId;
  if (!town) return;
  GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: { x: town.x, y: town.y } });
  GameDispatcher.send(EventName.OPEN_WORLD_MAP, false);
}
