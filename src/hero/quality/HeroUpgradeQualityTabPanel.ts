/*
 * Sets up the tabbed window: its title, its tab texts and the page class behind each tab. The
 * pages come from a shared table.
 */
import { HeroUpgradeQualityPanelTab } from '#core/const/HeroUpgradeQualityPanelTab';
import { PopTabView } from '#ui/base/PopTabView';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { cultivationPages } from './cultivationPages';

const TITLE = 7612;
const TAB_TEXTS = [7612001, 7612002, 7612003];

/** The cultivation window: better qualities, rebirths, and trades of heroes. */
export class HeroUpgradeQualityTabPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    // The pages follow the order of the tab constants, which TAB_TEXTS has to match. A tab without
    // an entry gets the plain PopTabView.
    this.gClass = Object.values(HeroUpgradeQualityPanelTab).map((tab) => cultivationPages[tab] ?? PopTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }
}
