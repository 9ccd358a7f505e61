/*
 * Shows a fragment item in a tip and lets the player make something of it. `setTips` stores the
 * item through `begin`, then picks a layout by subtype: `showPiece` presents the finished piece
 * and leads to the forge, `showDebris` shows the plain header for composing. Both return the y for
 * the next part, from which the picker, the buttons and the final size follow. A tap on the main
 * button runs `use`, which opens the forge or sends a compose event, and bag updates refresh the
 * count, the picker and the button.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import { ColorUtil } from '#core/color/ColorUtil';
import { HandlerType } from '#core/const/HandlerType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { PropConst } from '#items/prop/PropConst';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import { DebrisSubType, PropEquipSubType } from '#items/prop/subtypes';
import { gathered } from '../item/itemState';
import { Message } from '../message/Message';
import { HtmlUtil } from '../text/HtmlUtil';
import { Label } from '../text/Label';
import { FinishedPieceView } from './FinishedPieceView';
import { ItemTips } from './ItemTips';
import { TEXT_COMPOSE, TEXT_NOTHING_LEFT } from './texts';
import { tipQuestions } from './tipQuestions';

const TEXT_TO_FORGE = 66078;
const TEXT_MAKES = 30032;
const TEXT_FIGHT = 44047;
const TEXT_TOO_FEW = 31014;
const COMPOSE_COLOR = 0xfeff8c;
const FORGE_COLOR = 0xffffff;

/** For each kind of equipment, the tab of the forge where it is made, and the number of its table there. */
const FORGES: Readonly<Record<number, { readonly tab: number; readonly table: number }>> = {
  [PropEquipSubType.BAOWU]: { tab: 1, table: 0 },
  [PropEquipSubType.ZHANMA]: { tab: 2, table: 1 },
};

/**
 * The tips of fragments, with a button to put them together. For fragments of treasures and war horses, the button
 * opens the forge.
 */
export class DebrisTips extends ItemTips {
  private gTxtFight: Label;
  private gPiece: FinishedPieceView;
  private showsCost: boolean;

  static getInstance(): DebrisTips {
    return single(DebrisTips);
  }

  /** Shows the tips of an item. With `showCost`, the cell shows how many the player has and how many he needs. */
  static showTips(item: PropVo, showCost = false): void {
    DebrisTips.getInstance().setTips(item, showCost);
  }

  protected override configUI(): void {
    super.configUI();
    // These parts lie below all others, since the ways to get the item may slide out over them.
    this.gPiece = this.addChildAt(new FinishedPieceView(), 0);
    this.gTxtFight = this.addChildAt(new Label(), 0);
    this.gTxtFight.size = 22;
    this.gTxtFight.textColor = ColorUtil.REDYELLOW_NUM;
    this.gTxtFight.x = 128;
  }

  override deActive(): void {
    super.deActive();
    this.gPiece.clear();
  }

  /**
   * `begin` must run first, since `isForForge`, `isComposed` and `total` read the item that it
   * stores. It also hides the line, the picker and the buttons, so the code below only shows what
   * this item needs.
   */
  setTips(item: PropVo, showCost = false): void {
    this.begin(item);
    this.showsCost = showCost;
    this.gHeader.gPropGrid.showCost = showCost;
    const { gBtnUse, gPicker, isForForge } = this;
    this.gTxtFight.visible = isForForge;
    let y = isForForge ? this.showPiece() : this.showDebris();
    let composes = false;
    if (item.id && isForForge) {
      composes = true;
      gBtnUse.enabled = true;
    } else if (item.id && this.isComposed) {
      composes = true;
      gBtnUse.enabled = this.total > 0;
      // Both arguments are the total, so the picker starts at the largest count.
      gPicker.offer(this.total, this.total);
      y = this.addPicker(this.addLine(y));
    }
    // An item without an id gets no button to compose or forge, as `addButtons` skips null.
    y = this.addButtons(y, this.getButton, this.sellButton, composes ? gBtnUse : null);
    this.setSize(ItemTips.WIDTH, y);
  }

