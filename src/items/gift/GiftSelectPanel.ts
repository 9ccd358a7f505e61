import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { paintName } from '#ui/item/paintName';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_BAG_AWARD } from '../bag/messages';
import { PropManager } from '../prop/PropManager';
import { C_GIFT_SELECT } from './messages';

const TEXT_HINT = 7000001;
const TEXT_CHOOSE_FIRST = 7000003;
const NONE = -1;

/** Lets the player choose which of a gift's rewards he gets. */
export class GiftSelectPanel extends PopPanel {
  gTxtHint: Label;
  gChoices: Group;
  gTxtName: Label;
  gTxtDes: Label;
  gBtnTake: SimpleButton;
  private gCells: SelectPropGrid[];
  private gGift: { tid: number; count: number };

  constructor() {
    super('skins.giftSelectPanel', Frame.DIALOG);
    this.setSize(587, 620);
    this.setSubImgTitle(7001);
  }

  protected override configUI(): void {
    this.gCells = [];
    this.onTap(this.gBtnTake, this.take);
  }

  show(tid: number, count: number): void {
    const gift = PropManager.getInstance().getPropConfigData(tid);
    if (!gift) return;
    this.gGift = { tid, count };
    this.gTxtHint.text = LanguageUtil.getLanguage(TEXT_HINT, gift.name, count);
    this.gChoices.removeChildren();
    gift.effectParam.forEach((reward, index) => {
      this.gCells[index] ??= this.makeCell(index);
      this.gChoices.addChild(this.gCells[index]).setData(reward, count);
    });
    this.choose(NONE);
    this.open();
  }

  private makeCell(index: number): SelectPropGrid {
    const cell = new SelectPropGrid();
    this.onTap(cell, () => this.choose(index));
    return cell;
  }

  private choose(index: number): void {
    for (const [at, cell] of this.gCells.entries()) cell.selected = at === index;
    const reward = this.gCells[index]?.vo;
    this.gTxtName.text = reward?.name ?? '';
    this.gTxtDes.text = reward?.des ?? LanguageUtil.getLanguage(TEXT_CHOOSE_FIRST);
    if (reward) paintName(this.gTxtName, reward.color);
  }

  private take(): void {
    const index = this.gCells.findIndex(({ selected }) => selected);
    if (index === NONE) Message.show(LanguageUtil.getLanguage(TEXT_CHOOSE_FIRST));
    else
      attempt(C_GIFT_SELECT, { ...this.gGift, index })
        .until(M_BAG_AWARD)
        .done(() => this.close());
  }
}
