import type { PricedGood } from './PropShopManager';

declare module '#core/bus/EventName' {
  /** A page is one of `PropShopType`. */
  interface BusData {
    CLOSE_PROPSHOPBUY_VIEW: undefined;
    /** The good of that id has been bought. */
    GET_PROPSHOP_SUCCESS: { id: number };
    /** The good of a page that sells the item of that id; the dialog begins at `needCount` items. */
    OPEN_BUY_VIEW_BY_ID: { id: number; type: number; needCount?: number };
    /** Templates, and the `MoneyType` that they give. */
    OPEN_PROP_SHOP_USE_VIEW: { list: readonly number[]; type?: number };
    /** May carry a page. */
    OPEN_PROPSHOP_VIEW: number | undefined;
    /** A good; a bare offer stands for the quick-buy good of its item. */
    OPEN_PROPSHOPBUY_VIEW: PricedGood;
    /** The first page whose goods the server deals. */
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
