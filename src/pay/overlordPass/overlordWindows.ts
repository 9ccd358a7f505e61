/*
 * Binds the shared pass windows and rows to the single OverlordController and to their skins. Each
 * window hands a row class to its base, and each row fetches the same controller when it is built,
 * so windows and rows work on one manager.
 */
import { OverlordController } from './OverlordController';
import { PassLevelPanel, PassPayPanel } from './PassListPanel';
import { PassPanel } from './PassPanel';
import { PassLevelItem, PassPayItem, PassTaskItem } from './passItems';

/**
 * A function, so the instance is looked up when a window or row is built and not while this module
 * loads.
 */
const controller = () => OverlordController.getInstance();
/** Rows are narrower in the lists than on the main window, so there are two skins. */
const ROW = 'skins.overlordRewardItem';
const WIDE_ROW = 'skins.ClaimRow';
const LIST = 'skins.overlordAllRewardView';

export class OverlordItem extends PassTaskItem {
  constructor() {
    super(controller());
  }
}

export class OverlordLevelItem extends PassLevelItem {
  constructor() {
    super(controller(), ROW);
  }
}

class OverlordRewardItem extends PassPayItem {
  constructor(skinName = ROW) {
    super(controller(), skinName);
  }
}

export class OverlordPanel extends PassPanel {
  constructor() {
    // The rewards come as one finished row in the wide skin, the tasks as a class to build rows
    // from.
    super(controller(), 'skins.overlordView', new OverlordRewardItem(WIDE_ROW), OverlordItem);
  }
}

export class OverlordLevelPanel extends PassLevelPanel {
  constructor() {
    super(controller(), LIST, OverlordLevelItem);
  }
}

export class OverlordPayPanel extends PassPayPanel {
  constructor() {
    super(controller(), LIST, OverlordRewardItem);
  }
}
