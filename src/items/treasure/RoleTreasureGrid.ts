/*
 * Draws one treasure cell in the state that the city level, the worn treasure and the bag give it.
 * Setting the cell id or the treasure leads to drawCell, which reads the cell's configuration from
 * TreasureManager and ends with checkBubble. The bubble can also be refreshed alone through
 * checkBubble, when just the bag has changed.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Container } from '#engine/display/Container';
import { PropGrid } from '#ui/item/PropGrid';
import { PropGridType } from '#ui/item/PropGridType';
import { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { TreasureManager } from './TreasureManager';
import { TEXT_OPENS_AT } from './texts';

/**
 * A treasure cell on the player's page. It shows the treasure, the kind that fits, or the level that opens the cell.
 */
export class RoleTreasureGrid extends PropGrid {
  /**
   * Must stay the first of these fields, because the initializers below add their pictures to it.
   */
  private readonly gMarks = new Container();
  private readonly gImgCell = this.gMarks.addChild(new Image());
  private readonly gImgPlus = this.gMarks.addChild(new Image('treasure_json.plus_png'));
  private readonly gTxtLock = this.gMarks.addChild(new Label());
  private cellId = 0;

  constructor() {
    super(null, false);
    const { gTxtLock } = this;
    this.gPropGridType = PropGridType.TREASURE;
    this.addFrame(this.gMarks);
    this.gImgCell.position.set(16);
    this.gImgPlus.position.set(38);
    gTxtLock.y = 75;
    gTxtLock.width = 112;
    gTxtLock.size = 18;
    gTxtLock.textColor = 0xede2d1;
    gTxtLock.stroke = 2;
    gTxtLock.strokeColor = 0x140d08;
    gTxtLock.textAlign = 'center';
    this.touchEnabled = true;
    this.touchArea = true;
  }

  get treasureCellId(): number {
    return this.cellId;
  }

  set treasureCellId(id: number) {
    this.cellId = id;
    this.drawCell();
  }

  override setDataByPropVo(item: PropVo | null = null): void {
    super.setDataByPropVo(item);
    this.hideRBTxt();
    this.drawCell();
  }

  checkBubble(): void {
    // The manager also checks the level of the whole suit, so a cell can look open here and still
    // get no plus sign.
    const waits = !this.propVo && TreasureManager.getInstance().isCellAddBubble(this.cellId);
    this.gImgPlus.visible = waits;
    if (waits) this.addBubble(80, 0);
    else this.removeBubble();
  }

  private drawCell(): void {
    const manager = TreasureManager.getInstance();
    const cell = manager.getTreasureConfig(this.cellId);
    // Until an id with a configuration is set, nothing is drawn; the id starts at 0.
    if (!cell) return;
    const isOpen = manager.checkTreasureCellOpen(cell.id);
    this.gTxtLock.text = isOpen ? '' : LanguageUtil.getLanguage(TEXT_OPENS_AT, cell.cellNeedLv);
    // A locked cell keeps its picture in any case, while an open one shows it only when empty,
    // since the treasure takes its place. If a cell needs level 30, a city of level 29 gives the
    // locked picture and the text with 30.
    this.gImgCell.visible = !isOpen || !this.propVo;
    this.gImgCell.source = `treasure_json.treasure_type2_${cell.cellType}${isOpen ? '' : '_lock'}_png`;
    this.checkBubble();
  }
}
