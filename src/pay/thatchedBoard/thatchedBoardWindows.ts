/*
 * Gives the windows and rows of the general pass the board's skins and controller. The classes
 * hold no behaviour of their own: each constructor only chooses what its base class works with.
 */
import { PassLevelPanel, PassPayPanel } from '../overlordPass/PassListPanel';
import { PassPanel } from '../overlordPass/PassPanel';
import { PassLevelItem, PassPayItem, PassTaskItem } from '../overlordPass/passItems';
import { ThatchedBoardController } from './ThatchedBoardController';

/**
 * Looked up when a window or row is constructed, so importing this module doesn't create the
 * controller.
 */
const controller = () => ThatchedBoardController.getInstance();
/** Rows are narrower in the lists than on the main window, so there are two skins. */
const ROW = 'skins.thatchedBoardRewardItem';
const WIDE_ROW = 'skins.ClaimRow';
const LIST = 'skins.thatchedBoardAllRewardView';

export class ThatchedBoardItem extends PassTaskItem {
  constructor() {
    super(controller());
  }
}

class ThatchedBoardLevelItem extends PassLevelItem {
  constructor() {
    super(controller(), ROW);
  }
}

export class ThatchedBoardRewardItem extends PassPayItem {
  /**
   * The list makes its rows without naming a skin and gets the narrow one; the main window passes
   * the wide one.
   */
  constructor(skinName = ROW) {
    super(controller(), skinName);
  }
}

export class ThatchedBoardPanel extends PassPanel {
  constructor() {
    // The payment row is handed over as a finished object, the task row as a class.
    super(controller(), 'skins.thatchedBoardView', new ThatchedBoardRewardItem(WIDE_ROW), ThatchedBoardItem);
  }
}

export class ThatchedBoardLevelPanel extends PassLevelPanel {
  constructor() {
    super(controller(), LIST, ThatchedBoardLevelItem);
  }
}

export class ThatchedBoardPayPanel extends PassPayPanel {
  constructor() {
    super(controller(), LIST, ThatchedBoardRewardItem);
  }
}
