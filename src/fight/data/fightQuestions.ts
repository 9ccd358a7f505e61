import type { FightScreen } from './FightScreen';

/** What the playback's records and its controller need from its views and actions, which set these functions. */
export const fightQuestions = {
  /** Creates the battle screen, which sets this function. Without a screen, a fight shows its result at once. */
  makeMap: (): FightScreen | null => null,
  /** The addresses of the files that a skill needs, and the ids of its sounds. The actions set these functions. */
  getSkillResList: (_skillId: number): readonly string[] => [],
  getSkillSoundList: (_skillId: number): readonly number[] => [],
};
