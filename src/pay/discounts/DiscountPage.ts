import { AS_CLOCK, BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { DiscountManager } from './DiscountManager';

/** An offer's page in a hall, with a countdown and a box for the free pack. */
export abstract class DiscountPage extends BaseHallTabView {
  gBtnBox?: SimpleButton;

  constructor(
    protected readonly manager: DiscountManager,
    skinName?: string,
  ) {
    super(skinName, true);
    if (this.gBtnBox) this.onTap(this.gBtnBox, this.onOpenFreeAward);
  }

  /** Called when the page appears, and when the server has sent other packs. */
  protected abstract showList(): void;

  /** Called when counts or prices have changed, but the packs are the same. */
  protected abstract draw(): void;

  /** Called when one of the packs was bought. */
  protected showPack(): void {
    this.draw();
  }

  override get surplusTime(): number {
    return this.manager.timeLeft;
  }

  override active(): void {
    super.active();
    const { listChanged, packChanged } = this.manager.offer;
    this.listen(listChanged, this.onListChanged);
    if (packChanged !== listChanged) this.listen(packChanged, this.showPack);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.draw);
    this.onListChanged();
  }

  private onListChanged(): void {
    // The new packs may belong to the next period, so the countdown is started again.
    this.updateTimer(AS_CLOCK);
    if (this.gBtnBox) this.gBtnBox.marked = this.manager.hasFreePack;
    this.showList();
  }

  private onOpenFreeAward(): void {
    const { free } = this.manager.offer;
    if (!free) return;
    if (this.manager.hasFreePack) this.appDispatcher(free.request);
    else Message.say(free.textId);
  }
}
