/*
 * Connects bus events and server messages to the operate window and to the manager that holds the
 * activities. Messages go straight to the manager, which stores the records and announces the
 * changes. Icon taps and requests for a type both end in `openActiVityPanel`, which hands the
 * window its type and formwork before opening it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { LimitedTimeGiftManager } from '#pay/timedGift/LimitedTimeGiftManager';
import { Message } from '#ui/message/Message';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FORMWORK_ICONS, GENERAL_FORMWORK } from './formworks';
import { M_ADMIN_ACTIVITY_INFO, M_ADMIN_ACTIVITY_STATE_UPDATE } from './messages';
import { OperateActivityManager } from './OperateActivityManager';
import { dotEvents } from './operatePages';

const WINDOW = 'operateactivity.OperateActivityPanel';

const manager = () => OperateActivityManager.getInstance();

export class OperateActivityController extends Controller {
  private hasOpened = false;

  override listNotification(): void {
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => this.onRightTopIconClick(data));
    this.addEventListener(EventName.OPEN_OPERATE_ACTIVITY_PANEL, ({ data }) => this.openOperateActivityPanel(data));
    this.addEventListener(EventName.SELECT_DEFAULT_OR_NEWYEAR_PANEL, ({ data }) => this.openOperateActivityPanel(data));
    this.addEventListener(EventName.CLOSE_OPERATE_ACTIVITY_PANEL, () => PopPanelManager.closePanel(WINDOW));
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => manager().dots.repeat(data));
    // All dot events share this one callback, so several of them in the same frame ask for the
    // same check.
    const recheck = () => oncePerFrame(manager().checkActivityIconBubble, manager());
    for (const event of dotEvents()) this.addEventListener(event, recheck);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ADMIN_ACTIVITY_INFO, (list) => manager().initAllOperateAcitivityInfo(list), this);
    this.socket.addMsgListener(
      M_ADMIN_ACTIVITY_STATE_UPDATE,
      (news) => manager().updateOperateAcitivityInfo(news),
      this,
    );
  }

  /**
   * Ends the manager's one-second timer. The next activity message starts it again through
   * `announce`.
   */
  override clear(): void {
    manager().stopWatching();
  }

  /**
   * With `hintsAtGifts` the player is told of gifts that will expire, when he closes this window for the first time.
   */
  openActiVityPanel(type: number, formwork: number, hintsAtGifts = false): void {
    const panel = PopPanelManager.creatPanel(WINDOW);
    if (!panel) return;
    // This has to be asked before `hasOpened` is set. A first opening without hints also uses up
    // the chance, so a later tap on the general icon adds no listener.
    if (hintsAtGifts && !this.hasOpened) panel.addEventListener(PopPanel.CLOSE, this.activityPanelCloseHandler, this);
    this.hasOpened = true;
    // On a closed window `show` only stores the choice, which `active` then reads; an open window
    // changes its page here.
    panel.show(type, formwork);
    panel.open();
  }

  private openOperateActivityPanel(type: number): void {
    const activity = manager().getActivityByType(type);
    // An activity without a formwork is listed in every group, so the window keeps its current
    // one: with 10 on show, formwork 0 gives 10, while formwork 3 switches to 3.
    const shown = PopPanelManager.getPanel(WINDOW)?.formwork ?? GENERAL_FORMWORK;
    if (activity) this.openActiVityPanel(type, activity.formwork || shown);
    else Message.say(TEXT_EVENT_OVER);
  }

  private onRightTopIconClick(tapped: number): void {
    // The event reports other icons too; those match no entry and do nothing. Type 0 chooses the
    // group's first page.
    for (const [formwork, icon] of FORMWORK_ICONS)
      if (icon === tapped) this.openActiVityPanel(0, formwork, formwork === GENERAL_FORMWORK);
  }

  private activityPanelCloseHandler(): void {
    PopPanelManager.getPanel(WINDOW)?.removeEventListener(PopPanel.CLOSE, this.activityPanelCloseHandler, this);
    const { isShowHeroTips } = LimitedTimeGiftManager.getInstance();
    this.dispatcherEvent(isShowHeroTips ? EventName.HERO_GIFT_TIPS : EventName.LIMITED_TIME_TIPS);
  }
}
