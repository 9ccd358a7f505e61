import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type Attempt, attemptFreely } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { paintName } from '#ui/item/paintName';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type CustomPackManager, isFilled } from './CustomPackManager';
import type { CustomPackKind } from './kinds';
import type { CustomItemVo } from './messages';
import type { PickSlot } from './PickSlot';

const TEXT_SAVE = 14075;
const TEXT_PICK_ONE = 996184;
const TEXT_NEXT = 996185;

/**
 * The window in which the player chooses an award for each slot of a pack. Only the cancel button discards his choice.
 */
export abstract class CustomSelectPanel extends PopPanel {
  gGroupArea1: PickSlot;
  gGroupArea2: PickSlot;
  gGroupArea3: PickSlot;
  gImgPropNameBg: Image;
  gTxtPropName: Label;
  gTxtAllDec: Label;
  gTxtDec: Label;
  gGroup: Group;
  gBtnClose0: SimpleButton;
  gBtnNext: SimpleButton;
  private gSlots: readonly PickSlot[];
  private gCells: SelectPropGrid[];
  private candidates: readonly CustomItemVo[];
  private innerId: number;
  private picks: (CustomItemVo | null)[];
  /** The request that saves the picks. While it is waiting, the window shows the new picks and not the saved ones. */
  private saving: Attempt<unknown> | null;
  /** 0 if no slot is selected. */
  private grid: number;

  constructor(
    private readonly kind: CustomPackKind,
    private readonly manager: CustomPackManager,
  ) {
    super('skins.specialNewYearPanelViewSkins', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(392);
  }

  protected override configUI(): void {
    this.gCells = [];
    this.gSlots = [this.gGroupArea1, this.gGroupArea2, this.gGroupArea3];
    for (const [i, slot] of this.gSlots.entries()) this.onTap(slot, () => this.selectGrid(i + 1));
    this.onTap(this.gBtnClose0, () => super.close());
    this.onTap(this.gBtnNext, this.NextOrSave);
  }

  /** `grid` is the slot to select. With 0 the first empty slot is selected. */
  setData(innerId: number, grid: number): void {
    if (!this.saving?.isWaiting || innerId !== this.innerId) this.picks = [...this.manager.picksOf(innerId)];
    this.innerId = innerId;
    this.selectGrid(grid || this.firstEmpty);
  }

  /**
   * The phone's back key closes the window too, so the choice is saved here. There is none as long as the window has no
   * pack.
   */
  override close(): void {
    if (this.isPop && this.picks) this.saveSomeAward();
    super.close();
  }

  /** The first slot without an award, from 1; 0 if all are filled. */
  private get firstEmpty(): number {
    return this.picks.indexOf(null) + 1;
  }

  private selectGrid(grid: number): void {
    this.grid = grid;
    this.candidates = this.manager.getAwardListByGridId(this.innerId, grid);
    this.gGroup.removeChildren();
    this.candidates.forEach(({ tid, count }, i) => {
      this.gCells[i] ??= this.makeCell(i);
      this.gGroup.addChild(this.gCells[i]).setData(tid, count);
    });
    this.updateView();
  }

  private makeCell(index: number): SelectPropGrid {
    const cell = new SelectPropGrid();
    this.onTap(cell, () => this.selectItem(this.candidates[index]));
    return cell;
  }

  private selectItem(candidate: CustomItemVo): void {
    this.picks[this.grid - 1] = candidate;
    this.updateView();
  }

  private updateView(): void {
    const { gCells, gSlots, picks, grid } = this;
    const picked = this.candidates.findIndex((candidate) => candidate === picks[grid - 1]);
    const item = gCells[picked]?.vo;
    for (const [i, cell] of gCells.entries()) cell.selected = i === picked;
    for (const [i, slot] of gSlots.entries()) {
      slot.show(picks[i]);
      slot.selected = i === grid - 1;
    }
    this.gTxtDec.visible = !item;
    this.gImgPropNameBg.visible = !!item;
    this.gTxtPropName.text = item?.name ?? '';
    this.gTxtAllDec.htmlText = item?.des ?? '';
    if (item) paintName(this.gTxtPropName, item.color);
    this.gBtnNext.label = LanguageUtil.getLanguage(isFilled(picks) ? TEXT_SAVE : TEXT_NEXT);
  }

  private NextOrSave(): void {
    const { picks, firstEmpty } = this;
    if (isFilled(picks)) this.close();
    else if (firstEmpty === this.grid) Message.say(TEXT_PICK_ONE);
    else this.selectGrid(firstEmpty);
  }

  private saveSomeAward(): void {
    const list = this.picks.flatMap((pick) => (pick ? { gridId: pick.gridId, id: pick.id } : []));
    const { innerId, kind } = this;
    this.saving = attemptFreely(kind.save, { innerId, list }).until(kind.Selected);
  }
}
