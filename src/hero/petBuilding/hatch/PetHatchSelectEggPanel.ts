/*
 * Offers the eggs of the hatching table and puts the chosen one into a nest. A tap on an egg sends
 * `PET_HATCH_SELECT_EGG` with its template; the panel listens for it while active and calls
 * `choose`, which marks the cell and fills in the time and the odds. `nestId` and `eggId` hold the
 * choice until `start` sends both. The cells are made once, with the panel, and follow the bag by
 * themselves.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { sampleOf } from '#items/prop/propOf';
import { tellShortage } from '#items/shortage/tellShortage';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { GetWayPanel } from '#ui/reward/GetWayPanel';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DIMMED } from '../../pet/cells/PetHeadItem';
import { M_PET_HATCH_ADD_EGG } from '../messages';
import { PetHatchManager } from './PetHatchManager';

const TITLE = 356;
const TEXT_TIME = 14396;
const TEXT_CHOOSE_FIRST = 14397;

/** An egg to choose. If the player has none, it shows ways to get eggs. */
class PetHatchSelectEggItem extends BaseContainer {
  gItem: PropGrid;
  gImgChosen: Image;
  gGroupWays: Group;
  gTxtName: Label;
  gBtnCompose: SimpleButton;

  /**
   * A `tid` of 0 makes the cell with the ways to get eggs, which shows no item.
   */
  constructor(readonly tid = 0) {
    super('skins.petHatchSelectEggItem');
    const hatching = PetHatchManager.getInstance();
    this.gItem.visible = tid > 0;
    this.gGroupWays.visible = !tid;
    this.gBtnCompose.visible = !!hatching.getEggComposeCfgVo(tid);
    this.onTap(this.gBtnCompose, () => this.appDispatcher(EventName.OPEN_PET_HATCH_COMPOSE_PANEL, tid));
    this.onTap(this.gGroupWays, () => GetWayPanel.show(hatching.getWayList));
  }

  set select(value: boolean) {
    this.gImgChosen.visible = value;
    // White leaves the item's own colours unchanged, which takes the dimming away again.
    this.gItem.tint = value ? DIMMED : 0xffffff;
  }

  override active(): void {
    super.active();
    // The cell without an egg has no count to show, so it does not follow the bag.
    if (!this.tid) return;
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { tid, gItem } = this;
    gItem.setData(tid);
    gItem.updateTxtCount(`x${BagManager.getInstance().getPropCountByTid(tid)}`);
    gItem.setCallBack(() => this.appDispatcher(EventName.PET_HATCH_SELECT_EGG, tid));
    this.gTxtName.htmlText = sampleOf(tid).colorName;
  }
}

/** Lets the player choose an egg for a nest. */
export class PetHatchSelectEggPanel extends PopPanel {
  gGroupEggs: Group;
  gTxtTime: Label;
  gTxtOdds: Label;
  gBtnStart: SimpleButton;
  gBtnBuy: SimpleButton;
  private readonly hatching = PetHatchManager.getInstance();
  private readonly cells = this.hatching.eggHatchCfgVoList.map(({ tid }) => new PetHatchSelectEggItem(tid));
  private nestId = 0;
  private eggId = 0;

  constructor() {
    super('skins.petHatchSelectEggPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    // The cell with the ways is added last and stays out of `cells`, so `choose(0)` clears every
    // mark and does not select it.
    for (const cell of [...this.cells, new PetHatchSelectEggItem()]) this.gGroupEggs.addChild(cell);
    // Shrinks the row to a width of 560 but never enlarges it. Each cell takes 134, less 10 after
    // the last one: four cells need 526 and keep the scale 1, five need 660 and get about 0.85.
    this.gGroupEggs.scale.set(Math.min(1, 560 / (134 * this.gGroupEggs.children.length - 10)));
    this.onTap(this.gBtnStart, this.start);
    this.onTap(this.gBtnBuy, () =>
      this.appDispatcher(EventName.OPEN_BUY_VIEW_BY_ID, { id: this.eggId, type: PropShopType.FAST_BUY }),
    );
  }

  show(nestId: number): void {
    this.nestId = nestId;
    // Drops the choice made for an earlier nest. It is a direct call because the listener is added
    // only in `active`.
    this.choose(0);
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.PET_HATCH_SELECT_EGG, ({ data }) => this.choose(data));
  }

  private choose(tid: number): void {
    const egg = this.hatching.getEggCfgVo(tid);
    this.eggId = tid;
    for (const cell of this.cells) cell.select = cell.tid === tid;
    this.gTxtTime.htmlText = egg
      ? LanguageUtil.getLanguage(TEXT_TIME, TimeUtil.getTimeStrBySeconds(egg.hatchTime))
      : '';
    this.gTxtOdds.htmlText = egg?.desc ?? '';
    this.gBtnBuy.visible = this.hatching.canBuyEggList.includes(tid);
    // With the buy button hidden, the start button moves left from 314 to 194.
    this.gBtnStart.x = this.gBtnBuy.visible ? 314 : 194;
  }

  /**
   * An egg that the player does not own can be chosen too, to read its details or to buy it, so
   * the count in the bag is tested only here. Without one, the shortage is told and nothing is
   * sent.
   */
  private start(): void {
    const { nestId: id, eggId } = this;
    if (!eggId) Message.say(TEXT_CHOOSE_FIRST);
    else if (BagManager.getInstance().getPropCountByTid(eggId) > 0)
      this.closeAfter(attempt(EventName.SEND_PET_HATCH_ADD_EGG, { id, eggId }).until(M_PET_HATCH_ADD_EGG));
    else tellShortage({ tid: eggId, count: 1 });
  }
}
