/*
 * Gives the login's bus events the types of their data, by merging them into the bus's own
 * interface.
 */
import type { AgreementType } from './AgreementType';

declare module '#core/bus/EventName' {
  interface BusData {
    AUTO_POP_ANNOUNCEMENT_PANEL: undefined;
    LOGIN_AUTO_START: undefined;
    LOGIN_NOTICE_UPDATE: undefined;
    OPEN_AGREEMENT_PANEL: AgreementType | undefined;
    OPEN_NOTICE_VIEW: boolean;
    OPEN_SUIT_TIP_VIEW: boolean;
  }
}
