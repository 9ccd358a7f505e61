/*
 * Draws a contest's stages as a row of icons and reports which one the player taps. The owner
 * calls `show` with the stages and the selection, and the strip creates, reuses or removes icons
 * to match. A tap only calls `onSelect`; the strip's own selection changes when the owner calls
 * `show` again. `scrollTo` relies on the stages of the last `show`, so it has to come after it.
 */
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { type ContestStage, isPastStart, type StageWords } from './StagedContestManager';

const PITCH = 186;
const GREYED = 0x8a8a8a;
const TEXT_RUNNING = 7609201;
const TEXT_FINISHED = 7609202;
const TEXT_NOT_BEGUN = 13006;

/** One stage of a contest. */
export class StageIcon extends BaseContainer {
  gImgLink: Image;
  gImgSelect: Image;
  gBtnIcon: SimpleButton;
  gTxtStageName: Label;
  gTxtName: Label;
  gTxtState: Label;

  constructor() {
    super('skins.strongestKingStageIcon');
  }

  show(stage: ContestStage, words: StageWords | null, isSelected: boolean, isLast: boolean): void {
    const hasBegun = isPastStart(stage);
    // The end itself counts as over: with an `endTime` of 500, the stage is finished from 500 on.
    const isOver = GameManager.getInstance().clientTime >= stage.endTime;
    if (words) this.gBtnIcon.setBtnAssetByUrl(UrlManager.getStrongestKingStageIcon(words.stageIcon));
    // Only a running stage keeps its full colours; stages to come and finished ones are both grey.
    this.gBtnIcon.tint = hasBegun && !isOver ? 0xffffff : GREYED;
    this.gBtnIcon.marked = hasBegun && stage.flag;
    this.gTxtStageName.text = words?.stageName ?? '';
    this.gTxtName.text = words?.name ?? '';
    this.gTxtState.text = hasBegun ? LanguageUtil.getLanguage(isOver ? TEXT_FINISHED : TEXT_RUNNING) : '';
    this.gImgSelect.visible = isSelected;
    this.gImgLink.visible = !isLast;
  }
}

/** The stages of a contest side by side. The player can choose any that has begun. The parent has to set the width. */
export class StageStrip extends BaseContainer {
  gGroupIcon: Group;
  onSelect?: (stageId: number) => void;
  private gIcons: StageIcon[];
  private gStages: readonly ContestStage[];
  private gSelected: number;

  constructor() {
    super('skins.StageStrip');
  }

  show(
    stages: readonly ContestStage[],
    selected: number,
    wordsOf: (stageId: number) => StageWords | null,
    Icon: new () => StageIcon,
  ): void {
    this.gStages = stages;
    this.gSelected = selected;
    this.gIcons ??= [];
    // With five icons and three stages, this takes the icons at 3 and 4 out of the array and off
    // the display.
    for (const surplus of this.gIcons.splice(stages.length)) surplus.removeFromParent();
    for (const [i, stage] of stages.entries()) {
      // Existing icons are reused, so `Icon` matters only for positions that have none yet.
      this.gIcons[i] ??= this.addIcon(new Icon(), i);
      this.gIcons[i].show(stage, wordsOf(stage.stageId), stage.stageId === selected, i === stages.length - 1);
    }
  }

  /** Scrolls the stage as near to the middle as possible. */
  scrollTo(stageId: number): void {
    const position = this.gStages.findIndex((stage) => stage.stageId === stageId);
    // Leaves one icon to the left of the chosen one, within the ends of the strip. With six stages
    // and a width of 558, position 3 scrolls to 372, while position 5 would give 744 and is held
    // at 558. Position 0, or an unknown stage, gives 0.
    this.gGroupIcon.scrollH = Math.max(0, Math.min(PITCH * (position - 1), PITCH * this.gStages.length - this.width));
  }

  private addIcon(icon: StageIcon, i: number): StageIcon {
    this.gGroupIcon.addChild(icon).x = PITCH * i;
    // The stage is looked up at the tap, so a reused icon picks the stage it shows now.
    this.onTap(icon, () => this.pick(this.gStages[i]));
    return icon;
  }

  private pick(stage: ContestStage): void {
    if (stage.stageId === this.gSelected) return;
    if (isPastStart(stage)) this.onSelect?.(stage.stageId);
    else Message.say(TEXT_NOT_BEGUN);
  }
}
