import type { SummonResult } from './records';
import type { Summon } from './summons';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Heard on the bus and on `HeroPartyManager`. */
    CHANGE_HEROPARTY_TIMEINFO: undefined;
    /** May carry a `HeroPartyPanelTab`. */
    OPEN_HEROPARTY_PANEL: number | undefined;
    OPEN_HEROPARTY_RESULT_PANEL: SummonResult;
    /** The index of a camp whose card was tapped. */
    SELECT_CAMP_CALL_ITEM: number;
    SEND_HEROPARTY_ACTION_INFO: Summon;
    SEND_HEROPARTY_TIME_INFO: undefined;
    SHOW_HETO_SOMMON_EFFECT: Summon;
  }
}
