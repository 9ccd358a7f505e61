import type { FightVo } from '../../data/FightVo';

/** From the clearest victory to the narrowest. */
export const WIN_TITLES = [
  'fight_result_json.fightResult_win_1_png',
  'fight_result_json.fightResult_win_2_png',
  'fight_result_json.fightResult_win_3_png',
] as const;

/** From the clearest defeat to the narrowest. */
export const FAIL_TITLES = [
  'fight_result_json.fightResult_fail_1_png',
  'fight_result_json.fightResult_fail_2_png',
  'fight_result_json.fightResult_fail_3_png',
] as const;

/** An index into the titles, which depends on the share of troops that the winner has lost. */
export function gradeOf(dead: number, total: number): number {
  if (!dead) return 0;
  return dead / total <= 0.5 ? 1 : 2;
}

export function winTitleOf(fight: FightVo | null): string {
  if (!fight) return WIN_TITLES[1];
  return WIN_TITLES[fight.isSweep ? 0 : gradeOf(fight.attDeadNum, fight.attTotalNum)];
}

/** The title of a defeat. A replay has no numbers of the dead, so it gets the middle one. */
export function failTitleOf({ defDeadNum, defTotalNum }: FightVo): string {
  return FAIL_TITLES[defTotalNum ? gradeOf(defDeadNum, defTotalNum) : 1];
}
