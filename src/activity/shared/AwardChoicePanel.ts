/*
 * Shows awards as selectable cells, with the description of the chosen one below. A tap on a cell
 * only marks it; the button hands the marked award to take, which the subclass supplies. Cells and
 * awards share their index, and that index is the choice.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TEXT_NONE_CHOSEN = 7730544;

type Award = Pick<PropBaseMsgVo, 'tid' | 'count'>;

/** Lays out up to four awards, of which the player takes one. */
export abstract class AwardChoicePanel extends PopPanel {
  gTxtHint: Label;
  gTxtDes: Label;
  gGroup: Group;
  gBtnGet: SimpleButton;
  readonly gCells: SelectPropGrid[];
  private gAwards: readonly Award[];
  /** −1 while none is. */
  private gChosen: number;

  constructor(title: number) {
    super('skins.awardSelectPanel', Frame.DIALOG);
    this.gCells = [];
    this.gAwards = [];
    this.gChosen = -1;
    this.setSubImgTitle(title);
    this.onTap(this.gBtnGet, this.confirm);
  }

  protected abstract take(award: Award): void;

  protected showAwards(awards: readonly Award[]): void {
    this.gAwards = awards;
    // Cuts off the surplus: with 4 cells and 3 awards, the last cell is removed. The others are
    // reused.
    for (const spare of this.gCells.splice(awards.length)) spare.removeFromParent();
    for (const [at, { tid, count }] of awards.entries()) {
      this.gCells[at] ??= this.addCell(at);
      this.gCells[at].setData(tid, count);
    }
    // The choice survives new awards by its index. If no cell has that index, none is marked and
    // the text asks for a choice.
    this.choose(this.gChosen);
  }

  protected choose(chosen: number): void {
    this.gChosen = chosen;
    for (const [at, cell] of this.gCells.entries()) cell.selected = at === chosen;
    this.gTxtDes.htmlText = this.gCells[chosen]?.vo?.des ?? LanguageUtil.getLanguage(TEXT_NONE_CHOSEN);
  }

  private addCell(at: number): SelectPropGrid {
    const cell = this.gGroup.addChild(new SelectPropGrid());
    this.onTap(cell, () => this.choose(at));
    return cell;
  }

  private confirm(): void {
    // Undefined for −1 or an index past the end, which leads to the message.
    const award = this.gAwards[this.gChosen];
    if (award) this.take(award);
    else Message.say(TEXT_NONE_CHOSEN);
  }
}
