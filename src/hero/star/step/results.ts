/*
 * Supplies the result panels for the different kinds of star step. The base class does the layout
 * and the animation; the classes here mostly choose the title picture. The awakening panel also
 * puts a talent icon where the skill picture would be.
 */
import { single } from '#engine/base/single';
import type { HeroSkillConfigVo } from '../../config/configs';
import { HeroManager } from '../../own/HeroManager';
import { chosenAt, type StarStep, skillOfTalent } from '../starRules';
import { HeroTalentIcon } from '../talent/HeroTalentIcon';
import { StarResultPanel } from './StarResultPanel';

export class HeroBreakThroughSuccessPanel extends StarResultPanel {
  static getInstance(): HeroBreakThroughSuccessPanel {
    return single(HeroBreakThroughSuccessPanel);
  }

  protected titleOf(): string {
    return 'upgrade_json.hero_break_success_png';
  }
}

export class HeroUpgradeStageSuccessPanel2 extends StarResultPanel {
  static getInstance(): HeroUpgradeStageSuccessPanel2 {
    return single(HeroUpgradeStageSuccessPanel2);
  }

  protected titleOf(): string {
    return 'upgrade_json.hero_stage_success_png';
  }
}

/** The result of an awakening or a fly-up, with the chosen talent. */
export class HeroAwakenSuccessPanel extends StarResultPanel {
  private gTalentIcon: HeroTalentIcon;

  static getInstance(): HeroAwakenSuccessPanel {
    return single(HeroAwakenSuccessPanel);
  }

  protected override configUI(): void {
    super.configUI();
    this.gTalentIcon = this.gGroupSkill.addChild(HeroTalentIcon.getIcon());
    // The icon takes the place of the skill picture, which this panel leaves without a source.
    this.gTalentIcon.position.set(this.gImgSkill.x, this.gImgSkill.y);
  }

  protected titleOf({ from }: StarStep): string {
    return from.isFlyUp ? 'upgrade_json.hero_upgrade_bg_png' : 'upgrade_json.hero_awaken_success_png';
  }

  protected override showIconOfUnlocked({ hero }: StarStep): HeroSkillConfigVo | null {
    // The talent is looked up at the star the hero has now, not at `from`, so the hero must
    // already carry the new star and the chosen talent when the panel is shown.
    this.gTalentIcon.data = HeroManager.getInstance().getHeroTalentConfigVo(hero.star, chosenAt(hero, hero.star));
    // The talent's skill supplies the name and the description; null makes the base class hide the
    // whole skill group.
    return skillOfTalent(this.gTalentIcon.data);
  }
}
