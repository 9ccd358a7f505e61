/*
 * Lists the stages with their rewards and lets the player claim them. A claim just sends the
 * request: the answer goes to LimitedTimeSummonManager, which changes the stage's state and
 * dispatches the event on which the list is redrawn.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { SummonStagePanel } from '#hero/party/SummonStagePanel';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import { C_LIMITED_TIME_SUMMON_GET_STAGE_REWARD, M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN } from './messages';

const TEXT_MADE = 1000437;

export class LimitedTimeSummonRewardPanel extends SummonStagePanel {
  constructor() {
    super('limitedTimeSummonReward');
  }

  override active(): void {
    super.active();
    const { LIMITED_SUMMON_UPDATE_VIEW, LIMITED_SUMMON_UPDATE_REWARD_VIEW } = LimitedTimeSummonManager;
    for (const news of [LIMITED_SUMMON_UPDATE_VIEW, LIMITED_SUMMON_UPDATE_REWARD_VIEW])
      this.listenPerFrame(LimitedTimeSummonManager.getInstance(), news, this.updateView);
    // Draws the state that the manager already holds, without waiting for the next event.
    this.updateView();
  }

  protected claim(id: number): void {
    // The answer has to name the same stage, so an answer about another stage does not count as
    // the reply to this claim.
    attempt(C_LIMITED_TIME_SUMMON_GET_STAGE_REWARD, { id }).until(
      M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN,
      (answer) => answer.id.value === id,
    );
  }

  private updateView(): void {
    const { stageRewardInfoList, times } = LimitedTimeSummonManager.getInstance();
    this.showStages(stageRewardInfoList, times, LanguageUtil.getLanguage(TEXT_MADE, times));
  }
}
