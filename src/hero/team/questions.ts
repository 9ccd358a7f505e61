import type { DisplayObject } from '#engine/display/DisplayObject';

/** Whose teams a window edits. */
export const EmbattleType = { HERO: 1, WORLD_MAP: 2, SEASON: 3 } as const;

/** A button beside the places, by which a team gets something that isn't a hero. */
export interface TeamExtra extends DisplayObject {
  embattleId: number;
  embattleType: number;
  /** The teams whose choices count as taken. */
  embattleIdList: readonly number[];
}