  /**
   * The number of whole pieces that the fragments suffice for: 25 with a need of 10 give 2. A need
   * of 0 gives 0 instead of a division by zero.
   */
  protected get total(): number {
    if (!this.isComposed) return this.held;
    const { have, need } = gathered(this.gVo);
    return need > 0 ? Math.floor(have / need) : 0;
  }

  protected use(): void {
    const { gVo, gPicker, gBtnUse, isForForge } = this;
    const { count, total } = gPicker;
    // A tap that arrives while the button is disabled gets a message instead of an action.
    if (!gBtnUse.enabled) Message.say(TEXT_TOO_FEW);
    else if (isForForge) this.openForge();
    else if (total <= 0) Message.say(TEXT_NOTHING_LEFT);
    else {
      this.appDispatcher(EventName.COMPOSE_PROP_BY_ID, { id: gVo.tid, count });
      // If the whole offer is used up, nothing is left to choose and the tip closes. Otherwise it
      // stays open for the rest.
      if (count >= total) this.tweenClose();
      else gPicker.takeAway();
    }
  }

  protected override onBagUpdate(): void {
    // The base method writes the held number into the cell, so the price has to be set after it.
    super.onBagUpdate();
    // In this case, the cell's count is a price.
    if (this.showsCost) this.gHeader.gPropGrid.setCount(this.gVo.count);
    this.gBtnUse.enabled = this.isForForge || this.total > 0;
  }

  private get isForForge(): boolean {
    return this.gVo.subtype === DebrisSubType.NO_COMPOUND;
  }

  private get isComposed(): boolean {
    return PropConst.isCanComposeSoulStone(this.gVo);
  }

  private showDebris(): number {
    const { gVo, gHeader, gBtnUse } = this;
    this.gPiece.clear();
    gHeader.show(gVo);
    this.gPicker.isComposing = true;
    gBtnUse.label = LanguageUtil.getLanguage(TEXT_COMPOSE);
    gBtnUse.labelColor = COMPOSE_COLOR;
    return gHeader.centre();
  }

  /** Shows the item that can be made of the fragments. */
  private showPiece(): number {
    const { gVo, gHeader, gBtnUse, gTxtFight } = this;
    // The first two parameters are the template id of the finished piece and the number of
    // fragments it takes. Missing ones become 0.
    const [tid = 0, need = 0] = gVo.effectParam;
    const items = PropManager.getInstance();
    const count = HtmlUtil.color(need, ColorUtil.getPropColorStr(ColorType.GREEN));
    const name = HtmlUtil.color(items.getPropConfigData(tid)?.name ?? '', ColorUtil.getPropColorStr(gVo.color));
    gHeader.show(gVo, LanguageUtil.getLanguage(TEXT_MAKES, count, name));
    gTxtFight.text = LanguageUtil.getLanguage(TEXT_FIGHT) + (items.getEquipPropConfigData(tid)?.baseFight ?? 0);
    gTxtFight.y = gHeader.leanAll();
    gBtnUse.label = LanguageUtil.getLanguage(TEXT_TO_FORGE);
    gBtnUse.labelSize = 22;
    gBtnUse.labelColor = FORGE_COLOR;
    // The line is 34 below the fight text, but at least at 166. A text at 150 puts it at 184 and
    // the piece at 208; a text at 120 puts them at 166 and 190.
    const y = Math.max(166, gTxtFight.y + 34);
    this.addLine(y);
    this.gPiece.y = y + 24;
    return this.gPiece.y + this.gPiece.show(tid, gVo.fuseLv) + 20;
  }

  private openForge(): void {
    const [tid = 0] = PropManager.getInstance().getPropConfigData(this.gVo.tid)?.effectParam ?? [];
    // The subtype of the finished piece, not that of the fragment, picks the forge.
    const forge = FORGES[PropManager.getInstance().getPropConfigData(tid)?.subtype ?? 0];
    // The tip closes even if no forge is listed for the piece.
    this.tweenClose();
    if (!forge) return;
    const { tab, table } = forge;
    HandlerUtil.doHandler(HandlerType.OPEN_FORGE_PANEL, [tab, tipQuestions.forgePageOf(table, tid), tid]);
  }
}
