import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import { FightType } from '../../data/enums';
import type { FightVo } from '../../data/FightVo';
import { registerFightMode } from '../../data/fightModes';
import { FightLayerManager } from '../../field/FightLayerManager';
import { CityFightController } from './CityFightController';

const cityOf = ({ sceneId }: FightVo) => MapManager.getInstance().getCityData(sceneId);
const guardOf = (fight: FightVo) => HeroManager.getInstance().getHeroConfigData(cityOf(fight)?.heroId ?? 0);

registerController(CityFightController);
registerFightMode(FightType.FIGHT_CITY, {
  prepare(fight) {
    const guard = guardOf(fight);
    if (!guard) return;
    fight.defName = guard.name;
    fight.defHeadIcon = guard.headpic;
  },
  // A guard's picture may have the number of another hero, for whose id it would be taken.
  defender: (fight) => (guardOf(fight) ? { headUrl: UrlManager.getHeroHeadIconUrl(fight.defHeadIcon) } : {}),
  tellStory(fight, moment, callback) {
    const city = cityOf(fight);
    const end = fight.isWin ? city?.endWinTalk : city?.endFailTalk;
    const dialogData = moment === 'begin' ? city?.beginTalk : end;
    const event = EventName.SHOW_CITY_BATTLE_DIALOG_VIEW;
    // A story that nobody tells would never end.
    if (!dialogData?.length || !GameDispatcher.getInstance().hasEventListener(event)) return false;
    GameDispatcher.send(event, { dialogData, parent: FightLayerManager.storyLayer, callback });
    return true;
  },
  showWin: (fight) => CityFightController.getInstance().showFightCityResult(fight),
  returnTo: () => CityFightController.getInstance().showCampaign(),
});
