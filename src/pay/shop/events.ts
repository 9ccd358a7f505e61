import type { PricedGood } from './PropShopManager';

declare module '#core/bus/EventName' {
  /** Pages are numbers of `PropShopType`. */
  interface BusData {
    CLOSE_PROPSHOPBUY_VIEW: undefined;
    /** Carries the id of the good that was bought. */
    GET_PROPSHOP_SUCCESS: { id: number };
    /** `id` is an item, and `type` the page on which its good is sold. The dialog suggests `needCount` items. */
    OPEN_BUY_VIEW_BY_ID: { id: number; type: number; needCount?: number };
    /** The items that may be used, and the `MoneyType` that they give. */
    OPEN_PROP_SHOP_USE_VIEW: { list: readonly number[]; type?: number };
    /** May carry a page. */
    OPEN_PROPSHOP_VIEW: number | undefined;
    /** Carries a good. If it only has item and price, the good for quick purchases is used. */
    OPEN_PROPSHOPBUY_VIEW: PricedGood;
    /** Opens the first page whose goods the server chooses. */
    OPEN_PROPSHOPREFRESH_PANEL: undefined;
    SEND_PROPSHOP_BUY: { id: number; count: number; type?: number };
    SEND_PROPSHOP_REFRESH: number;
    SEND_PROPSHOP_REQ: number;
    SEND_PROPSHOPREFRESH_BUY: { pageType: number; id: number };
    SEND_PROPSHOPREFRESH_REQ: number;
    UPDATE_PROPSHOP_VIEW: undefined;
    UPDATE_PROPSHOPREFRESH_PANEL: undefined;
  }
}
