/*
 * Draws one way to get a resource and acts on its button. `setData` keeps the way in `gItemData`,
 * and `go` reads it again when the button is tapped, so the action fits the row as last drawn.
 * Ways with an item take their picture and texts from the item's config; the others take them from
 * the way itself.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { BagManager } from '../bag/BagManager';
import { PropManager } from '../prop/PropManager';
import type { ResourceGetCfgVo } from './ResourceGetCfgVo';
import { ResourceGetConst } from './ResourceGetConst';

const { GET_TYPE_BAG_USE, GET_TYPE_SHOP_BUY, GET_TYPE_ALTAR, GET_TYPE_WAR_MAP } = ResourceGetConst;
/** The button's text for each kind of way. */
const BUTTON_TEXTS: Readonly<Record<number, number>> = {
  [GET_TYPE_BAG_USE]: 30009,
  [GET_TYPE_SHOP_BUY]: 66029,
  [GET_TYPE_ALTAR]: 54007,
  [GET_TYPE_WAR_MAP]: 54007,
};
/**
 * Only buying has a picture of its own; the three other kinds share `go`.
 */
const BUTTONS = { buy: 'skin_button_json.skin_button_5_png', go: 'skin_button_json.skin_button_4_png' };

/** A row with a way to get a resource, and its button. */
export class ResourceGetItemView extends BaseItemRenderer<ResourceGetCfgVo> {
  gProp: PropGrid;
  gImgIcon: Image;
  gImgRecommend: Image;
  gTxtTitle: Label;
  gTxtDes: Label;
  gBtnGo: SimpleButton;

  constructor() {
    super('skins.resourceGetItemView');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGo, this.go);
  }

  protected override drawRow(way: ResourceGetCfgVo): void {
    this.setData(way);
  }

  setData(way: ResourceGetCfgVo): void {
    this.gItemData = way;
    const { getType, param, icon } = way;
    // This relies on the numbers of the kinds: 1 (use) and 2 (buy) have an item template in
    // `param`, 3 and 4 don't. A new kind with an item would have to be let in here.
    const item = getType <= GET_TYPE_SHOP_BUY ? PropManager.getInstance().getPropConfigData(param) : null;
    // Both are set on each call, so that nothing stays visible from a way drawn earlier.
    this.gProp.visible = item !== null;
    this.gImgIcon.visible = item === null;
    if (item) this.gProp.setData(param, BagManager.getInstance().getPropCountByTid(param));
    else this.gImgIcon.loadByURL(UrlManager.getResourceGetIcon(icon));
    // An item's `colorName` contains font markup, which is why the text is set as HTML.
    this.gTxtTitle.htmlText = item?.colorName ?? way.title;
    this.gTxtDes.htmlText = item?.des ?? way.des;
    this.gImgRecommend.visible = way.isRecommend === 1;
    this.gBtnGo.source = getType === GET_TYPE_SHOP_BUY ? BUTTONS.buy : BUTTONS.go;
    this.gBtnGo.label = LanguageUtil.getLanguage(BUTTON_TEXTS[getType]);
  }

  private go(): void {
    const { getType, param } = this.gItemData;
    if (getType === GET_TYPE_BAG_USE) {
      // The item may have left the bag since the row was drawn; then the tap does nothing.
      const item = BagManager.getInstance().getPropByTid(param);
      if (item) this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, item);
    } else if (getType === GET_TYPE_SHOP_BUY) {
      this.appDispatcher(EventName.OPEN_BUY_VIEW_BY_ID, { id: param, type: PropShopType.PROP });
    } else if (getType === GET_TYPE_WAR_MAP) this.appDispatcher(EventName.ENTER_WARFARE_MAP);
    else if (mayUse(SystemIconID.MAIN_CITY_ALTER)) {
      // The altar is the kind that remains, and it opens only if the player may use it already.
      // This is also the one branch that closes the window; if the altar is still barred, the
      // window stays.
      this.appDispatcher(EventName.SHOW_ALTAR_PANEL);
      this.appDispatcher(EventName.CLOSE_RESOURCE_GET_PANEL);
    }
  }
}
