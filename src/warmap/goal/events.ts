import type { AreaOffer } from './areaOffer';

declare module '#core/bus/EventName' {
  interface BusData {
    WORLDGOAL_TASK_UPDATE: undefined;
    WORLDGOAL_BOSS_UPDATE: undefined;
    SEND_WORLDGOAL_BATTLE_RESULT: undefined;
    /** Sent by `WorldGoalManager`, not on the bus. */
    WORLDGOAL_RESULT_UPDATE: undefined;
    /** Without data, the next area for the player is offered. */
    WORLDGOAL_GO_VIEW_SHOW: AreaOffer | undefined;
  }
}
