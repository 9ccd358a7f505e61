import type { FightScreen } from './FightScreen';

/** Questions that the playback's records and its controller ask, and that its views and actions answer. */
export const fightQuestions = {
  /** Answered by the battle screen. Without a screen, a fight shows its result at once. */
  makeMap: (): FightScreen | null => null,
  /** Answered by the actions: the addresses of the files that a skill needs, and the ids of its sounds. */
  getSkillResList: (_skillId: number): readonly string[] => [],
  getSkillSoundList: (_skillId: number): readonly number[] => [],
};
