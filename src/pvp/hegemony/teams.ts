/*
 * Lists the team ids in the order of their numbers in the windows; `DEFENCE_TEAMS[0]` also
 * identifies a defence.
 */
import { EmbattleId } from '#core/const/EmbattleId';

export const ATTACK_TEAMS = [EmbattleId.HEGEMONY_ATTACK_1, EmbattleId.HEGEMONY_ATTACK_2, EmbattleId.HEGEMONY_ATTACK_3];
export const DEFENCE_TEAMS = [
  EmbattleId.HEGEMONY_DEFENCE_1,
  EmbattleId.HEGEMONY_DEFENCE_2,
  EmbattleId.HEGEMONY_DEFENCE_3,
];
