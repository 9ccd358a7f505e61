/*
 * Draws one floor's awards as a row and lets the player mark one of them on the current floor. The
 * row is given just the floor's number and reads the rest from the manager. A mark is written into
 * `selectId` of the manager's info, where `BanquetSelectPanel` picks it up when the player
 * confirms.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';
import type { Label } from '#ui/text/Label';
import { type NewYearBanquetAwardVo, NewYearBanquetManager } from './NewYearBanquetManager';
import { TEXT_FLOOR } from './texts';

const TEXT_CHOOSE = 7731431;
const TEXT_CHOSEN = 7731432;
const TEXT_FOUND = 7731433;
const TEXT_LATER = 7731434;
/** With more than four awards, they stand closer together, so that a part of the fifth shows that the row scrolls. */
const PITCH = { four: 134, more: 122 };
const SHADED = 0.6;

const text = LanguageUtil.getLanguage;
const banquet = () => NewYearBanquetManager.getInstance();

/** A floor, with the awards from which the player chooses one. */
export class BanquetSelectItem extends BaseItemRenderer<number> {
  gTxtFloor: Label;
  gTxtState: Label;
  gGroup: Group;
  readonly gCells: SelectPropGrid[];
  private awards: readonly NewYearBanquetAwardVo[];

  constructor() {
    super('skins.banquetSelectItem');
    this.gCells = [];
    this.awards = [];
  }

  protected override drawRow(floor: number): void {
    this.awards = banquet().getAwardListByFloor(floor);
    // Cells are kept between drawings and only the surplus is dropped: with five cells and four
    // awards, the fifth goes. `showChoice` relies on this, since it looks up an award for each
    // cell.
    for (const spare of this.gCells.splice(this.awards.length)) spare.removeFromParent();
    const pitch = this.awards.length > 4 ? PITCH.more : PITCH.four;
    for (const [at, { tid, num }] of this.awards.entries()) {
      this.gCells[at] ??= this.addCell(at);
      this.gCells[at].x = at * pitch;
      this.gCells[at].setData(tid, num);
    }
    this.showChoice();
  }

  private get isCurrent(): boolean {
    return banquet().getMyInfo()?.floor === this.data;
  }

  private addCell(at: number): SelectPropGrid {
    const cell = this.gGroup.addChild(new SelectPropGrid());
    // The award is looked up at the time of the tap, because the cell may show another floor's
    // award by then.
    this.onTap(cell, () => this.mark(this.awards[at]));
    return cell;
  }

  private mark({ id, tid }: NewYearBanquetAwardVo): void {
    const info = banquet().getMyInfo();
    // Marking is possible only on the current floor and until a choice is confirmed. Otherwise a
    // tap shows the item's details.
    if (!info || !this.isCurrent || info.id) {
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: 1 });
      return;
    }
    info.selectId = id;
    // Writing `selectId` sends no event, so the row has to refresh itself.
    this.showChoice();
  }

  private showChoice(): void {
    const { floor = 0, id = 0, selectId = 0 } = banquet().getMyInfo() ?? {};
    const found = banquet().foundOn(this.data);
    // A found award goes before a confirmed one, and that before a mere mark. Other floors without
    // a find get 0, the value for none.
    const marked = found || (this.isCurrent ? id || selectId : 0);
    // For a player who has found the award of floor 1 and confirmed one for floor 2, the rows read
    // found, chosen and, from floor 3 on, later.
    const state = found ? TEXT_FOUND : this.data > floor ? TEXT_LATER : id ? TEXT_CHOSEN : TEXT_CHOOSE;
    this.gTxtFloor.text = text(TEXT_FLOOR, this.data);
    this.gTxtState.text = text(state);
    this.gGroup.alpha = this.isCurrent ? 1 : SHADED;
    for (const [at, cell] of this.gCells.entries()) cell.selected = this.awards[at].id === marked;
  }
}
