/*
 * Links the calendar to the bus, the server and the screen: it opens the calendar window, stores
 * the day's state in `CalendarManager` and shows the gift view while a gift is waiting. The state
 * has to arrive before the game starts, because `gameStartCallBack` decides by it what to show. A
 * timed offer comes after the start if there is no gift, otherwise after the claim.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { Clock } from '#engine/time/Clock';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { whenFree } from '#guide/tutorial/popUps';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CalendarAwardView } from './CalendarAwardView';
import { CalendarManager } from './CalendarManager';
import { C_CALENDAR_GET_AWARD, CalendarState, M_CALENDAR_GET_AWARD, M_CALENDAR_INFO } from './messages';

const OFFER_DELAY = { afterStart: 1000, afterClaim: 2000 };

const calendar = () => CalendarManager.getInstance();

export class CalendarController extends Controller {
  /**
   * Null while no view is on the layer; `openAward` relies on this to add no second one.
   */
  private awardView: CalendarAwardView | null = null;
  /**
   * At most one offer is pending, because `offerLater` drops the former one first.
   */
  private offerTimer: ReturnType<Clock['setTimeout']> | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CALENDAR_PANEL, () => {
      if (mayUse(SystemIconID.CALENDAR)) PopPanelManager.creatPanel('CalendarPanel')?.open();
    });
    this.addEventListener(EventName.SEND_GET_CALENDAR_AWARD, () => {
      // The view covers the screen and has no close button. After a failure it comes again at the next login.
      attempt(C_CALENDAR_GET_AWARD)
        .until(M_CALENDAR_GET_AWARD)
        .done(() => this.removeAward())
        .failed(() => this.removeAward());
      // Runs as soon as the claim is sent, not on its answer, so the offer also follows a claim
      // that fails.
      this.offerLater(OFFER_DELAY.afterClaim);
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CALENDAR_INFO, ({ state }) => {
      calendar().state = state.value;
    });
    // Reports the outcome to the player, while the attempt above takes the view away. A nonzero
    // result is itself the id of the text to show.
    this.socket.addMsgListener(M_CALENDAR_GET_AWARD, ({ result, list }) => {
      if (result) Message.say(result);
      else GetRewardTipsPanel.show(list);
    });
  }

  override gameStartCallBack(): void {
    this.showAward();
  }

  /**
   * The pending offer has to go as well, or its timer would still fire after the clearing.
   */
  override clear(): void {
    this.removeAward();
    this.dropOffer();
  }

  private showAward(): void {
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.CALENDAR);
    // This also runs after a reconnection, perhaps during a battle, so the window waits until the player is free.
    if (isOpen && calendar().state === CalendarState.WAITING) whenFree(this.openAward);
    else this.offerLater(OFFER_DELAY.afterStart);
  }

  /**
   * The state is checked again because it may have changed while the player was busy. As an arrow
   * function it keeps `this` when it is passed to `whenFree`.
   */
  private readonly openAward = (): void => {
    if (calendar().state !== CalendarState.WAITING) return;
    // On a higher layer the view would cover the alert with which the player reconnects.
    this.awardView ??= LayerManager.topPopLayer.addChild(new CalendarAwardView());
  };

  /**
   * Does nothing if there is no view, so the end of a claim and `clear` may both call it.
   */
  private removeAward(): void {
    this.awardView?.removeFromParent();
    this.awardView = null;
  }

  private offerLater(delay: number): void {
    this.dropOffer();
    const offer = () => this.dispatcherEvent(EventName.OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW);
    this.offerTimer = Clock.getInstance().setTimeout(offer, this, delay);
  }

  private dropOffer(): void {
    if (this.offerTimer !== null) Clock.getInstance().clearTimeout(this.offerTimer);
    this.offerTimer = null;
  }
}
