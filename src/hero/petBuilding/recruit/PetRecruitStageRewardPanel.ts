import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { PropRow } from '#ui/item/PropRow';
import { showRewardState } from '#ui/item/showRewardState';
import { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_PET_RECRUIT_GET_STAGE_REWARD } from '../messages';
import { PetRecruitManager } from './PetRecruitManager';

const TITLE = 318;
const TEXT_TODAY = 14388;
const BAR = { length: 455, first: 55, pitch: 100 };

/** The stages stand evenly along the bar, however far apart their conditions are. */
export function stageBarValue(conditions: readonly number[], today: number): number {
  const next = conditions.findIndex((condition) => today < condition);
  if (next < 0) return BAR.length;
  if (next === 0) return (BAR.first * today) / conditions[0];
  const from = conditions[next - 1];
  return BAR.first + BAR.pitch * (next - 1 + (today - from) / (conditions[next] - from));
}

/** The rewards for the number of today's recruits. */
export class PetRecruitStageRewardPanel extends PopPanel {
  gRewards: PropRow;
  gGroupCounts: Group;
  gBar: ProgressBar;
  gTxtToday: Label;

  constructor() {
    super('skins.petRecruitStageRewardPanel', Frame.DIALOG);
    this.setSize(588, 430);
    this.setSubImgTitle(TITLE);
    this.gBar.maximum = BAR.length;
  }

  override active(): void {
    super.active();
    for (const news of [EventName.PET_RECRUIT_GET_STAGE_REWARD_UPDATE, EventName.PET_RECRUIT_INFO_UPDATE])
      this.listen(GameDispatcher.getInstance(), news, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { stageVoList, todayTimes } = PetRecruitManager.getInstance();
    const stages = stageVoList.slice(0, this.gGroupCounts.children.length);
    this.gRewards.show(
      stages.map(({ rewardList }) => rewardList[0] ?? { tid: 0, count: 0 }),
      (cell, at) => showRewardState(cell, stages[at].status, () => this.claim(stages[at].id)),
    );
    for (const [at, label] of this.gGroupCounts.children.entries())
      if (label instanceof Label) label.text = `${stages[at]?.condition ?? ''}`;
    this.gBar.value = stageBarValue(
      stages.map(({ condition }) => condition),
      todayTimes,
    );
    this.gTxtToday.htmlText = LanguageUtil.getLanguage(TEXT_TODAY, todayTimes);
  }

  private claim(id: number): void {
    attempt(() => this.appDispatcher(EventName.SEND_PET_RECRUIT_GET_STAGE_REWARD, id)).until(
      M_PET_RECRUIT_GET_STAGE_REWARD,
    );
  }
}
