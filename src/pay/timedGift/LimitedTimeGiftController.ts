/*
 * Leads the player to the gifts, either by a tap on the icon or by announcing a new one. Messages
 * from the server update the manager first, and the manager then tells whether there is news. An
 * announcement waits for a calm moment and looks again before it opens anything.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { offerWhenCalm } from '#guide/tutorial/popUps';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LimitedTimeGiftManager } from './LimitedTimeGiftManager';
import type { LimitedTimeGiftVo } from './LimitedTimeGiftVo';
import { M_LIMITED_GIFT_INFO, M_LIMITED_GIFT_UPDATE } from './messages';

const ICON = SystemIconID.LIMITED_TIME_GIFT;

const gifts = () => LimitedTimeGiftManager.getInstance();

/** Opens the window once when a new gift begins, as soon as no other window or battle is shown. */
export class LimitedTimeGiftController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === ICON) this.open();
    });
    for (const event of [EventName.HERO_GIFT_TIPS, EventName.LIMITED_TIME_TIPS])
      this.addEventListener(event, this.announce, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_LIMITED_GIFT_INFO, (message) => gifts().initGiftList(message));
    this.socket.addMsgListener(M_LIMITED_GIFT_UPDATE, (message) => {
      gifts().updateGiftList(message);
      // Has to follow the update, because `announce` reads the new gift from the manager.
      this.announce();
    });
  }

  override clear(): void {
    // Stops the manager's timer, which would otherwise go on checking for ended gifts.
    gifts().stopWatching();
  }

  private open(gift?: LimitedTimeGiftVo): void {
    // Opening the window by either way counts as having seen the news, so a later event doesn't
    // announce it again. `gift` was read before this and remains valid.
    gifts().forgetNews();
    if (gifts().isAllFinsish()) Message.say(TEXT_EVENT_OVER);
    else PopPanelManager.creatPanel('limitedtimegift.LimitedTimePanel')?.open(gift);
  }

  private announce(): void {
    // While the system is still closed the news is kept, so a later event can announce it.
    if (gifts().newGift && SystemOpenManager.getInstance().isSystempOpen(ICON)) offerWhenCalm(this.showNew);
  }

  /**
   * An arrow function, as it is passed on without its object. The gift is read again because the
   * wait may have outlasted it, or the player may have opened the window himself.
   */
  private readonly showNew = (): void => {
    const { newGift } = gifts();
    if (newGift) this.open(newGift);
  };
}
