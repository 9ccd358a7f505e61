import type { FightScreen } from './FightScreen';

/**
 * Functions that the records and the controller of a fight call. The views and the actions set them, since they can't
 * be imported there.
 */
export const fightQuestions = {
  /** Creates the battle screen, which sets this function. Without a screen, a fight shows its result at once. */
  makeMap: (): FightScreen | null => null,
  /** The addresses of the files that a skill needs, and the ids of its sounds. The actions set these functions. */
  getSkillResList: (_skillId: number): readonly string[] => [],
  getSkillSoundList: (_skillId: number): readonly number[] => [],
};
