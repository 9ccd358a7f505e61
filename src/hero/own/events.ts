/*
 * Merges the hero events into the bus's `BusData`, which ties each name here to the type of its
 * data. These are types alone, so nothing runs; `undefined` stands for an event without data.
 */
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';
import type { HeroUpgradeVo } from './HeroUpgradeVo';
import type { HeroVo } from './HeroVo';

export type TeamToSave = readonly [
  battleId: number,
  heroIdsByPlace: readonly number[],
  godWeaponId: number,
  pets?: readonly PetQueuePosVo[] | null,
];

declare module '#core/bus/EventName' {
  interface BusData {
    // `HeroManager` sends these.
    ADD_HERO_LIST: undefined;
    /**
     * The hero has already left the list when this is sent, so a listener can no longer look him
     * up by this id.
     */
    DELETE_HERO: number;
    HERO_BATTLE_FIGHT_UPDATE: undefined;
    HERO_BATTLE_PLACES_CHANGE: undefined;
    HERO_BATTLE_UPDATE: undefined;
    /**
     * Comes before `HERO_MSG_VO_UPDATE` of the same update. A hero new to the list sends none, as
     * he has no earlier equipment to compare with.
     */
    HERO_EQUIP_VO_CHANGE: HeroVo;
    HERO_GOD_EQUIP_CHANGE: HeroVo;
    HERO_HISTORY_UPDATE: undefined;
    HERO_LIST_UPDATE: undefined;
    HERO_MSG_VO_UPDATE: HeroVo;

    // Requests, sent on the bus. A plain number is the id of a hero.
    HERO_BATTLE_LIST_SEND: TeamToSave;
    HERO_EQUIP_CHANGE: { type: number; heroId: number; propId: number };
    HERO_MULTI_BATTLE_LIST_SEND: readonly TeamToSave[];
    HERO_UPGRADE_LEVEL_SEND: { heroId: number; type: number };
    HERO_UPGRADE_STAGE_SEND: number;
    HERO_UPGRADE_STAR_SEND: { heroId: number; talentId?: number };
    REQUEST_HERO_RECRUIT: number;
    REQUEST_HERO_SHARE_COUNT: undefined;
    REQUEST_HERO_STAR_PANEL: number;
    REQUEST_IS_LOCK_HERO: { heroId: number; isLock: number };
    SEND_HERO_DETAIL: number;
    VIEW_OTHER_HERO: { playerId: string; heroId: number | string };

    // The answers to the requests.
    HERO_RECRUIT_SUCCESS: number;
    HERO_SHARE_COUNT_UPDATE: undefined;
    HERO_STAGE_UPDATE: HeroUpgradeVo;
    HERO_UPGRADE_UPDATE: HeroUpgradeVo;
  }
}
