import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { finestFirst, TreasureManager } from './TreasureManager';
import { TreasureRow } from './TreasureRow';
import { TEXT_PUT_IN } from './texts';

const TEXT_TAKE_OFF = 7615101;
const TEXT_NONE = 7615103;

interface Offer {
  readonly cellId: number;
  readonly treasure: PropVo;
  readonly isWorn: boolean;
}

class TreasureBagItem extends TreasureRow<Offer> {
  constructor() {
    super();
    this.onTap(this.gBtnReplace, this.choose);
  }

  protected override drawRow(offer: Offer): void {
    const { gBtnReplace, gGrid } = this;
    this.showTreasure(offer.treasure);
    gGrid.showLevelLimit();
    gGrid.equipped = offer.isWorn;
    gBtnReplace.source = offer.isWorn ? 'skin_button_json.skin_button_4_png' : 'skin_button_json.skin_button_5_png';
    gBtnReplace.label = LanguageUtil.getLanguage(offer.isWorn ? TEXT_TAKE_OFF : TEXT_PUT_IN);
  }

  private choose(): void {
    const { cellId, treasure, isWorn } = this.data;
    attempt(() => {
      if (isWorn) this.appDispatcher(EventName.UNDRESS_TREASURE, { cellId });
      else this.appDispatcher(EventName.EQUIP_TREASURE, { cellId, id: treasure.id });
    }).until(EventName.EQUIPPED_TREASURE_UPDATE);
  }
}

/** Shows the treasure in a cell, and the treasures in the bag that fit. */
export class TreasureBagPanel extends PopPanel {
  private readonly gList = new LumScroller(TreasureBagItem, 548, 690, 0, 8);
  private cellId = 0;
  private worn: PropVo | null = null;

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 780);
    this.setSubImgTitle(761503);
    this.addChild(this.gList).position.set(20, 68);
    this.fitTo(this.gList);
  }

  showPanel(cellId: number): void {
    const manager = TreasureManager.getInstance();
    const cell = manager.getTreasureConfig(cellId);
    if (!cell) return;
    const worn = manager.getEquippedTreasureByCellId(cellId);
    this.cellId = cellId;
    this.worn = worn;
    const spare = BagManager.getInstance().getTreasureBySubType(cell.cellType).sort(finestFirst);
    const offers = (worn ? [worn, ...spare] : spare).map((treasure) => ({
      cellId,
      treasure,
      isWorn: treasure === worn,
    }));
    this.open();
    this.gList.updateData(offers, true);
    BeautyTipsManager.showIfNone(this, offers.length, TEXT_NONE, 133, 150);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.EQUIPPED_TREASURE_UPDATE, () => {
      const worn = TreasureManager.getInstance().getEquippedTreasureByCellId(this.cellId);
      if (worn?.id !== this.worn?.id) this.close();
      else this.showPanel(this.cellId);
    });
  }
}
