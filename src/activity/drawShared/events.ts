import type { OddsEntry } from './PropGridListShowPanel';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Shows what can be won, and how likely it is. */
    OPEN_PROPGRID_PRE_PANEL: { readonly title: string; readonly list: readonly OddsEntry[] };
  }
}
