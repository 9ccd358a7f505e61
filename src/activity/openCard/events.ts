import type { PropShopConfigVo } from '#pay/shop/PropShopConfigVo';
import type { CardOffer } from './BuyCardPanel';

declare module '#core/bus/EventName' {
  interface BusData {
    /** A good of the shop, perhaps on other terms than the shop's. */
    OPEN_BUY_CARD_PANEL: PropShopConfigVo | CardOffer;
    /** One of `FlipKind`, and for a single card its position. */
    REQUEST_LOTTERY_LOTTERY: { readonly type: number; readonly pos: number };
    /** The threshold of a stage, and which of its awards the player takes. */
    REQUEST_LOTTERY_STAGE_AWARD: { readonly score: number; readonly tid: number; readonly count: number };
    REQUEST_NEXT_HAPPY_LOTTERY: undefined;
    UPDATE_HAPPY_LOTTERY_PANEL: undefined;
  }
}
