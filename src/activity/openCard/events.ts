import type { PropShopConfigVo } from '#pay/shop/PropShopConfigVo';
import type { CardOffer } from './BuyCardPanel';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a good of the shop, or a `CardOffer` with another price or limit. */
    OPEN_BUY_CARD_PANEL: PropShopConfigVo | CardOffer;
    /** `type` is a `FlipKind`; `pos` is the position of a single card. */
    REQUEST_LOTTERY_LOTTERY: { readonly type: number; readonly pos: number };
    /** The score that the stage asks for, and the award that the player takes. */
    REQUEST_LOTTERY_STAGE_AWARD: { readonly score: number; readonly tid: number; readonly count: number };
    REQUEST_NEXT_HAPPY_LOTTERY: undefined;
    UPDATE_HAPPY_LOTTERY_PANEL: undefined;
  }
}
