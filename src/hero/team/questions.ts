import type { DisplayObject } from '#engine/display/DisplayObject';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';

/** Whose teams a window edits. */
export const EmbattleType = { HERO: 1, WORLD_MAP: 2, SEASON: 3 } as const;

/** A button beside the places, by which a team gets something that isn't a hero. */
export interface TeamExtra extends DisplayObject {
  embattleId: number;
  embattleType: number;
  /** The teams whose choices count as taken. */
  embattleIdList: readonly number[];
}

export type GodWeaponIcon = TeamExtra & { godWeaponId: number };
export type PetQueueButton = TeamExtra & { petQueuePosVoList: readonly PetQueuePosVo[] };

export const extrasOfTeams = {
  /** @awaits god weapons */
  makeGodWeaponIcon: (): GodWeaponIcon | null => null,
  /** @awaits pets */
  makePetFightQueueBtn: (): PetQueueButton | null => null,
};
