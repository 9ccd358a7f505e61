import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import { CellStatus } from './messages';
import { type QiXiGridInfoVo, RomanticQiXiManager } from './RomanticQiXiManager';

const CHOSEN = 'romantic_qixi_json.assign_bg_png';
const ORDINARY = 'romantic_qixi_json.ordinary_bg_png';

/** A cell of the board, with the award that lies there. */
export class RomanticNeedleworkItem extends BaseContainer {
  gImgBg: Image;
  gImgSign: Image;
  /** The plus sign that opens the choice of awards. */
  gImgAdd: Image;
  gImgLight: Image;
  gProp: PropGrid;
  private gCell: QiXiGridInfoVo;

  constructor() {
    super('skins.romanticItemSkin');
    // An animated effect in each of the many cells would be too slow to draw.
    this.gProp.showEffect = false;
    this.onTap(this.gImgAdd, () => this.appDispatcher(EventName.OPEN_ROMANTIC_SELECT_AWARD_PANEL));
  }

  get data(): QiXiGridInfoVo {
    return this.gCell;
  }

  set data(cell: QiXiGridInfoVo) {
    const { index, status, cfgId } = cell;
    const qixi = RomanticQiXiManager.getInstance();
    const isChosen = index <= qixi.getSelectAwardNum;
    const award = isChosen ? qixi.getVoFromId(cfgId) : qixi.getNormalVoFromId(cfgId);
    this.gCell = cell;
    this.showRightBg(false);
    this.gImgBg.source = isChosen ? CHOSEN : ORDINARY;
    this.gImgSign.visible = isChosen;
    this.gImgAdd.visible = isChosen && !award;
    this.gProp.visible = !!award;
    if (!award) return;
    this.gProp.setData(award.tid, award.num);
    if (status === CellStatus.OPEN) this.gProp.hideGouMark2();
    else this.gProp.showGouMark2();
  }

  showRightBg(isLit: boolean): void {
    this.gImgLight.visible = isLit;
  }
}
