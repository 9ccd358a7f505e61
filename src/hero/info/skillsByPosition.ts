import type { HeroSkillEntry } from '../config/configs';

interface SkillPosition {
  /** Null while the position is locked. */
  readonly current: HeroSkillEntry | null;
  /** Null when stars can't improve it any more. */
  readonly next: HeroSkillEntry | null;
}

/** What a hero with that star has at each of his positions, whose entries are listed by rising star. */
export function skillsByPosition(skillList: readonly HeroSkillEntry[], star: number): SkillPosition[] {
  const positions = [...new Set(skillList.map(({ pos }) => pos))].sort((a, b) => a - b);
  return positions.map((position) => {
    const entries = skillList.filter(({ pos }) => pos === position);
    const locked = entries.findIndex(({ limit }) => limit > star);
    const learnt = locked < 0 ? entries.length : locked;
    return { current: entries[learnt - 1] ?? null, next: entries[learnt] ?? null };
  });
}
