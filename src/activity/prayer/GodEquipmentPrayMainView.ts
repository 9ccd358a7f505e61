/*
 * The window with one tab for each of the two prayers. Whether a tab is open and whether it is
 * marked both come from the manager and are worked out again when the player's highest fight value
 * or the prayer data changes.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { PRAY_TYPES, PrayParam } from './messages';
import { PrayPage } from './PrayPage';
import { prayTypeOf, tabOf } from './tabs';
import { TEXT_TOO_WEAK } from './texts';

const TITLE = 7731610;
const TEXT_TABS = [994745, 994746];

const prayers = () => GodEquipmentPrayManager.getInstance();

export class GodEquipmentPrayMainView extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    // Both tabs use the same page class; the order has to match `TEXT_TABS`.
    this.gClass = [PrayPage, PrayPage];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TEXT_TABS);
  }

  /**
   * The message names the fight value that is needed. It is said only on request, so that merely
   * refreshing the tabs stays silent.
   */
  override getTabIsOpen(tab: number, showMessage = false): boolean {
    const isOpen = prayers().isOpen(prayTypeOf(tab));
    if (!isOpen && showMessage) Message.say(TEXT_TOO_WEAK, param(PrayParam.MIN_FIGHT));
    return isOpen;
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_GOD_EQUIP_MAX_FIGHT, this.updateTabs);
    this.listenPerFrame(EventName.UPDATE_GOD_EQUIP_PRAY_VIEW, this.updateTabs);
    // Catches up with changes from the time the window was closed.
    this.updateTabs();
  }

  private updateTabs(): void {
    this.refreshTabsOpenState();
    // A closed prayer gets no mark even if it has something to show, since its tab couldn't be
    // entered.
    for (const type of PRAY_TYPES) this.markTab(tabOf(type), prayers().isOpen(type) && prayers().isShowBubble(type));
  }
}
