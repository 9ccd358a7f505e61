import type { HeroTalentConfigVo } from '../../config/configs';
import { HeroManager } from '../../own/HeroManager';
import { chosenAt } from '../starRules';
import { HeroTalentIcon } from './HeroTalentIcon';

/** The small icon of a talent beside the hero's figure. It has a lock until the hero has the talent. */
export class HeroTalentLittleIcon extends HeroTalentIcon {
  protected override configUI(): void {
    super.configUI();
    this.scale.set(0.72);
  }

  setData(talent: HeroTalentConfigVo | null, heroId: number): void {
    const isAhead = !talent || !chosenAt(HeroManager.getInstance().getOneHeroInfoMsg(heroId), talent.star);
    this.data = talent;
    this.visible = talent !== null;
    this.locked = isAhead;
    this.grey = isAhead;
  }
}
