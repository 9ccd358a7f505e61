/*
 * Lists the ranks the manager knows, one row each, with hat, name, bonuses and daily salary.
 * Opening the window copies the ranks, sorts them by level and hands them to the list, whose rows
 * are drawn by the renderer; closing empties the list again. Bonuses and salary come from the
 * server's record, while the name is looked up by level in the client's table.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { AttConst } from '#hero/att/AttConst';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { MilitaryRankManager } from './MilitaryRankManager';
import type { MilitaryRankCfgMsgVo } from './rankRecords';

/**
 * The scroll position is computed from this, so it has to equal the distance between two rows of
 * the list.
 */
const ROW_HEIGHT = 164;

class MilitaryAllPrivilegeItem extends BaseItemRenderer<MilitaryRankCfgMsgVo> {
  gImgOwn: Image;
  gImgHat: Image;
  gTxtName: Label;
  gTxtBonuses: Label;
  gScroller: Scroller;
  gShelf: Group;
  gSalary: PropRow;

  constructor() {
    super('skins.MilitaryRankAllPrivilegeItem');
  }

  protected override drawRow(rank: MilitaryRankCfgMsgVo): void {
    if (!rank) return;
    const { lvl, propertys, props } = rank;
    this.gImgOwn.visible = lvl === RoleManager.selfPlayerVo.militaryLvl;
    this.gImgHat.source = UrlManager.getMilitaryRankHatUrl(lvl);
    this.gTxtName.text = MilitaryRankManager.getInstance().getCfgVoByLv(lvl)?.militaryName ?? '';
    this.gTxtBonuses.htmlText = propertys
      .map(
        ({ type, value }) =>
          HtmlUtil.color(`${AttConst.getAttName(type)}：`, '#D6CEAD') + AttConst.getAttValue(type, value, '#FFFFFF', 0),
      )
      .join('\n');
    this.gSalary.swap(props);
    // The shelf grows with the number of items: three at a pitch of 100 take 300.
    this.gShelf.width = props.length * this.gSalary.pitchX;
    // Rows are reused while the list scrolls, so a row would otherwise keep the position to which
    // the salary of another rank was scrolled.
    this.gScroller.scrollH = 0;
  }
}

/** The window with the bonuses and salaries of all ranks. */
export class MilitaryRankSalaryPanel extends PopPanel {
  private gList: LumScroller;

  constructor() {
    super('skins.MilitaryRankSalaryView', Frame.MAIN);
    this.setImgTitle(263);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(MilitaryAllPrivilegeItem, 616, 0, 0, 6));
    this.gList.anchors = { left: 12, top: 136, bottom: 42 };
  }

  override active(): void {
    super.active();
    const ranks = [...MilitaryRankManager.getInstance().militaryRankCfgDic.values()].sort((a, b) => a.lvl - b.lvl);
    this.gList.updateData(ranks, true);
    // Scrolls to the player's next rank.
    const end = Math.max(0, ROW_HEIGHT * ranks.length - this.gList.height);
    // The rows are sorted from the lowest, so with levels that start at 1 and have no gaps, the
    // level is also the index of the next rank: at level 2 the offset is 328, where rank 3 begins.
    // The cap keeps the last rows at the bottom edge.
    this.gList.scrollV = Math.min(end, ROW_HEIGHT * RoleManager.selfPlayerVo.militaryLvl);
  }

  override deActive(): void {
    super.deActive();
    this.gList.updateData([]);
  }
}
