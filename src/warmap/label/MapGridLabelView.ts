import { ColorUtil } from '#core/color/ColorUtil';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import type { Rectangle } from '#engine/display/Rectangle';
import type { TextRun } from '#engine/text/TextRun';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Label } from '#ui/text/Label';
import type { TileLabel } from '../scene/sceneParts';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { MARKS, type Mark } from './marks';
import { bossLevels, famousBossName, shownLevel } from './tileNames';

const TEXT_LEVELS = 30125;
const PALE_YELLOW = 0xfff3c0;
const MIDDLE = MapConst.GRID_WIDTH / 2;
const ROW = { y: 76, height: 30 };
/** The round end of the plain plate, on which the level stands. */
const LEVEL_WIDTH = 34;
const PLAIN_GRID = { x: 34, y: 15, width: 1, height: 1 };
const STRIP_GRID = { x: 35, y: 15, width: 3, height: 1 };
const PICTURE_PLATE = { x: 8.2, y: 53, scale: 0.9, nameX: 61.2, nameWidth: 104 };
/** The flag of a royal city that no nation holds. */
const ROYAL_CAMP = 4;

/**
 * The label over a tile: its name, level and marks. Each drag reuses a screenful of labels, so most consist of only two
 * parts.
 */
export class MapGridLabelView extends Container implements TileLabel {
  private gMapVo: MapVo | null = null;
  private readonly gNameBg = this.addChild(new Image());
  private readonly gLvTxt = this.addChild(makeText(18));
  private gNameTxt: Label | null = null;
  private gCityFlag: Image | null = null;
  /** A slot for each entry of `MARKS`. */
  private readonly marks: (Mark | null)[] = MARKS.map(() => null);

  constructor() {
    super();
    this.gLvTxt.width = 31;
    this.gNameBg.touchEnabled = false;
  }

  setTile(tile: MapVo): void {
    if (tile !== this.gMapVo) {
      this.clearGrid();
      this.gMapVo = tile;
      tile.addEventListener(MapVo.MAP_VO_UPDATE, this.updateGridView, this);
    }
    this.updateGridView();
  }

  updateGridView(): void {
    const tile = this.gMapVo;
    if (!tile) return;
    // A label without anything to tell is only hidden: something may appear on its tile before the scene reuses it.
    this.visible = !tile.isSpaceType && !tile.isOutskirtsType;
    if (this.visible) {
      this.showPlate(tile);
      this.refreshCampFlag(tile);
    }
    this.refreshMarks();
  }

  refreshMarks(): void {
    const { gMapVo: tile, marks } = this;
    for (let i = 0; i < marks.length; i++) {
      if (tile && this.visible && MARKS[i].isDue(tile)) {
        marks[i] ??= MARKS[i].make(this, tile);
        marks[i]?.update?.();
      } else {
        marks[i]?.remove();
        marks[i] = null;
      }
    }
    // Hundreds of labels have nothing to tap. With this flag, the search for a touched object skips their parts, and
    // layers without marks as a whole.
    this.touchChildren = marks.some((mark) => mark !== null);
    if (this.touchChildren && this.parent) this.parent.touchChildren = true;
  }

  clearGrid(): void {
    if (!this.gMapVo) return;
    this.gMapVo.removeEventListener(MapVo.MAP_VO_UPDATE, this.updateGridView, this);
    this.gMapVo = null;
    this.refreshMarks();
  }

  private showPlate(tile: MapVo): void {
    const isNameless = tile.isUnionFortType || tile.isPointResourceType || tile.isMonsterType;
    if (tile.isSpecialResourceType) this.showStrip(tile.specialResourceVo?.name ?? '');
    else if (tile.isFieldBossType) this.showStrip(LanguageUtil.getLanguage(TEXT_LEVELS, bossLevels(tile)));
    else if (tile.isTreasureBoxType) this.showStrip(MapConst.getTreasureBoxNameByLv(tile.level));
    else if (tile.isFamousBossType) this.showStrip(famousBossName(tile));
    else if (isNameless && !tile.userName) this.showLevelOnly(tile);
    else this.showLevelAndName(tile);
  }

  private showLevelOnly(tile: MapVo): void {
    const store = WarfareMapManager.getInstance();
    const level = tile.isMonsterType ? store.realManorMaxLvl(tile.level) : shownLevel(tile);
    // The player may attack only monsters up to one level above the last that he has beaten.
    const isTooStrong = tile.isMonsterType && level > store.monsterMaxLv + 1;
    this.putPlate('warMap_json.warMap_lvBg_png', null, 30);
    this.putLevel(level, this.gNameBg.x, isTooStrong ? ColorUtil.RED_NUM : PALE_YELLOW);
    if (this.gNameTxt) this.gNameTxt.text = '';
  }

