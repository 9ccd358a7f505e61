import type { HeroVo } from '../own/HeroVo';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';
import type { BattleBossDetailsVo } from './challenge/BattleBossDetailsVo';

/** Whom a picker is opened for: a team, and the hero who stands on the place; 0 for nobody. */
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
    /** `data` is the mode's record of the stage, which its `TeamMode` gets back. */
    OPEN_COM_EMBATTLE_PANEL: { EmbattleId: number; data: object };
    OPEN_COM_SELECT_HERO: PlaceToFill;
    COM_HERO_SELECT_ITEM: HeroVo;

    // What the team windows ask of the features that fight.
    SEND_WORLDGOAL_BOSS_BATTLE: number;

    // What they hear of those that bring something to a team.
    UPDATE_GODWEAPON_SELECT: { readonly id: number } | null;
    UPDATE_HERO_EMBATTLE_PET_QUEUE: PetQueuePosVo[] | null;
  }
}
