/*
 * Hosts two pages in one window, one for copper and gold summons and one for camp calls, and keeps
 * what they share: the tab flag, the help button and the guide step towards the second tab. While
 * active it follows HeroPartyManager for the flag and the event bus for guide steps. Becoming
 * active also requests the pictures of the gate and the hero shows ahead of the first summon.
 */
import { CallGiftManager } from '#activity/callGift/CallGiftManager';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { mayUse } from '#guide/functionOpen/mayUse';
import { offerHelp } from '#guide/help/offerHelp';
import { tutorial } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { preloadShows } from '../show/showLooks';
import { CampCallTabView } from './CampCallTabView';
import { HeroPartyManager } from './HeroPartyManager';
import { HeroPartyTab } from './HeroPartyTab';
import { HeroSummonShowView } from './HeroSummonShowView';
import { HeroPartyPanelTab } from './summons';

const { CAMPCALL_TAB } = HeroPartyPanelTab;
const TAB_TEXTS = [994313, 994314];
const TITLE = 70;
const HELP = 3018;

/** The tavern's window, in which the player summons heroes. */
export class HeroPartyPanel extends PopTabPanel {
  private gBtnHelp: SimpleButton;

  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
    this.gBtnHelp = offerHelp(this, HELP);
  }

  protected override initClasss(): void {
    // The order must match TAB_TEXTS, and CampCallTabView must stand at the index CAMPCALL_TAB,
    // which the other methods compare with.
    this.gClass = [HeroPartyTab, CampCallTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  /**
   * Only the camp tab can be locked. With `showMessage` the answer comes from `mayUse`, otherwise
   * from the manager's own state.
   */
  override getTabIsOpen(index: number, showMessage = false): boolean {
    if (index !== CAMPCALL_TAB) return true;
    return showMessage ? mayUse(SystemIconID.CAMP_CALL) : HeroPartyManager.getInstance().isCampCallOpen;
  }

  override setIndex(index: number, data: unknown = null, force = false, jump = false): void {
    super.setIndex(index, data, force, jump);
    this.gBtnHelp.visible = index === CAMPCALL_TAB;
  }

  override active(): void {
    super.active();
    this.addChild(this.gBtnHelp);
    this.listen(HeroPartyManager.getInstance(), HeroPartyManager.UPDATE_FLAG, this.updateFlag);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.updateFlag();
    this.guide();
    HeroSummonShowView.preload();
    preloadShows();
  }

  override close(): void {
    // Both values are read before `super.close()`, which may change what they are read from.
    // `isAtCamps` is false when all windows are closing at once, even if the camp tab is showing.
    const wasOpen = this.isPop;
    const isAtCamps = this.gCurIndex === CAMPCALL_TAB && !PopPanelManager.getInstance().isClosingAll;
    super.close();
    if (wasOpen) CallGiftManager.getInstance().leaveTavern(isAtCamps);
  }

  updateFlag(): void {
    this.markTab(CAMPCALL_TAB, HeroPartyManager.getInstance().campcallFlag);
  }

  private guide(): void {
    const secondTab = { view: this, x: 396, y: 99 };
    tutorial.pointAt({ ...secondTab, stage: 'NATIONAL_CALL', step: 3, tap: () => this.showPanel(CAMPCALL_TAB) });
  }
}
