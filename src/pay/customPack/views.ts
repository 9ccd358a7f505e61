/*
 * Fits the shared row, page and window classes to each event purely through constructor arguments.
 * A row gets the kind, a page the manager and its row class, a window the kind and the manager.
 * The managers are fetched when a view is constructed, not when the module loads.
 */
import { GodHeroBigGiftManager, SpecialNewYearManager } from './CustomPackManager';
import { CustomPackRow } from './CustomPackRow';
import { CustomPackView } from './CustomPackView';
import { CustomSelectPanel } from './CustomSelectPanel';
import { GOD_HERO_BIG_GIFT, SPECIAL_NEW_YEAR } from './kinds';

class GodHeroBigGiftMainItem extends CustomPackRow {
  constructor() {
    super(GOD_HERO_BIG_GIFT);
  }
}

/**
 * Passes the row class, not an instance. The row's kind has to belong to the same event as the
 * manager.
 */
export class GodHeroBigGiftMainView extends CustomPackView {
  constructor() {
    super(GodHeroBigGiftManager.getInstance(), GodHeroBigGiftMainItem);
  }
}

export class GodHeroBigGiftSelectAwardPanel extends CustomSelectPanel {
  constructor() {
    super(GOD_HERO_BIG_GIFT, GodHeroBigGiftManager.getInstance());
  }
}

class SpecialNewYearItemView extends CustomPackRow {
  constructor() {
    super(SPECIAL_NEW_YEAR);
  }
}

export class SpecialNewYearPanel extends CustomPackView {
  constructor() {
    super(SpecialNewYearManager.getInstance(), SpecialNewYearItemView);
  }
}

export class SpecialSelectAwardPanel extends CustomSelectPanel {
  constructor() {
    super(SPECIAL_NEW_YEAR, SpecialNewYearManager.getInstance());
  }
}
