import type { SummonResult } from './records';
import type { Summon } from './summons';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Sent on the bus and by `HeroPartyManager`. */
    CHANGE_HEROPARTY_TIMEINFO: undefined;
    /** The data may be a `HeroPartyPanelTab`. */
    OPEN_HEROPARTY_PANEL: number | undefined;
    OPEN_HEROPARTY_RESULT_PANEL: SummonResult;
    /** The data is the index of the camp whose banner the player has tapped. */
    SELECT_CAMP_CALL_ITEM: number;
    SEND_HEROPARTY_ACTION_INFO: Summon;
    SEND_HEROPARTY_TIME_INFO: undefined;
    SHOW_HETO_SOMMON_EFFECT: Summon;
  }
}
