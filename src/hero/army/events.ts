import type { SoldierShare } from './ArmySource';

declare module '#core/bus/EventName' {
  interface BusData {
    /** The player has changed the number of soldiers in a row. */
    DISTRIBUTE_SOLDIER_UPDATE: undefined;
    /** The player has shared out soldiers by hand. This switches the automatic refill off, which would undo it. */
    AUTO_ADD_HERO_HP_DISABLE: undefined;
    TEMP_HERO_SOLDIER_INFO_UPDATE: readonly SoldierShare[];
    HIDE_MAP_EMBATTLE_DISTRIBUTE_SOLDIER_VIEW: undefined;
    UPDATE_HERO_PANEL: undefined;
  }
}
