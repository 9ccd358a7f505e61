/*
 * Draws the stages of a contest as a row of icons and reports a tapped one through `onSelect`. The
 * owner calls `show` with the stages and the selected id; icons are reused from call to call. A
 * tap doesn't move the selection by itself, so the owner has to call `show` again. `scrollTo`
 * reads the stages that `show` stored and must come after it.
 */
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';

/**
 * The distance from one icon's left edge to the next. Placing and scrolling both use it and have
 * to agree.
 */
const PITCH = 186;
const GREYED = 0x8a8a8a;
const TEXT_RUNNING = 7609201;
const TEXT_FINISHED = 7609202;

export interface StageLook {
  readonly stageId: number;
  readonly stageName: string;
  readonly name: string;
  readonly stageIcon: string;
  /**
   * Both times are compared with `clientTime`, so they need its unit.
   */
  readonly startTime: number;
  readonly endTime: number;
  /** An award waits in it. */
  readonly flag: boolean;
}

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

  show(stage: StageLook, isSelected: boolean, isLast: boolean): void {
    const now = GameManager.getInstance().clientTime;
    // The start is included and the end is not: from 100 to 200, a stage runs at 100 and is over
    // at 200.
    const [hasBegun, isOver] = [now >= stage.startTime, now >= stage.endTime];
    this.gBtnIcon.setBtnAssetByUrl(UrlManager.getStrongestKingStageIcon(stage.stageIcon));
    // Stages ahead and stages over are both grey; only the state text tells them apart, as it
    // stays empty before the start.
    this.gBtnIcon.tint = hasBegun && !isOver ? 0xffffff : GREYED;
    this.gBtnIcon.marked = stage.flag;
    this.gTxtStageName.text = stage.stageName;
    this.gTxtName.text = stage.name;
    this.gTxtState.text = hasBegun ? LanguageUtil.getLanguage(isOver ? TEXT_FINISHED : TEXT_RUNNING) : '';
    this.gImgSelect.visible = isSelected;
    this.gImgLink.visible = !isLast;
  }
}

/** The stages of a contest side by side, of which the player picks one. Give it its width. */
export class StageStrip extends BaseContainer {
  gGroupIcon: Group;
  onSelect?: (stageId: number) => void;
  private gIcons: StageIcon[];
  private gStages: readonly StageLook[];

  constructor() {
    super('skins.StageStrip');
  }

  show(stages: readonly StageLook[], selected: number): void {
    this.gStages = stages;
    this.gIcons ??= [];
    // `splice` cuts off and returns the icons beyond the new count: with five icons and three
    // stages, the last two go.
    for (const surplus of this.gIcons.splice(stages.length)) surplus.removeFromParent();
    for (const [i, stage] of stages.entries()) {
      this.gIcons[i] ??= this.makeIcon(i);
      this.gIcons[i].show(stage, stage.stageId === selected, i === stages.length - 1);
    }
  }

  /** Brings that stage as near to the middle as the strip's ends allow. */
  scrollTo(stageId: number): void {
    const position = this.gStages.findIndex((stage) => stage.stageId === stageId);
    // With six stages and a width of 600 the limit is 1116 - 600 = 516: position 3 scrolls to 372,
    // position 5 to 516 instead of 744. Position 0, an unknown id (-1) and a strip wider than its
    // stages all end at 0.
    this.gGroupIcon.scrollH = Math.max(0, Math.min(PITCH * (position - 1), PITCH * this.gStages.length - this.width));
  }

  private makeIcon(i: number): StageIcon {
    const icon = this.gGroupIcon.addChild(new StageIcon());
    icon.x = PITCH * i;
    // The stage is looked up at the tap, so a reused icon reports the stage it shows now.
    this.onTap(icon, () => this.onSelect?.(this.gStages[i].stageId));
    return icon;
  }
}
