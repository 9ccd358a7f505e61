/*
 * Shows an achievement as a row with its target, progress and awards, and lets the player claim
 * it. The row holds the manager's own record, so a state written there appears as soon as
 * `updateState` runs again. `setData` must come first, because the other methods read that record.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { HeroFormationManager } from './HeroFormationManager';
import { C_HERO_ACHIEVEMENT_AWARD, M_HERO_ACHIEVEMENT } from './messages';
import { AchieveState, COUNTS_ACTIVATIONS, type HeroFormationAchieveVo } from './records';

const TEXT_ACTIVATE = 1000341;
const TEXT_REACH_LEVELS = 1000342;

export class HeroFormationAchieveItem extends BaseContainer {
  gTxtTarget: Label;
  gTxtProgress: Label;
  gAwards: PropRow;
  gImgClaimed: Image;
  gBtnTake: SimpleButton;
  achievement: HeroFormationAchieveVo;

  constructor() {
    super('skins.heroFormationAchieveItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnTake, this.claim);
  }

  /**
   * The awards are drawn here and not in `updateState`, because they stay the same while the state
   * and the progress change.
   */
  setData(achievement: HeroFormationAchieveVo): void {
    this.achievement = achievement;
    this.gAwards.swap(achievement.awardList.map(({ id, num }) => ({ tid: id, count: num })));
    this.updateState();
  }

  updateState(): void {
    const { type, totalNum, state } = this.achievement;
    const { achieveActivaNum, achieveLevelNum } = HeroFormationManager.getInstance();
    // Text and count are chosen together, so they can't come from different kinds. A type other
    // than `COUNTS_ACTIVATIONS` is measured by the level count.
    const [textId, progress] =
      type === COUNTS_ACTIVATIONS ? [TEXT_ACTIVATE, achieveActivaNum] : [TEXT_REACH_LEVELS, achieveLevelNum];
    const colour = progress >= totalNum ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    this.gTxtTarget.text = LanguageUtil.getLanguage(textId, totalNum);
    // The count is capped at the target: 7 of 5 reads 5/5 in green, while 3 of 5 reads 3/5 in red.
    this.gTxtProgress.htmlText = HtmlUtil.color(`${Math.min(progress, totalNum)}/${totalNum}`, colour);
    this.gImgClaimed.visible = state === AchieveState.CLAIMED;
    this.gBtnTake.visible = state !== AchieveState.CLAIMED;
    // The button follows the state from the server, not the count above, so a full count alone
    // doesn't enable it.
    this.gBtnTake.enabled = state === AchieveState.CLAIMABLE;
  }

  private claim(): void {
    // Kept for the callbacks below, since the row may be given another achievement before the
    // answer comes.
    const { achievement } = this;
    if (achievement.state !== AchieveState.CLAIMABLE) return;
    attempt(C_HERO_ACHIEVEMENT_AWARD, { id: achievement.id })
      .until(M_HERO_ACHIEVEMENT, () => achievement.state === AchieveState.CLAIMED)
      .done(() => {
        // The awards fly to the bag from this row's cells, so this is skipped if the row now shows
        // another achievement.
        if (this.achievement === achievement) MoveMotionUtil.moveToBag(this.gAwards.cells);
      });
  }
}
