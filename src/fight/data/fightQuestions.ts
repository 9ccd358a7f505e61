import type { FightScreen } from './FightScreen';

/** What the playback's records and its controller ask of its views, and of features that may come later. */
export const fightQuestions = {
  /** Answered by the battle screen. Without one, a fight goes straight to its result. */
  makeMap: (): FightScreen | null => null,
  /** Answered by the actions: the addresses and the ids of the sounds that a skill needs. */
  getSkillResList: (_skillId: number): readonly string[] => [],
  getSkillSoundList: (_skillId: number): readonly number[] => [],
};
