import { registerController } from '#core/app/controllers';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { FightType } from '../../data/enums';
import type { FightVo } from '../../data/FightVo';
import { registerFightMode } from '../../data/fightModes';
import { CityFightController } from './CityFightController';
import { cityFightQuestions } from './cityFightQuestions';

const cityOf = ({ sceneId }: FightVo) => (sceneId ? cityFightQuestions.getCityData(sceneId) : null);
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
  background: (fight) => cityOf(fight)?.mapResId ?? 0,
  tellStory({ sceneId, isWin }, moment, goOn) {
    const end = isWin ? 'win' : 'defeat';
    return cityFightQuestions.tellStory(sceneId, moment === 'begin' ? moment : end, goOn);
  },
  showWin: (fight) => CityFightController.getInstance().showFightCityResult(fight),
  returnTo: () => cityFightQuestions.showCampaign(),
});
