/*
 * Adds the bag's events to `BusData`, so that the compiler checks the data of senders and
 * listeners. These are types alone; nothing of them exists at run time.
 */
import type { PropVo } from '../prop/PropVo';
import type { BagAmount } from './BagController';

declare module '#core/bus/EventName' {
  interface BusData {
    COMPOSE_PROP_BY_ID: BagAmount;
    HERO_GIFT_TIPS: undefined;
    LIMITED_TIME_TIPS: undefined;
    OPEN_BAG_VIEW: number | undefined;
    REQUEST_GOD_EQUIP_ONE_KEY: readonly PropVo[];
    SALE_EQUIP: { idList?: readonly number[]; props: readonly (BagAmount & { tid?: number })[] };
    SOUL_ACTIVITY_UPDATE: undefined;
    USE_ITEM_PATCH: readonly { tid: number; count: number }[];
    USE_PROP_BY_ID: BagAmount;
  }
}
