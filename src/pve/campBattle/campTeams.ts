import { EmbattleId } from '#core/const/EmbattleId';

/** The team that fights a camp's dungeons, by the camp: Wei, Shu, Wu and Qun. */
export const CAMP_TEAMS: Readonly<Record<number, number>> = {
  1: EmbattleId.CAMP_WEI_BATTLE,
  2: EmbattleId.CAMP_SHU_BATTLE,
  3: EmbattleId.CAMP_WU_BATTLE,
  4: EmbattleId.CAMP_QUN_BATTLE,
};
