import type { AreaOffer } from './areaOffer';

declare module '#core/bus/EventName' {
  interface BusData {
    WORLDGOAL_TASK_UPDATE: undefined;
    WORLDGOAL_BOSS_UPDATE: undefined;
    SEND_WORLDGOAL_BATTLE_RESULT: undefined;
    /** On the manager. */
    WORLDGOAL_RESULT_UPDATE: undefined;
    /** Without data: whatever area is next for the player. */
    WORLDGOAL_GO_VIEW_SHOW: AreaOffer | undefined;
  }
}
