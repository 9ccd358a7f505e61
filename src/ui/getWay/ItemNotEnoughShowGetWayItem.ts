/*
 * Draws one row with the name of a way and a button that follows it. The panel keeps its rows and
 * calls `setData` on them at each showing, so a tap uses the way and the item that were set last.
 * After `dispose` the row has no way, and `go` does nothing.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_GO } from '#core/text/words';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BaseContainer } from '../base/BaseContainer';
import type { SimpleButton } from '../button/SimpleButton';
import type { Label } from '../text/Label';
import { PopPanelManager } from '../window/PopPanelManager';
import type { ItemGetWayVo } from './ItemNotEnoughShowCfgVo';

/** A way to get the missing item, with a button that leads there. */
export class ItemNotEnoughShowGetWayItem extends BaseContainer {
  gImgBg: Image;
  gTxtName: Label;
  gBtnGo: SimpleButton;
  private way: ItemGetWayVo | null;
  private itemId: number;

  constructor() {
    super('skins.itemNotEnoughShowGetWayItem');
  }

  protected override configUI(): void {
    this.way = null;
    this.gBtnGo.label = LanguageUtil.getLanguage(TEXT_GO);
    this.gBtnGo.labelSize = 24;
    this.gBtnGo.addEventListener(EngineTouchEvent.TOUCH_TAP, this.go, this);
  }

  setData(way: ItemGetWayVo, itemId: number): void {
    this.way = way;
    this.itemId = itemId;
    this.gTxtName.text = way.name;
  }

  override dispose(): void {
    super.dispose();
    this.gImgBg.dispose();
    this.gBtnGo.dispose();
    this.removeChildren();
    this.way = null;
  }

  private go(): void {
    const { way } = this;
    // A `funOpenId` of 0 skips the check. If `mayUse` refuses, the panel stays open.
    if (!way || (way.funOpenId && !mayUse(way.funOpenId))) return;
    // This comes before the jump, since it would otherwise also close a pop-up that the jump has
    // just opened.
    PopPanelManager.getInstance().closeAll();
    HandlerUtil.doHandler(way.funId, [way.param], this.itemId);
  }
}
