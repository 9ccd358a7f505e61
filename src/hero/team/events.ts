import type { HeroVo } from '../own/HeroVo';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';
import type { BattleBossDetailsVo } from './challenge/BattleBossDetailsVo';

/** The team for which the player chooses a hero, and the hero who stands on the place now; 0 for none. */
interface PlaceToFill {
  embattleId: number;
  heroId: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_HERO_BATTLE_PANEL: { embattleId: number; isDirectlyAttack?: boolean; cityId?: number };
    OPEN_SELECT_HERO_PANEL: PlaceToFill;
    HERO_SELECT_ITEM: HeroVo;

    OPEN_COM_BATTLE_BOSS_DETAIL: BattleBossDetailsVo;
    /** `data` is the mode's record of the stage. The functions of its `TeamMode` get it back. */
    OPEN_COM_EMBATTLE_PANEL: { EmbattleId: number; data: object };
    OPEN_COM_SELECT_HERO: PlaceToFill;
    COM_HERO_SELECT_ITEM: HeroVo;

    // Requests of the team windows to features that start fights.
    SEND_WORLDGOAL_BOSS_BATTLE: number;

    // News for the team windows: the chosen god weapon, and the chosen pets.
    UPDATE_GODWEAPON_SELECT: { readonly id: number } | null;
    UPDATE_HERO_EMBATTLE_PET_QUEUE: PetQueuePosVo[] | null;
  }
}
