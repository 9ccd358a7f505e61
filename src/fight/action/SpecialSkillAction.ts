/*
 * Plays skills whose staging is a `perform` function in `PRESENTATIONS`, found through the skill
 * type of the config: the caster walks to the place the entry names, the banner is shown unless
 * the entry is plain, and `perform` then gets this action to do the rest.
 */
import { effectFiles, WIND_UP_EFFECT } from './effects';
import { actionConfigOf, bannerFiles, FightSkillAction } from './FightSkillAction';
import { PRESENTATIONS, type Presentation } from './presentations';

export const presentationOf = (skillId: number): Presentation | undefined =>
  PRESENTATIONS[`SkillAction_${actionConfigOf(skillId)?.skillType}`];

/** Plays a skill as its entry in `PRESENTATIONS` describes it. */
export class SpecialSkillAction extends FightSkillAction {
  static override getSkillResList(skillId: number): string[] {
    const { windsUp, isPlain } = presentationOf(skillId) ?? {};
    return [
      ...effectFiles(actionConfigOf(skillId)?.effectId ?? 0),
      ...(windsUp ? effectFiles(WIND_UP_EFFECT) : []),
      ...(isPlain ? [] : bannerFiles(skillId)),
    ];
  }

  protected override execute(): void {
    const { gVo: vo, help } = this;
    const presentation = vo && presentationOf(vo.skillId);
    if (!presentation) {
      this.giveUp();
      return;
    }
    const { approach, isPlain, followsHelp, perform } = presentation;
    // This overwrites the ids in the record itself, so `struck` yields the helper for each of
    // them. `gTarget` was set earlier and keeps its aim.
    if (help && followsHelp) vo.targetIdArray.fill(help.helperId);
    this.moveToAttackPos(approach, () => (isPlain ? perform(this) : this.showSkillName(() => perform(this))));
  }
}
