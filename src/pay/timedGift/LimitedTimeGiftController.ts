import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { isCalm } from '#guide/tutorial/screen';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LimitedTimeGiftManager } from './LimitedTimeGiftManager';
import type { LimitedTimeGiftVo } from './LimitedTimeGiftVo';
import { M_LIMITED_GIFT_INFO, M_LIMITED_GIFT_UPDATE } from './messages';

const ICON = SystemIconID.LIMITED_TIME_GIFT;
const TEXT_OVER = 65104;
/** Ticks for which nothing else has been going on: until then rewards still fly, or the player opens the next window. */
const CALM = 4;

const gifts = () => LimitedTimeGiftManager.getInstance();

/** Shows a gift once when it begins, as soon as the player has nothing else before him. */
export class LimitedTimeGiftController extends Controller {
  private calmTicks = 0;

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
      this.announce();
    });
  }

  override clear(): void {
    Timer.remove(this, this.showNew);
    gifts().stopWatching();
  }

  private open(gift?: LimitedTimeGiftVo): void {
    gifts().forgetNews();
    if (gifts().isAllFinsish()) Message.show(LanguageUtil.getLanguage(TEXT_OVER));
    else PopPanelManager.creatPanel('limitedtimegift.LimitedTimePanel')?.open(gift);
  }

  private announce(): void {
    this.calmTicks = 0;
    if (gifts().newGift && SystemOpenManager.getInstance().isSystempOpen(ICON)) Timer.add(1, 0, this, this.showNew);
  }

  private showNew(): void {
    const { newGift } = gifts();
    this.calmTicks = isBusy() ? 0 : this.calmTicks + 1;
    if (newGift && this.calmTicks < CALM) return;
    Timer.remove(this, this.showNew);
    if (newGift) this.open(newGift);
  }
}

/** A level-up may still wait for its window. */
const isBusy = () => tutorial.isStageRunning() || MainCityPanelManager.getInstance().gIsUpgrade || !isCalm();
