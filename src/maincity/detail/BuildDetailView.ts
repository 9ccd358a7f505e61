import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { VerticalScroll } from '#ui/list/VerticalScroll';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MainCityManager } from '../city/MainCityManager';
import { MainCityUtil } from '../upgrade/MainCityUtil';
import {
  type BuildDetailViewItem,
  type BuildInfoDetailVo,
  LINE_HEIGHT,
  lineWidth,
  makeCells,
} from './BuildDetailViewItem';
import type { LevelTable } from './levelTables';

const LIST_TOP = 177;
const FRAME = 7;
const HEAD_COLOUR = 0xf2c766;

/** The class of a list's lines, and that of their records. */
export interface DetailLine {
  readonly Item: typeof BuildDetailViewItem;
  readonly Vo: typeof BuildInfoDetailVo;
}

/**
 * The height of the list, which is at most `room`. Only half of the last line is visible, which shows that the list can
 * be scrolled.
 */
const listHeight = (room: number): number => room - ((room + LINE_HEIGHT / 2) % LINE_HEIGHT);

/** The window that lists what a building gives at each level. Each kind of building has its own columns. */
export class BuildDetailView extends PopPanel {
  gImgBuilding: Image;
  gLabDesc: Label;
  gGroupHead: Group;
  private readonly gVerticalScroll: VerticalScroll;

  constructor(
    private readonly table: LevelTable,
    private readonly line: DetailLine,
  ) {
    super('skins.BuildDetailViewSkin', Frame.DIALOG_RISING);
    const [width, height] = table.size;
    const across = lineWidth(table);
    makeCells(table).forEach((cell, i) => {
      cell.textId = table.columns[i].textId;
      cell.textColor = HEAD_COLOUR;
      this.gGroupHead.addChild(cell);
    });
    const room = listHeight(height - LIST_TOP - FRAME);
    const list = new VerticalScroll(across, room, line.Item, 1, across, LINE_HEIGHT);
    list.position.set(this.gGroupHead.x, LIST_TOP);
    this.gVerticalScroll = this.addChild(list);
    this.setSize(width, LIST_TOP + room + FRAME);
  }

  override open(buildId: number): void {
    super.open();
    const { table, gVerticalScroll: list } = this;
    const city = MainCityManager.getInstance();
    const selfLv = city.getBuildLvById(buildId)?.level ?? 1;
    this.setSubImgTitle(MainCityUtil.getTitleIdByBuildId(buildId));
    this.gImgBuilding.loadByURL(UrlManager.getBuildUpIcon(city.getMainCityMapConfigVoById(buildId)?.upLvPic ?? 0));
    this.gLabDesc.text = MainCityUtil.getDescByBuildId(buildId);
    const lines = table.linesOf(buildId).map(({ lv, values }) => new this.line.Vo(table, lv, selfLv, values));
    list.stopAnimation();
    list.setScrollV(0);
    list.updateList(lines, true);
  }

  override deActive(): void {
    super.deActive();
    this.gVerticalScroll.destory();
  }
}
