import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { HeroArmyRelationTips } from './HeroArmyRelationTips';
import { HeroCombination } from './HeroCombination';

/** Opens the window of group skills and the tips of the arm types. */
export class HeroSkillController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_FETTER_VIEW, ({ data }) => HeroCombination.getInstance().setHeroId(data));
    this.addEventListener(EventName.OPEN_HERO_ARMY_RELATION_TIPS, () => HeroArmyRelationTips.getInstance().show());
  }
}
