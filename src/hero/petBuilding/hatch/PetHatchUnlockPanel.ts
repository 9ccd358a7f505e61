/*
 * Shows the condition and the gold price of a locked nest and sends the request to unlock it.
 * `show` stores the id of the nest first, because `isMet` and `price` look up their data by it,
 * and then fills in the texts once. `unlock` reads both getters again, so a tap is judged by the
 * present state and not by the text on the screen.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_PET_HATCH_UNLOCK } from '../messages';
import { byEnough } from './byEnough';
import { PetHatchManager } from './PetHatchManager';

const TITLE = 350;
const TEXT_NOT_YET = 14399;
const TEXT_MET = 14500;
const TEXT_UNMET = 14501;
const TEXT_PRICE = 14502;

export class PetHatchUnlockPanel extends PopPanel {
  gTxtCondition: Label;
  gTxtPrice: Label;
  gBtnUnlock: SimpleButton;
  private readonly hatching = PetHatchManager.getInstance();
  private nestId = 0;

  constructor() {
    super('skins.petHatchUnlockPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnUnlock, this.unlock);
  }

  show(nestId: number): void {
    this.nestId = nestId;
    const { isMet, price } = this;
    const verdict = byEnough(LanguageUtil.getLanguage(isMet ? TEXT_MET : TEXT_UNMET), isMet);
    const hasGold = MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN_CONFIG) >= price;
    this.gTxtCondition.htmlText = (this.hatching.getNestCfgVo(nestId)?.condition2 ?? '') + verdict;
    this.gTxtPrice.htmlText = LanguageUtil.getLanguage(TEXT_PRICE, byEnough(price, hasGold));
    this.open();
  }

  /**
   * A nest that is not in the list counts as not met.
   */
  private get isMet(): boolean {
    return !!this.hatching.getNestVo(this.nestId)?.complete;
  }

  /**
   * A nest without a table row has the price 0.
   */
  private get price(): number {
    return this.hatching.getNestCfgVo(this.nestId)?.needGold ?? 0;
  }

  private unlock(): void {
    // The condition is tested before the gold, so a player who lacks both is told about the
    // condition.
    if (!this.isMet) Message.say(TEXT_NOT_YET);
    else if (MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, this.price))
      this.closeAfter(attempt(EventName.SEND_PET_HATCH_UNLOCK, this.nestId).until(M_PET_HATCH_UNLOCK));
  }
}
