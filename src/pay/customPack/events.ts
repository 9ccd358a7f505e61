import type { CustomSelectVo } from './CustomPackManager';

/** `index` is the slot to select, from 1; 0 selects the first empty slot. */
interface Choice {
  readonly innerId: number;
  readonly index: number;
}

interface Choices {
  readonly innerId: number;
  readonly list: readonly CustomSelectVo[];
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** Sent for both events, and both pages redraw. */
    UPDATE_NEWYEAR_CUSTOM_PANEL: undefined;
    OPEN_GOD_HERO_BIG_GIFT_SELECT_PANEL: Choice;
    REQUEST_GOD_HERO_BIG_GIFT_SELECT_AWARD: Choices;
    OPEN_CUSTOM_SELECT_PANEL: Choice;
    REQUEST_NEWYEAR_CUSTOM_SELECT_AWARD: Choices;
  }
}
