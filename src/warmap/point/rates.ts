import { SceneManager } from '#core/app/SceneManager';
import { param } from '#core/config/param';
import { GameManager } from '#core/state/GameManager';

/** A share that talents can raise. The two bases are ids of system parameters, the first for ordinary servers. */
export interface Rate {
  readonly base: number;
  readonly mergedBase: number;
  /** The system parameter that holds the type of the talent's effect. */
  readonly talent: number;
  readonly newcomerBuff?: number;
}

export const Rates = {
  MONSTER_LOSS: { base: 416, mergedBase: 951, talent: 1312, newcomerBuff: 1 },
  FIELD_BOSS_LOSS: { base: 245, mergedBase: 950, talent: 1311, newcomerBuff: 3 },
  NANBAN_LOSS: { base: 243, mergedBase: 948, talent: 1309 },
  /** The share of the fallen soldiers who return after the battle. */
  NATION_WAR_RETURN: { base: 417, mergedBase: 952, talent: 1313, newcomerBuff: 2 },
  ROYAL_BATTLE_RETURN: { base: 418, mergedBase: 953, talent: 1314 },
  TRIBUTE_BONUS: { base: 244, mergedBase: 949, talent: 1310 },
} as const satisfies Record<string, Rate>;

export const talentOf = (rate: Rate): number => param(rate.talent);

/** `fromTalents` counts in hundredths of a percent, like the parameters. */
export function percentOf({ base, mergedBase, newcomerBuff }: Rate, fromTalents = 0): number {
  const scenes = SceneManager.getInstance();
  const buff = newcomerBuff && scenes.leftBuffTime > 0 ? scenes.getNewcomerBuffVo(newcomerBuff) : null;
  const value = buff?.value ?? param(GameManager.getInstance().isMergeServer ? mergedBase : base);
  return (value + fromTalents) / 100;
}
