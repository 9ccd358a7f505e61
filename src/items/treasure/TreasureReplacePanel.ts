/*
 * Offers one treasure to the matching cell of each suit and sends the player's choice on as
 * `EQUIP_TREASURE`. `showPanel` stores the treasure, then `fill` gives it to every row with the
 * cell id that `cellIdOf` works out from the suit and the sub-type. A row remembers that pair as
 * its `wish` and hands it back through the callback when its button is tapped.
 * `EQUIPPED_TREASURE_UPDATE` refills the rows and is also the event up to which the attempt in
 * `replace` runs.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { cellIdOf, SUIT_COUNT } from './TreasureCellConfigVo';
import { TreasureManager } from './TreasureManager';
import { TreasureRow } from './TreasureRow';
import { TEXT_OPENS_AT, TEXT_PUT_IN } from './texts';

const TEXT_REPLACE = 7615100;
const TEXT_EMPTY = 7615102;
/** The name stands above the attributes, or in the middle of a row that has none. */
const NAME_Y = 24;
const NAME_ALONE_Y = 70;

interface Wish {
  readonly cellId: number;
  readonly id: number;
}

/** A row with one suit's cell for the treasure, and what the cell holds now. */
export class TreasureReplaceItem extends TreasureRow<never> {
  private wish: Wish;

  constructor(onReplace: (wish: Wish) => void) {
    super();
    this.onTap(this.gBtnReplace, () => onReplace(this.wish));
  }

  set index(suit: number) {
    this.gImgTitle.source = `treasure_json.replace_suit_bg_${suit}_png`;
  }

  setData({ id, subtype }: PropVo, cellId: number): void {
    const manager = TreasureManager.getInstance();
    const isOpen = manager.checkTreasureCellOpen(cellId);
    const worn = isOpen ? manager.getEquippedTreasureByCellId(cellId) : null;
    // The tap handler reads this field at the moment of the tap, so each fill must replace it, or
    // the button would send an earlier treasure.
    this.wish = { cellId, id };
    this.showTreasure(worn);
    // This must follow `showTreasure`, which has just blanked the name. A locked cell stays
    // nameless and shows its opening level further down instead.
    if (isOpen && !worn) this.gTxtName.text = LanguageUtil.getLanguage(TEXT_EMPTY);
    this.gTxtName.y = worn ? NAME_Y : NAME_ALONE_Y;
    // For sub-type 3, an open empty cell shows `treasure_type1_3_png` and a locked one
    // `treasure_type1_3_lock_png`.
    this.gImgEmpty.source = worn ? null : `treasure_json.treasure_type1_${subtype}${isOpen ? '' : '_lock'}_png`;
    this.gBtnReplace.visible = isOpen;
    this.gBtnReplace.label = LanguageUtil.getLanguage(worn ? TEXT_REPLACE : TEXT_PUT_IN);
    this.gTxtLimit.text = isOpen ? '' : LanguageUtil.getLanguage(TEXT_OPENS_AT, manager.getCellOpenLevel(cellId));
  }
}

/** Lists the cells into which a treasure fits, one of each suit. */
export class TreasureReplacePanel extends PopPanel {
  private readonly rows: readonly TreasureReplaceItem[];
  private treasure: PropVo;

  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(588, 780);
    this.setSubImgTitle(210);
    this.rows = Array.from({ length: SUIT_COUNT }, (_, at) => {
      const row = this.addChild(new TreasureReplaceItem((wish) => this.replace(wish)));
      row.index = at + 1;
      // The rows stand at y 68, 242, 416 and so on.
      row.position.set(20, 68 + 174 * at);
      return row;
    });
  }

  showPanel(treasure: PropVo): void {
    this.treasure = treasure;
    this.open();
    this.fill();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.EQUIPPED_TREASURE_UPDATE, this.fill);
  }

  private replace(wish: Wish): void {
    this.closeAfter(attempt(EventName.EQUIP_TREASURE, wish).until(EventName.EQUIPPED_TREASURE_UPDATE));
  }

  private fill(): void {
    // Suits count from 1 but the array from 0, hence the added 1, as in the constructor.
    for (const [at, row] of this.rows.entries()) row.setData(this.treasure, cellIdOf(at + 1, this.treasure.subtype));
  }
}
