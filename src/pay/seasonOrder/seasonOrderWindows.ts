/*
 * Builds the two windows of the season pass from the parts that the passes share. `PARTS` tells
 * the ladder window which marker, task row and pages to use, and the controller gives it the
 * actions. What is added here is the look and a countdown to the end of the season.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { AdvancePanel } from '../pass/AdvancePanel';
import { BoardLevelPage, type BoardParts, BoardTaskPage, LadderTaskRow } from '../pass/boardPages';
import { LadderMarker } from '../pass/LadderMarker';
import { LadderWindow } from '../pass/LadderWindow';
import { SeasonOrderController } from './SeasonOrderController';
import { SeasonOrderManager } from './SeasonOrderManager';

const TITLE = 7731101;
const TEXT_RULES = 7731110;
const TEXT_TIME_LEFT = 1000450;

class SeasonOrderRewardSmallItem extends LadderMarker {}
class SeasonOrderTaskItem extends LadderTaskRow {}
class SeasonOrderRewardPanel extends BoardLevelPage {}
class SeasonOrderWeeklyTaskPanel extends BoardTaskPage {}
class SeasonOrderTaskPanel extends BoardTaskPage {}

/**
 * The pages come in the order levels, weekly tasks, season tasks, so the weekly page stands before
 * the season's, as in `SeasonTasks`.
 */
const PARTS: BoardParts = {
  Marker: SeasonOrderRewardSmallItem,
  TaskRow: SeasonOrderTaskItem,
  pages: [SeasonOrderRewardPanel, SeasonOrderWeeklyTaskPanel, SeasonOrderTaskPanel],
};

export class SeasonOrderTabPanel extends LadderWindow {
  constructor() {
    const look = { title: TITLE, painting: UrlManager.getSeasonOrderBg(), textRules: TEXT_RULES };
    super(SeasonOrderController.getInstance(), PARTS, look);
  }

  override active(): void {
    super.active();
    const { endTime } = SeasonOrderManager.getInstance();
    // A countdown from an earlier opening may still be writing to this label. It has to be stopped
    // here, since a new one isn't started in every case.
    stopCountDown(this.gTxtTime);
    // The callback makes the text from the seconds left. At 0 it changes to the text for an event
    // that is over.
    if (endTime > GameManager.getInstance().clientTime)
      countDown(this.gTxtTime, endTime, (left) =>
        left
          ? LanguageUtil.getLanguage(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySeconds4(left))
          : LanguageUtil.getLanguage(TEXT_EVENT_OVER),
      );
  }
}

export class SeasonOrderAdvancePanel extends AdvancePanel {
  constructor() {
    super(SeasonOrderManager.getInstance(), UrlManager.getSeasonOrderAdvanceBg());
  }
}
