/*
 * Shows the current affair with its options, the time until the next one and the player's tokens.
 * It holds no state of its own apart from the option cells: each `AFFAIR_INFO_UPDATE` redraws the
 * affair from the manager, and each change of the bag redraws the tokens. Choices and used tokens
 * leave as bus events, and the window changes only when the server's new state has come.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { AffairOption } from './AffairConfigVo';
import { AffairInfoVo } from './AffairInfoVo';
import { AffairItem } from './AffairItem';
import { AffairManager } from './AffairManager';
import { AFFAIR_TOKEN, AffairItemType } from './messages';

const TEXT_WAITING = 7305100;
const TEXT_NEXT = 7305101;
const TEXT_FULL = 7305102;
const TEXT_QUIET_TITLE = 7305103;
const TEXT_QUIET = 7305104;

/** The window in which a counsellor presents one affair after the other. */
export class AffairPanel extends PopPanel {
  gTxtAffair: Label;
  gTxtDes: Label;
  gTxtNum: Label;
  gTxtNext: Label;
  gGroupItems: Group;
  gGroupEmpty: Group;
  gToken: PropGrid;
  gBtnUse: SimpleButton;
  private readonly cells: AffairItem[] = [];

  constructor() {
    super('skins.affairPanel', Frame.MAIN_RISING);
    this.setImgTitle(7305);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnUse, this.useToken);
  }

  override active(): void {
    super.active();
    this.listen(EventName.AFFAIR_INFO_UPDATE, this.updateView);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showTokens);
    this.updateView();
    this.showTokens();
  }

  private updateView(): void {
    const manager = AffairManager.getInstance();
    // Until the first message has come, a new object full of zeros takes its place, which leads to
    // the quiet texts and no countdown.
    const { num, maxNum, affairId, nextTime } = manager.affairInfoVo ?? new AffairInfoVo();
    // An id that the table doesn't have gives null as well and is shown like an empty desk.
    const affair = num > 0 ? manager.getConfig(affairId) : null;
    this.gTxtAffair.text = affair?.title ?? LanguageUtil.getLanguage(TEXT_QUIET_TITLE);
    this.gTxtDes.text = affair?.des ?? LanguageUtil.getLanguage(TEXT_QUIET);
    this.gTxtNum.htmlText = LanguageUtil.getLanguage(TEXT_WAITING, num, maxNum);
    this.gGroupEmpty.visible = !affair;
    this.showOptions(affair?.options ?? []);
    if (nextTime) {
      countDown(this.gTxtNext, nextTime, (left) =>
        LanguageUtil.getLanguage(TEXT_NEXT, TimeUtil.getTimeStrBySeconds(left)),
      );
    } else {
      // An earlier update may have started a countdown on this label, so it is stopped before the
      // fixed text is written there.
      stopCountDown(this.gTxtNext);
      this.gTxtNext.text = LanguageUtil.getLanguage(TEXT_FULL);
    }
  }

  private showOptions(options: readonly AffairOption[]): void {
    // `splice` cuts off the cells beyond the number of options: with 3 cells and 2 options, the
    // third is removed. With too few cells it returns nothing, and the loop below adds the rest.
    for (const cell of this.cells.splice(options.length)) cell.removeFromParent();
    options.forEach((option, i) => {
      this.cells[i] ??= this.gGroupItems.addChild(new AffairItem());
      this.cells[i].setData(option);
    });
  }

  private showTokens(): void {
    const count = BagManager.getInstance().getPropCountByTid(AFFAIR_TOKEN);
    this.gToken.setData(AFFAIR_TOKEN, count);
    this.gToken.updateTxtCount(`x${count}`);
  }

  private useToken(): void {
    // Nothing is sent unless `canPay` agrees to the price of one token.
    if (canPay([{ tid: AFFAIR_TOKEN, count: 1 }])) {
      this.appDispatcher(EventName.SEND_AFFAIR_USE_ITEM_CMD, AffairItemType.ONE_MORE);
    }
  }
}
