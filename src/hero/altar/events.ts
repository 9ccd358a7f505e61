import type { AltarItemMsgVo } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    // The numbers are ids: of a hero, or of a card in the bag.
    HERO_REBIRTH_SELECT_HERO: number;
    HERO_ROLLBACK_SELECT_HERO: number;
    HERO_CARD_ROLLBACK_SELECT_HERO: number;
    HERO_REBIRTH: number;
    HERO_ROLLBACK: number;
    HERO_CARD_ROLLBACK: number;

    HERO_REBIRTH_PREVIEW_MSG: { heroId: number; itemList: readonly AltarItemMsgVo[] };
    HERO_ROLLBACK_PREVIEW_MSG: { heroId: number; itemList: readonly AltarItemMsgVo[] };
    HERO_CARD_ROLLBACK_PREVIEW_MSG: { itemId: number; itemList: readonly AltarItemMsgVo[] };
    HERO_REBIRTH_MSG: undefined;
    HERO_ROLLBACK_MSG: undefined;
    HERO_CARD_ROLLBACK_MSG: undefined;
  }
}
