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
// Until the list has come, no card is taken for that of a hero who is missing.
bagQuestions.ownsHero = (heroId) => !heroes().isInitHeroList || heroes().checkHasHeroId(heroId);
tipQuestions.heroOf = (heroId) => heroes().getHeroConfigData(heroId);
tipQuestions.equipStateOf = (heroId, tid) => heroes().getHeroEquipActiveState(heroId, tid);
// The HUD asks once a frame at most.
hudQuestions.dots.hero.push(() => heroes().heroWholeConfigList.some(({ id }) => heroes().checkHeroIsShowTipsIcon(id)));
