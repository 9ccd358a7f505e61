/*
 * Decides when the window with the special packs opens and passes the server's two messages to the
 * manager. After a login the calendar's event leads through `offerWhenCalm` to `greet`, which
 * opens the window or hands on to the next one. The window can also open through its icon, or
 * through `offer` when the feature is unlocked.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { offerWhenCalm, whenOpened } from '#guide/tutorial/popUps';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { M_SPECIAL_FIRST_PAY_CFG, M_SPECIAL_FIRST_PAY_INFO } from './messages';
import { SpecialFirstPayManager } from './SpecialFirstPayManager';

const ICON = SystemIconID.SPECIAL_FIRST_PAY;

const offers = () => SpecialFirstPayManager.getInstance();

export class SpecialFirstPayController extends Controller {
  /** True once the window was offered after the login. The calendar sends the event again after a reconnection. */
  private hasGreeted = false;
  /** True once `greet` has opened the window. `offer` may wait for the same moment, and must not open it again. */
  private hasOffered = false;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW, () => {
      if (!this.hasGreeted) offerWhenCalm(this.greet);
      this.hasGreeted = true;
    });
    // The event carries the id of whichever icon was tapped, so others are ignored.
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => data === ICON && this.openView());
    this.addEventListener(EventName.OPEN_SPECIAL_FIRST_PAY_AWARD_PANEL, ({ data: id }) =>
      PopPanelManager.creatPanel('SpecialFirstPayAwardPanel')?.setData(id),
    );
    whenOpened(ICON, this.offer);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_SPECIAL_FIRST_PAY_CFG, (message) => offers().onItemCfgHandler(message));
    this.socket.addMsgListener(M_SPECIAL_FIRST_PAY_INFO, (message) => offers().onBaseInfoHandler(message));
  }

  override clear(): void {
    // Both flags are reset together, so that the next greeting starts afresh.
    this.hasGreeted = this.hasOffered = false;
  }

  private get isSelling(): boolean {
    // The length is checked separately because `isFinish` returns false for an empty list, which
    // would otherwise count as something to sell.
    const { itemList } = offers();
    return itemList.length > 0 && !offers().isFinish() && SystemOpenManager.getInstance().isSystempOpen(ICON);
  }

  private openView(isGreeting = false): void {
    PopPanelManager.creatPanel('SpecialFirstPayMainView')?.setData(isGreeting);
  }

  /**
   * If there is nothing to sell, the event for the next window is sent at once; otherwise the
   * series of windows after a login would end here.
   */
  private readonly greet = (): void => {
    if (this.isSelling) {
      this.hasOffered = true;
      this.openView(true);
    } else this.dispatcherEvent(EventName.OPEN_DAILY_PAY_OR_DIRST_PAY_PANEL);
  };

  private readonly offer = (): void => {
    // Opens the window without the greeting flag, so closing it doesn't start the next window of
    // the login.
    if (this.isSelling && !this.hasOffered) this.openView();
  };
}
