/*
 * Lets the player choose how many eggs to make and sends that order. `show` takes the rule of one
 * egg and opens the window. While it is active, a change in the bag or the money renews the
 * stepper's upper limit and then the texts, whereas a change of the stepper renews only the texts.
 * The button checks the means again before it sends.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { sampleOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PetHatchEggComposeCfgVo } from '../configs';
import { M_PET_HATCH_COMPOSE } from '../messages';
import { byEnough } from './byEnough';
import { PetHatchManager } from './PetHatchManager';

const TITLE = 351;
const TEXT_HINT = 14389;
const TEXT_NO_SOURCE = 32058;
const TEXT_NO_MONEY = 14390;

/** The window that makes eggs from an item and a currency. */
export class PetHatchComposePanel extends PopPanel {
  gTxtHint: Label;
  gSource: PropGrid;
  gEgg: PropGrid;
  gStepper: NumberStepper;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnCompose: SimpleButton;
  private tid = 0;
  /**
   * A blank rule until the first `show`, so the getters need no null test. Its `needNum` of 1 also
   * keeps the division in `onMeansChange` away from zero.
   */
  private rule = new PetHatchEggComposeCfgVo();

  constructor() {
    super('skins.petHatchComposePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnCompose, this.compose);
  }

  show(tid: number): void {
    const rule = PetHatchManager.getInstance().getEggComposeCfgVo(tid);
    // An egg without a rule changes nothing, so `tid` and `rule` stay a matching pair.
    if (!rule) return;
    this.tid = tid;
    this.rule = rule;
    this.gStepper.minimum = 1;
    this.gStepper.text = 1;
    this.open();
    this.onMeansChange();
  }

  override active(): void {
    super.active();
    this.listen(this.gStepper, NumberStepper.CHANGE, this.updateView);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.onMeansChange);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.onMeansChange);
  }

  private get held(): number {
    return BagManager.getInstance().getPropCountByTid(this.rule.needTid);
  }

  private get hasMoney(): boolean {
    return MoneyUtil.getMoneyCountByType(this.rule.assetsType) >= this.rule.assetsNum * this.gStepper.value;
  }

  private onMeansChange(): void {
    // The limit follows the item alone, not the money: 7 held at 3 for each egg give floor(7 / 3)
    // = 2. With 2 held the quotient is 0, but the limit stays 1, so the window can still show what
    // one egg needs.
    this.gStepper.maximum = Math.max(1, Math.floor(this.held / this.rule.needNum));
    this.updateView();
  }

  private updateView(): void {
    const { needTid, needNum, assetsType, assetsNum } = this.rule;
    const { value } = this.gStepper;
    const need = needNum * value;
    const money = MoneyUtil.getMoneyNameByType(assetsType);
    this.gTxtHint.htmlText = LanguageUtil.getLanguage(
      TEXT_HINT,
      money,
      sampleOf(needTid).colorName,
      need,
      sampleOf(this.tid).colorName,
      value,
    );
    this.gSource.setData(needTid);
    // Held against needed: with 7 held, two eggs at 3 each show `7/6` in green.
    this.gSource.updateTxtCount(byEnough(`${this.held}/${need}`, need <= this.held));
    this.gEgg.setData(this.tid, value);
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(assetsType);
    this.gTxtPrice.htmlText = byEnough(assetsNum * value, this.hasMoney);
  }

  private compose(): void {
    const num = this.gStepper.value;
    // The stepper can stand at 1 with too few items, so the count is tested here too. The item
    // comes before the money, and only the first shortage is told.
    if (this.held < num * this.rule.needNum) Message.say(TEXT_NO_SOURCE);
    else if (!this.hasMoney) Message.say(TEXT_NO_MONEY);
    else this.closeAfter(attempt(EventName.SEND_PET_HATCH_COMPOSE, { tid: this.tid, num }).until(M_PET_HATCH_COMPOSE));
  }
}
