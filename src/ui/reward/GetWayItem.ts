/*
 * Shows one row that names a way to get an item and carries a button that leads there. Rows are
 * pooled: the user takes one with `getItem`, assigns `getWayId`, and hands it back with `dispose`.
 * Assigning the id looks up the matching config, which supplies both the text and the target of
 * the button. A row keeps its id and config while it lies in the pool.
 */
import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_GO } from '#core/text/words';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import type { PropLinkFunConfigVo } from '#items/prop/configs';
import { PropManager } from '#items/prop/PropManager';
import { BaseContainer } from '../base/BaseContainer';
import type { SimpleButton } from '../button/SimpleButton';
import type { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';
import { PopPanelManager } from '../window/PopPanelManager';

/** One way to get something, with a button that leads there. */
export class GetWayItem extends BaseContainer {
  private static readonly pool = new Pool(() => new GetWayItem());

  private gTxtName: Label;
  private gBtnGo: SimpleButton;
  private wayId: number;
  private way: PropLinkFunConfigVo | null;

  /** Takes a row from the pool, or creates one. */
  static getItem(): GetWayItem {
    return GetWayItem.pool.take();
  }

  protected override configUI(): void {
    this.wayId = 0;
    this.way = null;
    const background = this.addChild(new Image('skin_bg_json.skin_bg_19_png'));
    background.scale9Grid = { x: 56, y: 50, width: 1, height: 1 };
    background.width = 561;
    background.height = 128;
    this.gTxtName = this.addChild(UIManager.createLabel());
    this.gTxtName.size = 24;
    this.gTxtName.position.set(50, 52);
    this.gBtnGo = this.addChild(UIManager.createButton(4));
    this.gBtnGo.position.set(414, 40);
    this.gBtnGo.label = LanguageUtil.getLanguage(TEXT_GO);
  }

  set getWayId(id: number) {
    // A row from the pool may still hold this id. Its text and config then still fit, so the
    // lookup is skipped.
    if (id === this.wayId) return;
    this.wayId = id;
    this.way = PropManager.getInstance().getPropLinkFunConfigData(id);
    // An id without a config leaves the name empty, and `go` then does nothing.
    this.gTxtName.text = this.way?.name ?? '';
  }

  protected override registerWidgetEventsHandler(): void {
    this.listen(this.gBtnGo, EngineTouchEvent.TOUCH_TAP, this.go);
  }

  /** Returns the row to the pool. The caller has to remove it from its parent. */
  override dispose(): void {
    GetWayItem.pool.giveBack(this);
  }

  private go(): void {
    const { way } = this;
    if (!way) return;
    // Closing comes first. In the opposite order, a window opened by the handler would be closed
    // again at once.
    PopPanelManager.closeAll();
    HandlerUtil.doHandler(way.funId, [way.param]);
  }
}
