import type { HeadGridVo } from '#ui/head/HeadGridVo';
import type { FightAttrActionVo } from './actionVos';
import type { FightVo } from './FightVo';

export interface FightStatisticsRequest {
  readonly fightVo: FightVo;
  readonly attHeadVo: HeadGridVo;
  readonly defHeadVo: HeadGridVo;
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
    /** Without `playerId` it is the player's own log. */
    REQUEST_FIGHT_REPLAY: { fightId: string; playerId?: string };
    RESET_FIGHT_MAP: undefined;
    SHOW_MAIN_UI_ALL_BUTTON: undefined;
  }
}