  private showLevelAndName(tile: MapVo): void {
    const { gNameBg } = this;
    const name = this.putName(nameOf(tile));
    const plate =
      tile.mainCityPlate > 1 ? RoleMsgManager.getInstance().getMainCityPlateVoById(tile.mainCityPlate) : null;
    if (!plate) {
      this.putPlate('warMap_json.warMap_nameBg_png', PLAIN_GRID, LEVEL_WIDTH + name.textWidth + 14);
      this.putLevel(shownLevel(tile), gNameBg.x);
      name.x = gNameBg.x + LEVEL_WIDTH;
      return;
    }
    gNameBg.loadByURL(UrlManager.getMainCityPlateUrl(plate.imgId));
    gNameBg.scale9Grid = null;
    gNameBg.width = Number.NaN;
    gNameBg.scale.set(PICTURE_PLATE.scale);
    gNameBg.position.set(PICTURE_PLATE.x, PICTURE_PLATE.y);
    this.putLevel(shownLevel(tile), PICTURE_PLATE.x + 22);
    // This plate can't grow with the name, so a long name gets smaller.
    name.width = PICTURE_PLATE.nameWidth;
    name.x = PICTURE_PLATE.nameX;
  }

  /** Shows a name without a level. */
  private showStrip(markup: string): void {
    const name = this.putName(HtmlUtil.parser(markup));
    this.putPlate('skin_bg_json.skin_bg_63_png', STRIP_GRID, name.textWidth + 64);
    name.x = MIDDLE - name.textWidth / 2;
    // The text is emptied and not hidden, since hiding a part makes the renderer rebuild the layer.
    this.gLvTxt.text = '';
  }

  private putPlate(source: string, grid: Rectangle | null, width: number): void {
    const { gNameBg } = this;
    if (gNameBg.source !== source) {
      gNameBg.source = source;
      gNameBg.scale9Grid = grid;
      gNameBg.scale.set(1);
    }
    gNameBg.width = width;
    gNameBg.position.set(MIDDLE - width / 2, ROW.y);
  }

  private putLevel(level: number, x: number, colour = PALE_YELLOW): void {
    const { gLvTxt } = this;
    gLvTxt.text = String(level);
    gLvTxt.textColor = colour;
    gLvTxt.x = x;
  }

  private putName(runs: readonly TextRun[]): Label {
    this.gNameTxt ??= this.addChildAt(makeText(18), this.getChildIndex(this.gLvTxt) + 1);
    this.gNameTxt.width = Number.NaN;
    this.gNameTxt.runs = runs;
    return this.gNameTxt;
  }

  private refreshCampFlag(tile: MapVo): void {
    const hasFlag = tile.isCityWarType || tile.isCountryWarType || tile.isRoyalBattleType || tile.isVillageType;
    if (this.gCityFlag) this.gCityFlag.alpha = Number(hasFlag);
    if (!hasFlag) return;
    const camp = tile.camp || (tile.isRoyalBattleType ? ROYAL_CAMP : 0);
    const isMerged = GameManager.getInstance().isMergeServer && camp !== ROYAL_CAMP;
    this.gCityFlag ??= this.addChildAt(Object.assign(new Image(), { x: 20, y: -30, touchEnabled: false }), 0);
    this.gCityFlag.source = isMerged
      ? `warMap_json.warMap_merge_cityFlag_${camp}_png`
      : `warMap_json.warMap_cityFlag_${camp}_png`;
  }
}

function makeText(size: number): Label {
  return Object.assign(new Label(), ROW, {
    size,
    textColor: PALE_YELLOW,
    leastSize: 13,
    wordWrap: false,
    textAlign: 'center',
    verticalAlign: 'middle',
  });
}

function nameOf(tile: MapVo): TextRun[] {
  if (tile.isCityWarType || tile.userName) {
    const name = { text: tile.userName, color: MapConst.getCampColor(tile.camp) };
    return tile.unionName ? [{ text: `[${tile.unionName}]` }, name] : [name];
  }
  const isCity = tile.isCountryWarType || tile.isRoyalBattleType;
  return isCity ? [{ text: tile.mapName }] : HtmlUtil.parser(MapConst.getMapTypeName(tile.type));
}
