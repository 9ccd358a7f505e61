/*
 * Fits the shared ladder windows to the warriors' pass. The subclasses without a body take their
 * whole behaviour from the ladder's classes, and `PARTS` tells the main window which of them to
 * build. The windows add only the pass's controller or manager, its pictures and its texts.
 */
import { UrlManager } from '#core/url/UrlManager';
import { AdvancePanel } from '../pass/AdvancePanel';
import { BoardLevelPage, type BoardParts, BoardTaskPage, LadderTaskRow } from '../pass/boardPages';
import { LadderMarker } from '../pass/LadderMarker';
import { LadderWindow } from '../pass/LadderWindow';
import { WarriorsRewardController } from './WarriorsRewardController';
import { WarriorsRewardManager } from './WarriorsRewardManager';

const TITLE = 7731102;
const TEXT_RULES = 7731111;

class WarriorsRewardSmallItem extends LadderMarker {}
class WarriorsRewardTaskItem extends LadderTaskRow {}
class WarriorsRewardPanel extends BoardLevelPage {}
class WarriorsRewardDailyTaskPanel extends BoardTaskPage {}
class WarriorsRewardWeeklyTaskPanel extends BoardTaskPage {}

/**
 * The pages are in the order levels, daily tasks, weekly tasks, the same as the three tab texts in
 * the manager's `texts.tabs`.
 */
const PARTS: BoardParts = {
  Marker: WarriorsRewardSmallItem,
  TaskRow: WarriorsRewardTaskItem,
  pages: [WarriorsRewardPanel, WarriorsRewardDailyTaskPanel, WarriorsRewardWeeklyTaskPanel],
};

export class WarriorsRewardTabPanel extends LadderWindow {
  constructor() {
    // Built in the constructor, so the picture's address is asked for when the window is made, not
    // when the module loads.
    const look = { title: TITLE, painting: UrlManager.getWarriorsRewardBg(), textRules: TEXT_RULES };
    super(WarriorsRewardController.getInstance(), PARTS, look);
  }
}

export class WarriorsRewardAdvancePanel extends AdvancePanel {
  constructor() {
    super(WarriorsRewardManager.getInstance(), UrlManager.getWarriorsRewardAdvanceBg());
  }
}
