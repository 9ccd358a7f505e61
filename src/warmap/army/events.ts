import type { HeroVo } from '#hero/own/HeroVo';
import type { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import type { MarchOrder } from './MapArmies';
import type { MapEmbattleVo } from './MapEmbattleVo';

declare module '#core/bus/EventName' {
  interface BusData {
    // Sent by `WarfareManager`, not on the bus.
    MAP_EMBATTLE_UPDATE: MapEmbattleVo;
    MAP_SELF_LAND_UPDATE: undefined;
    UPDATE_EMBATTLE_LIST: undefined;

    /** The ids of six heroes, one for each place; 0 for an empty place. */
    SEND_MAP_EMBATTLE: {
      embattleId: number;
      heroIds: readonly number[];
      godWeaponId?: number;
      petlist?: readonly PetQueuePosVo[] | null;
    };
    MAP_DEPLOY_SWITCH: { embattleId1: number; embattleId2: number };
    /** `type` is one of `TroopsType`, by default `WORLD`. */
    REQUEST_SAVE_SOLDIER_DISTRIBUTE: { list: readonly { heroId: number; soldierCount: number }[]; type?: number };
    /** The `TroopsType` whose soldiers have been saved. */
    DISTRIBUTE_SOLDIER_TO_HERO_UPDATE: number;
    TEMP_CAMP_SOLDIER_COUNT_UPDATE: undefined;

    /** A seizure takes land without a fight. */
    MAP_START_ATTACK: MarchOrder & { readonly isSeizure?: boolean };
    /** `type` is one of `RecallType`. */
    REQUEST_MAP_MARCH_RECALL: { embattleId: number; type: number };
    /** Calls the army with this id home from the tile that it holds. */
    REPATRIATE_TEAM: number;
    /** The army has come home. */
    MAP_WAR_EMBATTLE_RETURN: MapEmbattleVo;
    REQUEST_TARGET_QUEUE_TIME: { targetX: number; targetY: number };
    TARGET_QUEUE_TIME_UPDATE: { time: number };
    MAP_MY_LANDS_SEND: undefined;

    /** The target is read from `WarfareManager.targetMapVo`; `type` is one of `MapBattleTeamItemType`. */
    OPEN_MAP_EMBATTLE_PANEL: number | MapEmbattleVo | { embattleId?: number; type?: number } | undefined;
    OPEN_SELECT_BATTLE_TEAM_PANEL: { type?: number; posX?: number; posY?: number; playerId?: string } | undefined;

    MAP_SELECT_HERO_ITEM: HeroVo;
  }
}
