/*
 * Offers the rewards of a gift and sends the player's choice for several gifts at once. The method
 * show stores gGift before it opens the window, because held, take and the bag listener read it.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { BagManager } from '../bag/BagManager';
import { PropManager } from '../prop/PropManager';
import { ChoicePanel } from './ChoicePanel';
import { C_GIFT_SELECT } from './messages';

const TITLE = 7001;
const TEXT_HINT = 7000001;

/** Lets the player choose one of a gift's rewards. */
export class GiftSelectPanel extends ChoicePanel {
  private gGift: { tid: number; count: number };

  constructor() {
    super(TITLE);
  }

  show(tid: number, count: number): void {
    const gift = PropManager.getInstance().getPropConfigData(tid);
    if (!gift) return;
    this.gGift = { tid, count };
    this.gTxtHint.text = LanguageUtil.getLanguage(TEXT_HINT, gift.name, count);
    // One choice holds for all the gifts, so with 3 gifts each reward is shown with a count of 3.
    this.offer(gift.effectParam.map((reward) => ({ tid: reward, count })));
    this.open();
  }

  /** Closes the window when the player no longer has enough of these gifts. */
  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, () => {
      if (this.held < this.gGift.count) this.close();
    });
  }

  protected take(index: number): void {
    // The number is noted before the request goes out. With 5 held and 2 opened, a bag update that
    // still shows 5 does not complete the attempt, but one that shows 3 does.
    const { held } = this;
    this.closeAfter(
      attempt(C_GIFT_SELECT, { ...this.gGift, index }).until(
        BagManager.getInstance(),
        BagManager.UPDATE,
        () => this.held < held,
      ),
    );
  }

  private get held(): number {
    return BagManager.getInstance().getPropCountByTid(this.gGift.tid);
  }
}
