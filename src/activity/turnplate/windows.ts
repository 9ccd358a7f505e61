/*
 * Defines two windows of the turnplate: the awards of a box, and the draw log. Both read the
 * manager's data and send their requests as events. A change of tab requests that tab's log, and
 * the update event redraws the list.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { type DrawLogEntry, DrawLogRow, DrawLogView } from '../wheel/DrawLogView';
import { HappyTurnplateManager } from './HappyTurnplateManager';

const TEXT_NEEDS = 7730301;

const turnplate = () => HappyTurnplateManager.getInstance();

/** The awards of a box on the progress bar. */
export class HappyTurnplateBoxPanel extends RewardBoxView {
  showStage(id: number): void {
    const stage = turnplate().getHappyTurnplateStageVoById(id);
    if (!stage) return;
    this.open({
      ...stage,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, stage.need),
      claim: () => this.appDispatcher(EventName.REQUEST_HAPPY_TURNPLATE_STAGE_DRAW, { id }),
    });
  }
}

class HappyTurnplateLogItem extends DrawLogRow {}

export class HappyTurnplateLogView extends DrawLogView {
  constructor() {
    super(HappyTurnplateLogItem);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_HAPPY_TURNPLATE_LOG_PANEL, this.updateView);
  }

  /**
   * The log types are one above the tab indexes, so index 0 reads type 1. The request in
   * onChangeTab needs the same shift, or it would fetch another tab's log.
   */
  protected get entries(): readonly DrawLogEntry[] {
    return turnplate().getLogListByType(this.gTabs.index + 1);
  }

  protected override onChangeTab(): void {
    super.onChangeTab();
    this.appDispatcher(EventName.REQUEST_HAPPY_TURNPLATE_LOG, this.gTabs.index + 1);
  }
}
