import { registerController } from '#core/app/controllers';
import { bagQuestions } from '#items/bag/bagQuestions';
import { tellShortage } from '#items/shortage/tellShortage';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { heroQuestions } from '#ui/item/heroQuestions';
import { Message } from '#ui/message/Message';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { HeroController } from './HeroController';
import { HeroManager } from './HeroManager';
import { HeroNewsController } from './HeroNewsController';
import { HeroUpgrades } from './HeroUpgrades';

const heroes = () => HeroManager.getInstance();

registerController(HeroController);
registerController(HeroNewsController);
HeroUpgrades.tellLack = ({ text, item, way }) => {
  if (item) tellShortage(item, { text, way });
  else Message.show(text);
};

heroQuestions.looksOf = (heroId) => heroes().getHeroConfigData(heroId);
heroQuestions.starsOf = (quality, star) => heroes().getStarConfig(quality, star);
bagQuestions.campOf = (heroId) => heroes().getHeroConfigData(heroId)?.belongCamp ?? null;
// Before the list of heroes has come, every hero counts as owned, so that no card seems to bring a new one.
bagQuestions.ownsHero = (heroId) => !heroes().isInitHeroList || heroes().checkHasHeroId(heroId);
tipQuestions.heroOf = (heroId) => heroes().getHeroConfigData(heroId);
tipQuestions.equipStateOf = (heroId, tid) => heroes().getHeroEquipActiveState(heroId, tid);
// This goes through all heroes. That is fast enough, since the HUD asks at most once per frame.
hudQuestions.dots.hero.push(() => heroes().heroWholeConfigList.some(({ id }) => heroes().checkHeroIsShowTipsIcon(id)));
