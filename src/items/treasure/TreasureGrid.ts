/*
 * Draws a treasure, or the picture of the kind that belongs in an empty cell, with optional marks
 * for being worn, for being selected and for the level it needs. The marks lie in one container
 * that is added as a frame. Each is switched on its own, so an owner sets the item and then turns
 * on the marks that it wants.
 */
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { PropGrid } from '#ui/item/PropGrid';
import { PropGridType } from '#ui/item/PropGridType';
import { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { CELLS_OF_A_SUIT } from './TreasureCellConfigVo';
import { byLevel } from './treasureTexts';

const STRIP = { x: 17, y: 71, width: 78, height: 25 };

/** A cell with a treasure, or an empty one. */
export class TreasureGrid extends PropGrid {
  /**
   * Has to be created before the pictures, because addPicture puts them into it. The order of the
   * fields below is also the order of drawing, with the selection on top.
   */
  private readonly gMarks = new Container();
  private readonly gImgCell = this.addPicture(null, 16, 16);
  private readonly gImgEquipped = this.addPicture('treasure_json.equipped_png', 16, 16);
  private readonly gImgLimit = this.addPicture('skin_bg_json.skin_bg_10_png', STRIP.x, STRIP.y);
  private readonly gTxtLimit = this.gMarks.addChild(new Label());
  private readonly gImgSelect = this.addPicture('skin_icon_json.skin_icon_27_png', 8, 8);
  private cellId = 0;

  static getTreasureGrid(): TreasureGrid {
    return new TreasureGrid();
  }

  constructor(skin: null | undefined = null, takesTouches = true) {
    super(skin, takesTouches);
    const { gImgLimit, gTxtLimit, gImgSelect } = this;
    this.gPropGridType = PropGridType.TREASURE;
    this.addFrame(this.gMarks);
    gImgLimit.width = STRIP.width;
    gImgLimit.height = STRIP.height;
    gImgLimit.alpha = 0.5;
    gTxtLimit.position.set(STRIP.x, STRIP.y + 2);
    // Two pixels narrower than the strip, so the right-aligned text ends at 17 + 76 = 93, just
    // inside the strip's edge at 95.
    gTxtLimit.width = STRIP.width - 2;
    gTxtLimit.size = 20;
    gTxtLimit.textColor = 0xede2d1;
    gTxtLimit.textAlign = 'right';
    gImgSelect.width = gImgSelect.height = 95;
    // The marks are visible when created, so they have to be hidden here.
    this.selected = false;
    this.equipped = false;
    this.hideLevelLimit();
  }

  get treasureCellId(): number {
    return this.cellId;
  }

  set treasureCellId(id: number) {
    this.cellId = id;
    // Ids run through the six sub-types suit by suit, so the picture follows from the id alone: id
    // 8 gives (7 % 6) + 1 = 2, and id 12 gives 6.
    this.gImgCell.source = `treasure_json.treasure_type1_${((id - 1) % CELLS_OF_A_SUIT) + 1}_png`;
  }

  get selected(): boolean {
    return this.gImgSelect.visible;
  }

  set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }

  set equipped(value: boolean) {
    this.gImgEquipped.visible = value;
  }

  override setDataByPropVo(item: PropVo | null = null): void {
    super.setDataByPropVo(item);
    this.gImgCell.visible = !item;
    this.hideRBTxt();
    // Prepares the text but doesn't show it; that is left to showLevelLimit. With no item the old
    // text stays.
    if (item) this.gTxtLimit.htmlText = byLevel(`Lv.${item.minLv}`, item);
  }

  showLevelLimit(): void {
    this.gImgLimit.visible = this.gTxtLimit.visible = true;
  }

  hideLevelLimit(): void {
    this.gImgLimit.visible = this.gTxtLimit.visible = false;
  }

  /**
   * Brings back the look of an empty cell. The selection, the level strip and the cell id aren't
   * touched here, so an owner that reuses the grid sets them itself.
   */
  override reset(): void {
    super.reset();
    this.gImgCell.visible = true;
    this.equipped = false;
  }

  private addPicture(source: string | null, x: number, y: number): Image {
    const picture = this.gMarks.addChild(new Image());
    picture.source = source;
    picture.position.set(x, y);
    return picture;
  }
}
