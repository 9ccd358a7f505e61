/*
 * Adds one event to the bus's type map, so its data has a checked type.
 */
import type { FunIntroductionType } from './FunIntroductionType';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_COM_FUNINTRODUCT_PANEL: FunIntroductionType;
  }
}
