/*
 * Joins the two pages for decomposing and composing under one row of tabs.
 */
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { HeroComposeTabView } from './HeroComposeTabView';
import { HeroSoulDecomposeTabView } from './HeroSoulDecomposeTabView';

const TAB_TEXTS = [14053, 994455];
const TITLE = 7613002;

/** The window for decomposing and composing cards. */
export class HeroSoulPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    // The order must match `TAB_TEXTS` and the tab number in `OPEN_HERO_SOUL_PANEL`: 0 decomposes,
    // 1 composes.
    this.gClass = [HeroSoulDecomposeTabView, HeroComposeTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }
}
