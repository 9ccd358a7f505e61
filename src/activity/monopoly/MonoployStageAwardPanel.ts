/*
 * Shows what a box holds and asks the server to open it; the awards are presented by
 * `MonoployManager` when the answer comes.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { MonoployManager } from './MonoployManager';

const TEXT_NEEDS = 7731700;

/** The awards of a box on the board. */
export class MonoployStageAwardPanel extends RewardBoxView {
  showPanel(id: number): void {
    const stage = MonoployManager.getInstance().getStageConfVoDic(id);
    // An id without a stage opens nothing, as happens before the configuration has arrived.
    if (!stage) return;
    this.open({
      awards: stage.awardList,
      state: stage.state,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, stage.needCount),
      claim: () => this.appDispatcher(EventName.REQUEST_MONOPLOY_STAGE_AWARD, { id }),
    });
  }
}
