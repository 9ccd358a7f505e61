import { EmbattleId } from '#core/const/EmbattleId';
import { HeroCamp } from '../config/configs';
import type { HeroVo } from '../own/HeroVo';

/** What a stage asks of the team, judged for the heroes who stand in it. */
export interface TeamConditions {
  readonly text: string;
  readonly met: boolean;
  /** Whether there is no fight without them; otherwise they only earn more. */
  readonly required: boolean;
}

/** What a mode brings to the common team window. `Stage` is the record with which the mode opens it. */
export interface TeamMode<Stage extends object = object> {
  /** True when the request for the battle has gone out; else the mode has told the player why not. */
  attackFun(stage: Stage): boolean;
  /** Null for a stage that has none. The places of a mode with conditions show their heroes' kinds. */
  conditions?(stage: Stage, heroes: readonly HeroVo[]): TeamConditions | null;
  /** Whom one key puts up; null for the strongest. */
  candidates?(stage: Stage): readonly (HeroVo | null)[] | null;
  /** The line-up that the arrows compare with. Its fourth to sixth face the three lanes. */
  enemies?(stage: Stage): readonly ({ readonly heroId: number } | null | undefined)[];
  /** Opens the mode's own view of the enemy. Without it, the stage's record is shown as a boss's details. */
  showEnemy?(stage: Stage): void;
}

const modes = new Map<number, TeamMode>();

/** Called from the mode's `register.ts`, once for each of its teams. */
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

/** The camp whose heroes alone may stand in a team; 0 for any. */
export const campOfTeam = (embattleId: number): number => CAMPS[embattleId] ?? 0;
