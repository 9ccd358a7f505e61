import type { SoldierShare } from './ArmySource';

declare module '#core/bus/EventName' {
  interface BusData {
    /** A row of the distribution has another count. */
    DISTRIBUTE_SOLDIER_UPDATE: undefined;
    /** Soldiers were shared out by hand, which the automatic top-up would undo. */
    AUTO_ADD_HERO_HP_DISABLE: undefined;
    TEMP_HERO_SOLDIER_INFO_UPDATE: readonly SoldierShare[];
    HIDE_MAP_EMBATTLE_DISTRIBUTE_SOLDIER_VIEW: undefined;
    UPDATE_HERO_PANEL: undefined;
  }
}
