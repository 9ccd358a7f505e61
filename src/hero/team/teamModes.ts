import { EmbattleId } from '#core/const/EmbattleId';
import { HeroCamp } from '../config/configs';
import type { HeroVo } from '../own/HeroVo';

/** The conditions of a stage, checked for the heroes in the team. */
export interface TeamConditions {
  readonly text: string;
  readonly met: boolean;
  /** Whether the fight is impossible without them. Otherwise they only add rewards. */
  readonly required: boolean;
}

/**
 * What a mode does differently in the common team window. `Stage` is the type of the record with which the mode opens
 * it.
 */
export interface TeamMode<Stage extends object = object> {
  /** Starts the fight, and returns whether the request was sent. If not, the mode has told the player why. */
  attackFun(stage: Stage): boolean;
  /**
   * The conditions of a stage; null if it has none. If a mode has this function, the places show their heroes' kinds.
   */
  conditions?(stage: Stage, heroes: readonly HeroVo[]): TeamConditions | null;
  /** The heroes for the one-key button; null for the strongest ones. */
  candidates?(stage: Stage): readonly (HeroVo | null)[] | null;
  /**
   * The enemies, with whom the arrows compare the player's heroes. Those on the places 4 to 6 stand opposite the three
   * lanes.
   */
  enemies?(stage: Stage): readonly ({ readonly heroId: number } | null | undefined)[];
  /** Opens the mode's own view of the enemies. Without it, the stage's record is shown by `BattleBossDetailsView`. */
  showEnemy?(stage: Stage): void;
}

const modes = new Map<number, TeamMode>();

/** Call this in the mode's `register.ts`, once for each of its teams. */
export function registerTeamMode<Stage extends object>(embattleId: number, mode: TeamMode<Stage>): void {
  modes.set(embattleId, mode);
}

export const teamModeOf = (embattleId: number): TeamMode | undefined => modes.get(embattleId);

const CAMPS: Readonly<Record<number, number | undefined>> = {
  [EmbattleId.CAMP_WEI_BATTLE]: HeroCamp.WEI,
  [EmbattleId.CAMP_SHU_BATTLE]: HeroCamp.SHU,
  [EmbattleId.CAMP_WU_BATTLE]: HeroCamp.WU,
  [EmbattleId.CAMP_QUN_BATTLE]: HeroCamp.QUN,
};

/** The only camp whose heroes can stand in the team; 0 for any. */
export const campOfTeam = (embattleId: number): number => CAMPS[embattleId] ?? 0;
