/*
 * Connects the city map to the rest of the client when the module is loaded: it registers the
 * controller, adds a check to the tutorial's open menus and binds jump types to bus events. The
 * two jumps to buildings send the same event and differ in the ids they pass.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { type JumpParams, registerJump } from '#guide/functionOpen/jumps';
import { openMenus } from '#guide/tutorial/popUps';
import { MainCityMapSelectItem } from '../building/MainCityMapSelectItem';
import { MainCityController } from './MainCityController';

const moveTo = (values: JumpParams) => GameDispatcher.send(EventName.MOVE_TO_BUILD_BY_TASK, values);

registerController(MainCityController);
openMenus.push(() => MainCityMapSelectItem.getInstance().stage !== null);

// Buildings pass [0, id], and tables may contain empty values. So only positive numbers are used.
registerJump(HandlerType.MOVE_TO_MAINCITY_ITEM, (params) => {
  const values = params.filter((value) => Number(value) > 0);
  // A list such as [0, 7] arrives here as [7]. If nothing positive is left, the jump goes to
  // MAINCITY.
  moveTo(values.length ? values : [MainCityMapId.MAINCITY]);
});
registerJump(HandlerType.MOVE_TO_SCIENCE_BUILDING, () => moveTo([MainCityMapId.SCIENCE]));
registerJump(HandlerType.OPEN_MAIN_CITY_BUFF_PANEL, () => GameDispatcher.send(EventName.OPEN_MAIN_CITY_BUFF_PANEL));
