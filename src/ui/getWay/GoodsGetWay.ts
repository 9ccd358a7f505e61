/*
 * Fills one shared tips window with an item's header and a button for each way to get it.
 * `setTips` lays the parts out from top to bottom with a running `y` and reuses the buttons of
 * earlier items. A tap closes the tips and hands the way to `HandlerUtil`, together with the id of
 * the item shown last.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { leadsToScene } from '#guide/functionOpen/followJump';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import type { PropLinkFunConfigVo } from '#items/prop/configs';
import type { PropVo } from '#items/prop/PropVo';
import { Label } from '../text/Label';
import { TipsHeader } from '../tips/TipsHeader';
import { BaseTips } from '../window/BaseTips';
import { PopPanelManager } from '../window/PopPanelManager';
import { GooodsGetWayItem } from './GooodsGetWayItem';
import { waysOf } from './waysOf';

const TEXT_TITLE = 92001;
const WIDTH = 465;
const TITLE_HEIGHT = 36;
const PITCH = 60;
const ORNAMENT = 'skin_bg_json.skin_bg_47_png';

/** Tips that show where the player can get an item. */
export class GoodsGetWay extends BaseTips {
  private gHeader: TipsHeader;
  private gTitle: Group;
  private gItems: GooodsGetWayItem[];
  private gTid: number;

  constructor() {
    super(WIDTH);
  }

  static getInstance(): GoodsGetWay {
    return single(GoodsGetWay);
  }

  static showTips(item: PropVo): void {
    GoodsGetWay.getInstance().setTips(item);
  }

  protected override configUI(): void {
    this.gItems = [];
    this.gHeader = this.addChild(new TipsHeader(WIDTH));
    this.gTitle = this.addChild(new Group());
    this.gTitle.width = WIDTH;
    const title = this.gTitle.addChild(new Label(LanguageUtil.getLanguage(TEXT_TITLE)));
    title.size = 24;
    title.textColor = 0xd6cead;
    title.anchors = { horizontalCenter: 0 };
    // The same picture stands on both sides of the title: at -140 as it is, and at 140 mirrored,
    // since `scaleX` is the opposite of `side`.
    for (const side of [-1, 1]) {
      const ornament = this.gTitle.addChild(new Image(ORNAMENT));
      ornament.scaleX = -side;
      ornament.anchors = { horizontalCenter: 140 * side, top: 4 };
    }
  }

  setTips(item: PropVo): void {
    this.gTid = item.tid;
    this.open();
    this.gHeader.show(item);
    this.gHeader.gPropGrid.hideRBTxt();
    // If `lean` returns 100, the title is at 110. With two ways, the buttons are at 146 and 206
    // and the window is 146 + 120 + 14 = 280 high. Without ways, the title is hidden and takes no
    // room, so the height is 124.
    let y = this.gHeader.lean() + 10;
    const ways = waysOf(item);
    this.gTitle.visible = ways.length > 0;
    this.gTitle.y = y;
    if (ways.length) y += TITLE_HEIGHT;
    ways.forEach((way, i) => {
      this.gItems[i] ??= this.makeItem();
      const button = this.addChild(this.gItems[i]);
      button.setData(way);
      button.y = y + PITCH * i;
    });
    for (const spare of this.gItems.slice(ways.length)) spare.removeFromParent();
    this.setSize(WIDTH, y + PITCH * ways.length + 14);
  }

  private makeItem(): GooodsGetWayItem {
    const button = new GooodsGetWayItem();
    button.anchors = { horizontalCenter: 0 };
    // The handler reads `button.way` when the tap comes, so a reused button follows the way it
    // shows now.
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.take(button.way));
    return button;
  }

  private take({ funId, param }: PropLinkFunConfigVo): void {
    this.close();
    // Other windows are closed only if the way leads to a scene. This happens before `doHandler`,
    // so that a window opened by the handler isn't closed again.
    if (leadsToScene(funId)) PopPanelManager.closeAll();
    HandlerUtil.doHandler(funId, [param], this.gTid);
  }
}
