/*
 * Holds one tab for the letters and further tabs for the reports, and marks those with something
 * new. `hasNews` decides this for both the red dots and the choice of the first tab. Events from
 * the letters and the reports lead to `checkTipsIcon`, which recomputes the marks of all tabs.
 */
import { EventName } from '#core/bus/EventName';
import { MailPanelTabType as Tab } from '#core/const/MailPanelTabType';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Point } from '#engine/display/DisplayObject';
import { MainUIController } from '#maincity/hud/MainUIController';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { FightReportTabView } from './FightReportTabView';
import { MailManager } from './MailManager';
import { MailTabView } from './MailTabView';

const TAB_TEXTS = [61003, 59052, 7501000, 32713, 32812];
/**
 * The order matters: `initClasss` builds the page classes in this order, and a tab's value also
 * serves as its index in `showPanel`. TAB_TEXTS has to follow the same order.
 */
const TABS = Object.values(Tab);
const HELP_TOPIC = 3029;

/**
 * The letters have their own manager, so their tab is asked there, and the others by index in
 * `WarfareManager`.
 */
const hasNews = (tab: number) =>
  tab === Tab.SYSTEM
    ? MailManager.getInstance().checkMailTabTipsIcon()
    : WarfareManager.getInstance().getFightLogBubbleStateByIndex(tab);

/** The window with letters, and with the reports of the world map. */
export class MailPanel extends PopTabPanel {
  gBtnHelp: SimpleButton;

  constructor() {
    super('skins.MailPanel', Frame.MAIN_RISING);
    this.setImgTitle(19);
    this.addChild(this.gBtnHelp);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_TOPIC));
  }

  protected override initClasss(): void {
    this.gClass = TABS.map((tab) => (tab === Tab.SYSTEM ? MailTabView : FightReportTabView));
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(EventName.UPDATE_BATTLE_LOG_BUBBLE, this.checkTipsIcon);
    this.listenPerFrame(EventName.UPDATE_MAIL_TIPS_ICON, this.checkTipsIcon);
    this.listenPerFrame(EventName.UPDATE_INVESTIGATE_LOG, this.checkTipsIcon);
    this.listenPerFrame(WarfareManager.getInstance(), EventName.MAP_FIGHT_LOG_ADD, this.checkTipsIcon);
  }

  /** Without an index, the first tab with something new is shown. */
  override showPanel(index = -1, data: unknown = null): void {
    // An index from 0 up is used even if that tab has nothing new. If no tab has news, the letters
    // are shown.
    super.showPanel(index >= 0 ? index : (TABS.find(hasNews) ?? Tab.SYSTEM), data);
  }

  override checkTipsIcon(): void {
    for (const tab of TABS) this.markTab(tab, hasNews(tab));
  }

  /**
   * Gives the position of the mail icon in the HUD as the window's target when it closes.
   */
  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.MAIL_ICON);
  }
}
