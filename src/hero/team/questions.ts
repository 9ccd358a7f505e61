import type { DisplayObject } from '#engine/display/DisplayObject';

/** The kinds of teams. Each kind is kept in another manager. */
export const EmbattleType = { HERO: 1, WORLD_MAP: 2, SEASON: 3 } as const;

/** A button beside the places with which a team gets a god weapon or pets. */
export interface TeamExtra extends DisplayObject {
  embattleId: number;
  embattleType: number;
  /** Teams that can't have the same choice as this one. */
  embattleIdList: readonly number[];
}
