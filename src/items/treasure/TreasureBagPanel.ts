/*
 * Lists what can be done with one cell: take off the worn treasure or put in one from the bag.
 * showPanel stores the cell and fills the list, and later changes to the bag or to worn treasures
 * fill it again. A tapped row hands its offer to choose, which sends an event; TreasureController
 * turns that into a request to the server. The panel changes no state itself.
 */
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

/**
 * One row of the list. It carries its cell, so a choice needs nothing but the offer.
 */
interface Offer {
  readonly cellId: number;
  readonly treasure: PropVo;
  readonly isWorn: boolean;
}

class TreasureBagItem extends TreasureRow<Offer> {
  constructor(onChoose: (offer: Offer) => void) {
    super();
    // The data is read at the moment of the tap, so the callback gets the offer that the row then
    // holds.
    this.onTap(this.gBtnReplace, () => onChoose(this.data));
  }

  protected override drawRow(offer: Offer): void {
    const { gBtnReplace, gGrid } = this;
    this.showTreasure(offer.treasure);
    gGrid.showLevelLimit();
    gGrid.equipped = offer.isWorn;
    gBtnReplace.source = offer.isWorn ? 'skin_button_json.skin_button_4_png' : 'skin_button_json.skin_button_5_png';
    gBtnReplace.label = LanguageUtil.getLanguage(offer.isWorn ? TEXT_TAKE_OFF : TEXT_PUT_IN);
  }
}

/** Shows the treasure in a cell, and the treasures in the bag that fit. */
export class TreasureBagPanel extends PopPanel {
  private readonly gList: LumScroller;
  private cellId: number;

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 780);
    this.setSubImgTitle(761503);
    this.gList = new LumScroller(() => new TreasureBagItem((offer) => this.choose(offer)), 548, 690, 0, 8);
    this.addChild(this.gList).position.set(20, 68);
    this.fitTo(this.gList);
  }

  /**
   * A cell without a configuration is ignored, and the panel doesn't open. The id has to be set
   * before fill, which reads it.
   */
  showPanel(cellId: number): void {
    if (!TreasureManager.getInstance().getTreasureConfig(cellId)) return;
    this.cellId = cellId;
    this.open();
    this.fill(true);
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(EventName.EQUIPPED_TREASURE_UPDATE, this.fill);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.fill);
  }

  private fill(fromStart = false): void {
    const { cellId } = this;
    const manager = TreasureManager.getInstance();
    // A worn treasure isn't in the bag, so it is fetched separately and placed above the sorted
    // rest, whatever its quality.
    const worn = manager.getEquippedTreasureByCellId(cellId);
    const type = manager.getTreasureConfig(cellId)?.cellType ?? 0;
    const spare = BagManager.getInstance().getTreasureBySubType(type).sort(finestFirst);
    const offers = (worn ? [worn, ...spare] : spare).map((treasure) => ({
      cellId,
      treasure,
      isWorn: treasure === worn,
    }));
    this.gList.updateData(offers, fromStart);
    BeautyTipsManager.showIfNone(this, offers.length, TEXT_NONE, 133, 150);
  }

  private choose({ cellId, treasure, isWorn }: Offer): void {
    const change = () => {
      // A treasure from the bag is sent straight to the cell even if another is worn there; no
      // separate order to take that one off comes first.
      if (isWorn) this.appDispatcher(EventName.UNDRESS_TREASURE, { cellId });
      else this.appDispatcher(EventName.EQUIP_TREASURE, { cellId, id: treasure.id });
    };
    // EQUIPPED_TREASURE_UPDATE is sent once the server's answer has been stored, for putting in as
    // well as for taking off, so it marks the success of both.
    this.closeAfter(attempt(change).until(EventName.EQUIPPED_TREASURE_UPDATE));
  }
}
