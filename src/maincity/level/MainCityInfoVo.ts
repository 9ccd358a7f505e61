import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { announceChanges } from '#core/state/announceChanges';
import { EventDispatcher } from '#engine/events/EventDispatcher';

/** How far the player's city has come. Its level is the player's own; the main building has another. */
export class MainCityInfoVo extends EventDispatcher {
  static readonly MAINCITY_EXP_CHANGE = 'MAINCITY_EXP_CHANGE';

  /** 0 before the player's data has arrived; a change is announced on the global bus. */
  mainCityLevel = 0;
  /** Gathered towards the next level. */
  currentExp = 0;
  totalExp = 0;
}

announceChanges(MainCityInfoVo, {
  currentExp: MainCityInfoVo.MAINCITY_EXP_CHANGE,
  mainCityLevel(info) {
    GameDispatcher.send(EventName.MAIN_CITY_UPGRADE_LEVEL, info.mainCityLevel);
  },
});
