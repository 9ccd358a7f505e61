/*
 * Offers the move items that the player owns or can buy at once, for one target tile. A tap on an
 * owned item's row comes back through a callback to `ask`, which shows the question that belongs
 * to the item. The order to move goes out as an event after the player has agreed.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TEXT_CANCEL, TEXT_OK } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { Alert } from '#ui/alert/Alert';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapPoint } from '../tile/MapConst';
import { MapMoveCityViewItem } from './MapMoveCityViewItem';
import { MoveItem } from './moveItems';

const TEXT_TARGET = 7503001;
const QUESTION_TEXTS = [
  [MoveItem.ANYWHERE, 32609],
  [MoveItem.WITHIN_AREA, 32610],
  [MoveItem.BY_LOT, 32611],
] as const;
const WIDTH = 588;
const FOOT = 32;

const isAvailable = (tid: number) =>
  PropShopManager.getInstance().fastBuyOffer(tid) !== null || BagManager.getInstance().getPropCountByTid(tid) > 0;

/** Lets the player choose the item with which his city moves to an empty tile. */
export class MapMoveCityView extends PopPanel {
  gTxtTarget: Label;
  gTxtEmpty: Label;
  gRows: Group;

  constructor() {
    super('skins.MapMoveCityViewSkin', { ...Frame.DIALOG_RISING, showCloseArea: false });
    this.setSubImgTitle(177);
  }

  override deActive(): void {
    super.deActive();
    this.gRows.removeChildren();
  }

  showPanel(target: MapPoint): void {
    const rows = QUESTION_TEXTS.filter(([tid]) => isAvailable(tid));
    this.gTxtTarget.htmlText = LanguageUtil.getLanguage(TEXT_TARGET, StringUtil.getPosStr(target.x, target.y));
    this.gTxtEmpty.visible = !rows.length;
    // The window may be shown again while it is open, so the rows of the last target go first.
    this.gRows.removeChildren();
    for (const [tid, question] of rows) {
      this.gRows.addChild(new MapMoveCityViewItem(tid, () => this.ask(question, tid, target)));
    }
    // Two rows take 2 * 122 + 32 = 276 below the top of the list. Without rows the height of one
    // is kept.
    this.setSize(WIDTH, this.gRows.y + Math.max(1, rows.length) * MapMoveCityViewItem.PITCH + FOOT);
    this.open();
  }

  /**
   * The window closes as soon as the question appears, so a cancelled move leaves neither open.
   * The target and its area are fixed here, before the answer.
   */
  private ask(question: number, propId: number, { x, y }: MapPoint): void {
    const { getLanguage } = LanguageUtil;
    const areaId = WarfareMapManager.getInstance().getMapAreaIdByGridPos(x, y);
    const move = () => this.appDispatcher(EventName.MAP_MOVE_CITY, { posX: x, posY: y, propId, areaId });
    Alert.show({ text: getLanguage(question), yes: getLanguage(TEXT_OK), onYes: move, no: getLanguage(TEXT_CANCEL) });
    this.close();
  }
}
