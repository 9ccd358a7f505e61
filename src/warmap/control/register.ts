/*
 * Registers the map's controller and the jumps that lead to the map, to a place on it or to a
 * search.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { WarfareMapController } from './WarfareMapController';

registerController(WarfareMapController);

registerJump(HandlerType.OPEN_BIGMAP, () => GameDispatcher.send(EventName.ENTER_WARFARE_MAP));

registerJump(HandlerType.OPEN_WORLDWAR, ([x, y, showMenu]) => {
  const pos = { x: Number(x), y: Number(y) };
  // A missing or malformed coordinate becomes NaN. Then the map opens without a place.
  const isPlace = Number.isInteger(pos.x) && Number.isInteger(pos.y);
  const jump = { pos, showMenu: showMenu === 'true', updatePos: true };
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, isPlace ? jump : undefined);
});

// Without a level, the search window opens, in which the player chooses one.
registerJump(HandlerType.WARFARE_MAP_SEARCH_RES, (params) => {
  const [type, level] = params.map(Number);
  // `['2', '5']` asks the server for type 2 at level 5. With `['2']` the level is undefined, the
  // comparison fails, and the window opens with type 2.
  if (type > 0 && level > 0) WarfareMapController.getInstance().searchPointRes(type, [level], true, true);
  else GameDispatcher.send(EventName.MOVE_AND_OPEN_SEARCH_POINT_RES_PANEL, type || undefined);
});
