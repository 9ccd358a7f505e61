import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { single } from '#engine/base/single';
import type { MapPoint } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { M_LOOK_OVER_MAP_DATA } from '../tile/messages';
import { WarfareMapManager } from './WarfareMapManager';

class Search {
  request: Attempt<unknown> | null = null;
}

/**
 * Calls `act` with the record of a tile. The client has records only of tiles near the camera, so the server may have to
 * be asked first. If it is slow, the player is told to wait. If he asks for another tile meanwhile, only the last one
 * counts.
 */
export function withTile({ x, y }: MapPoint, act: (tile: MapVo) => void): void {
  const known = () => WarfareMapManager.getInstance().getMapVo(x, y);
  const search = single(Search);
  search.request?.giveUp();
  const tile = known();
  if (tile) {
    act(tile);
    return;
  }
  search.request = attempt(EventName.REQUEST_LOOK_OVER_MAP_DATA, { x, y })
    .until(M_LOOK_OVER_MAP_DATA, ({ tile: { posX, posY } }) => posX.value === x && posY.value === y)
    .done(() => {
      const asked = known();
      if (asked) act(asked);
    });
}
