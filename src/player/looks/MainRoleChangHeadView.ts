/*
 * Builds the tabbed window for the portrait and the looks from a single table. The page classes,
 * the tab labels and the red marks are all taken from `PAGES`, so an entry's position there is its
 * tab number. Whenever the marks of new things change, the tabs are checked again.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { PopTabView } from '#ui/base/PopTabView';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import {
  MainRoleChangeMainCityPlateTab,
  MainRoleChangeMainCitySkinTab,
  MainRoleChangeTalkFrameTab,
  MainRoleChangeTitleTab,
  MainRoleChangHeadFrameTab,
} from './LookTab';
import { MainRoleChangHeadTab } from './MainRoleChangHeadTab';
import { RoleMsgManager } from './RoleMsgManager';

interface LookPage {
  readonly text: number;
  readonly Tab: new () => PopTabView;
  /**
   * Takes the manager as an argument, so that the table can be built on loading without creating
   * the manager.
   */
  readonly isMarked: (looks: RoleMsgManager) => boolean;
}

/**
 * The order matters to callers too: the event that opens the window carries a position in this
 * table. 0 is the portrait page, which also opens if the event carries nothing, and 1 is the head
 * frames. An entry put in between shifts the later ones.
 */
const PAGES: readonly LookPage[] = [
  { text: 44255, Tab: MainRoleChangHeadTab, isMarked: (looks) => looks.getHeadChangRedTips() },
  { text: 44250, Tab: MainRoleChangHeadFrameTab, isMarked: (looks) => looks.getHeadFrameRedTips() },
  { text: 31112, Tab: MainRoleChangeTalkFrameTab, isMarked: (looks) => looks.getTalkFrameRedTips() },
  { text: 31116, Tab: MainRoleChangeMainCitySkinTab, isMarked: (looks) => looks.getMainCitySkinRedTips() },
  { text: 31124, Tab: MainRoleChangeTitleTab, isMarked: (looks) => looks.getTitleRedTips() },
  { text: 31128, Tab: MainRoleChangeMainCityPlateTab, isMarked: (looks) => looks.getMainCityPlateRedTips() },
];
const LABEL_SIZE = 21;
/**
 * Six tabs of 91 with five gaps of 5 take 571, which fits the window's width of 588. A seventh
 * would need 667.
 */
const NARROW_TABS = { width: 91, gap: 5 };

/** The window in which the player chooses his portrait and his looks. */
export class MainRoleChangHeadView extends PopTabPanel {
  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(588, 760);
    this.setSubImgTitle(198);
  }

  protected override initClasss(): void {
    this.gClass = PAGES.map(({ Tab }) => Tab);
  }

  protected override initTabDatas(): void {
    const { width, gap } = NARROW_TABS;
    this.gTabDatas = PAGES.map(({ text }) => new TabData(width, LanguageUtil.getLanguage(text), LABEL_SIZE));
    this.setTabBtnFormat(106, gap, 580, 73, false);
    this.setTabBtnPos(4, 30);
    this.setTabBtnsPos(5, 23);
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(RoleMsgManager.UPDATE_CHANG_HEAD_RED_TIPS, this.checkTipsIcon);
  }

  /**
   * The event doesn't tell which kind has changed, so each tab is asked. A tab without anything
   * new is passed false, which lets its mark go out again.
   */
  override checkTipsIcon(): void {
    const looks = RoleMsgManager.getInstance();
    for (const [tab, { isMarked }] of PAGES.entries()) this.markTab(tab, isMarked(looks));
  }
}
