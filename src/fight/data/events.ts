import type { HeadGridVo } from '#ui/head/HeadGridVo';
import type { FightAttrActionVo } from './actionVos';
import type { FightVo } from './FightVo';

export interface FightStatisticsRequest {
  readonly fightVo: FightVo;
  readonly attHeadVo: HeadGridVo;
  readonly defHeadVo: HeadGridVo;
}

/** Asks for a battle of the player's own log, or of the one of `playerId`. */
export interface ReplayRequest {
  readonly fightId: string;
  readonly playerId?: string;
  /** It is told to a defender, who has won where the attacker has lost. */
  readonly isDefence?: boolean;
  /** Opens what the player came from, in place of the mode's own way back. */
  returnTo?(): void;
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the speed that the player wants. */
    CHANGE_FIGHT_PLAY_RATE: number;
    ENTER_FIGHT_REPLAY: undefined;
    /** The next fight of a replay from the world map. */
    ENTER_NEXT_FIGHT: undefined;
    ENTER_PRELUDE_GUIDE_BATTLE: undefined;
    /** With whether it was won; `fightType` still names the fight. */
    EXIT_FIGHT: boolean;
    FIGHT_MAP_QUAKE: undefined;
    FIGHT_UPDATE_GOD_WEAPON_ATT: FightAttrActionVo;
    /** The next fight of a series; `fightNum` has been raised. */
    MULTI_FIGHT_ENTER_NEXT: undefined;
    OPEN_FIGHT_STATISTICS_PANEL: FightStatisticsRequest;
    PRELUDE_FIGHT_END: undefined;
    REQUEST_FIGHT_REPLAY: ReplayRequest;
    RESET_FIGHT_MAP: undefined;
    SHOW_MAIN_UI_ALL_BUTTON: undefined;
  }
}
