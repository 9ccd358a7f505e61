/*
 * Connects the campaign's city battles with the general fight code. It registers their controller,
 * and for `FIGHT_CITY` the functions that tell the story, open the victory view and lead back to
 * the map. The fight's `sceneId` serves as the id of the city.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapManager } from '#pve/campaign/data/MapManager';
import { FightType } from '../../data/enums';
import type { FightVo } from '../../data/FightVo';
import { registerFightMode } from '../../data/fightModes';
import { FightLayerManager } from '../../field/FightLayerManager';
import { CityFightController } from './CityFightController';

const cityOf = ({ sceneId }: FightVo) => MapManager.getInstance().getCityData(sceneId);

registerController(CityFightController);
registerFightMode(FightType.FIGHT_CITY, {
  // The answer says who continues the fight: after true the listener has to run `callback`, after
  // false it isn't passed to anyone. Any moment other than 'begin' is decided by `fight.isWin`,
  // not by the name of the moment.
  tellStory(fight, moment, callback) {
    const city = cityOf(fight);
    const end = fight.isWin ? city?.endWinTalk : city?.endFailTalk;
    const dialogData = moment === 'begin' ? city?.beginTalk : end;
    const event = EventName.SHOW_CITY_BATTLE_DIALOG_VIEW;
    // Without a listener nobody would show the dialogue, and the fight would wait for ever.
    if (!dialogData?.length || !GameDispatcher.getInstance().hasEventListener(event)) return false;
    GameDispatcher.send(event, { dialogData, parent: FightLayerManager.storyLayer, callback });
    return true;
  },
  showWin: (fight) => CityFightController.getInstance().showFightCityResult(fight),
  returnTo: () => CityFightController.getInstance().showCampaign(),
});
