import { Image } from '#core/picture/Image';
import type { Point, Size } from '#engine/display/DisplayObject';
import { Group } from '#engine/layout/Group';
import { RowLayout } from '#engine/layout/LineLayout';
import { ImageFront } from '#ui/text/ImageFront';
import { MARK_SCALE } from './markScale';

const MIN_WIDTH = 103;
const HEIGHT = 20;
const ROW_HEIGHT = 23;
/** The slope of the buildings' walls, along which the name is written. */
const SLANT = -26.5;
const LEVEL_FONT = 'mainCityItemLv';
const LEVEL_SPACING = -7;

/** A building's name, its level, and an arrow while it could be upgraded. */
export class NamePlate extends Group {
  private readonly gImgNameBg = this.addChild(new Image('mainCityMap_json.mainCityMap_nameBg_png'));
  private readonly row = this.addChild(new Group());
  private readonly gImgName = this.row.addChild(new Image());
  private readonly gImageFontLevel = this.row.addChild(new ImageFront());
  private readonly gBgCanUpLv = this.row.addChild(new Image('mainCityMap_json.mapItem_levelUp_png'));
  private shownLevel = 0;

  constructor() {
    super();
    this.pivot.set(69, 10);
    this.angle = SLANT;
    this.scale.set(MARK_SCALE, MARK_SCALE);
    this.gImgNameBg.scale9Grid = { x: 16, y: 3, width: 91, height: 21 };
    this.gImgNameBg.anchors = { left: -10, right: -10, top: -4 };
    this.row.layout = new RowLayout({ gap: 1, vertical: 'center' });
    this.row.height = ROW_HEIGHT;
    this.row.anchors = { horizontalCenter: 0, top: -3 };
    this.gImgName.addEventListener(Image.RES_READY, this.fitName, this);
    this.gBgCanUpLv.width = 19;
    this.gBgCanUpLv.height = 22;
    this.gImageFontLevel.visible = false;
    this.gBgCanUpLv.visible = false;
  }

  override get contentSize(): Size {
    return { width: Math.max(MIN_WIDTH, this.row?.width ?? 0), height: HEIGHT };
  }

  /** Shows the picture of the name. It has the same number as the building's picture. */
  setName(pic: number): void {
    this.gImgName.source = `mainCityMap_json.mainCityMap_name_${pic}_png`;
  }

  /** The level that is shown; 0 for a building without levels. */
  get level(): number {
    return this.shownLevel;
  }

  set level(level: number) {
    if (level === this.shownLevel) return;
    this.shownLevel = level;
    this.gImageFontLevel.visible = level > 0;
    this.gImageFontLevel.setText(level, LEVEL_FONT, LEVEL_SPACING);
  }

  get canUpgrade(): boolean {
    return this.gBgCanUpLv.visible;
  }

  set canUpgrade(can: boolean) {
    this.gBgCanUpLv.visible = can;
  }

  isAt(onStage: Point): boolean {
    const { x, y } = this.gImgNameBg.toLocal(onStage);
    return this.visible && this.gImgNameBg.covers(x, y);
  }

  /** Scales the name's picture to the height of the row, since it may have a higher resolution. */
  private fitName(): void {
    const { width, height } = this.gImgName.contentSize;
    this.gImgName.height = ROW_HEIGHT;
    this.gImgName.width = height && (width * ROW_HEIGHT) / height;
  }
}
