/*
 * Keeps a set of item cells of which at most one is selected, and hands the selected item to the
 * subclass. The subclass calls offer, which fills the cells and clears the choice; a tap on a cell
 * runs choose, and the button runs take. The same index is used for gCells and gItems, so the two
 * must stay in the same order.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropLike } from '#ui/item/PropRow';
import { paintName } from '#ui/item/paintName';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TEXT_CHOOSE_FIRST = 7000003;
const NONE = -1;

/** A window in which the player chooses one of several items. */
export abstract class ChoicePanel extends PopPanel {
  gTxtHint: Label;
  gScroll: Scroller;
  gChoices: Group;
  gTxtName: Label;
  gTxtDes: Label;
  gBtnTake: SimpleButton;
  private gCells: SelectPropGrid[];
  private gItems: readonly PropLike[];

  /** A larger skin can be given for larger lists. */
  constructor(title: number, skinName = 'skins.giftSelectPanel', height = 566) {
    super(skinName, Frame.DIALOG);
    this.setSize(587, height);
    this.setSubImgTitle(title);
  }

  protected override configUI(): void {
    this.gCells = [];
    this.onTap(this.gBtnTake, this.onBtnTakeTouchTapHandler);
  }

  /** Called when the player confirms his choice. `index` counts from 0. */
  protected abstract take(index: number, item: PropLike): void;

  protected offer(items: readonly PropLike[]): void {
    this.gItems = items;
    this.gScroll.scrollV = 0;
    this.gChoices.removeChildren();
    items.forEach(({ tid, count }, index) => {
      // Cells are made once and used again. After an offer of five items, an offer of three
      // refills cells 0 to 2, while 3 and 4 stay in gCells without being displayed.
      this.gCells[index] ??= this.makeCell(index);
      this.gChoices.addChild(this.gCells[index]).setData(tid, count);
    });
    this.choose();
  }

  protected choose(index = NONE): void {
    // Without an argument no cell matches -1, so all marks are cleared, the name is emptied and
    // the text asks for a choice.
    for (const [at, cell] of this.gCells.entries()) cell.selected = at === index;
    const item = this.gCells[index]?.vo;
    this.gTxtName.text = item?.name ?? '';
    this.gTxtDes.htmlText = item?.des ?? LanguageUtil.getLanguage(TEXT_CHOOSE_FIRST);
    if (item) paintName(this.gTxtName, item.color);
  }

  private makeCell(index: number): SelectPropGrid {
    const cell = new SelectPropGrid();
    this.onTap(cell, () => this.choose(index));
    return cell;
  }

  private onBtnTakeTouchTapHandler(): void {
    if (!this.gBtnTake.enabled) return;
    // findIndex returns -1, which is NONE, when nothing is selected. A cell left over from a
    // longer offer cannot be found here, because choose clears undisplayed cells too.
    const index = this.gCells.findIndex(({ selected }) => selected);
    if (index === NONE) Message.say(TEXT_CHOOSE_FIRST);
    else this.take(index, this.gItems[index]);
  }
}
