import type { HeadGridVo } from '#ui/head/HeadGridVo';
import type { FightAttrActionVo } from './actionVos';
import type { FightVo } from './FightVo';

export interface FightStatisticsRequest {
  readonly fightVo: FightVo;
  readonly attHeadVo: HeadGridVo;
  readonly defHeadVo: HeadGridVo;
}

/** Asks for the replay of a battle in the player's own log, or in that of `playerId`. */
export interface ReplayRequest {
  readonly fightId: string;
  readonly playerId?: string;
  /** The replay is shown to the defender, who has won if the attacker has lost. */
  readonly isDefence?: boolean;
  /** Opens the window from which the player came. Replaces the mode's own `returnTo`. */
  returnTo?(): void;
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** The speed that the player wants. */
    CHANGE_FIGHT_PLAY_RATE: number;
    ENTER_FIGHT_REPLAY: undefined;
    /** Starts the next fight of a replay from the world map. */
    ENTER_NEXT_FIGHT: undefined;
    ENTER_PRELUDE_GUIDE_BATTLE: undefined;
    /** The data says whether the fight was won. `FightManager.fightType` still has its type. */
    EXIT_FIGHT: boolean;
    FIGHT_MAP_QUAKE: undefined;
    /** The fight's result is shown. Views that come back after it can prepare themselves. */
    FIGHT_OVER: undefined;
    FIGHT_UPDATE_GOD_WEAPON_ATT: FightAttrActionVo;
    /** Starts the next fight of a series. `fightNum` has been raised already. */
    MULTI_FIGHT_ENTER_NEXT: undefined;
    OPEN_FIGHT_STATISTICS_PANEL: FightStatisticsRequest;
    PRELUDE_FIGHT_END: undefined;
    REQUEST_FIGHT_REPLAY: ReplayRequest;
    RESET_FIGHT_MAP: undefined;
    SHOW_MAIN_UI_ALL_BUTTON: undefined;
  }
}
