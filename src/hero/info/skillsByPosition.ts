import type { HeroSkillEntry } from '../config/configs';

interface SkillPosition {
  /** The skill that the hero has; null if the position is still locked. */
  readonly current: HeroSkillEntry | null;
  /** The skill that the hero gets with more stars; null if there is no better one. */
  readonly next: HeroSkillEntry | null;
}

/** The skills of a hero with this star, by position. */
export function skillsByPosition(skillList: readonly HeroSkillEntry[], star: number): SkillPosition[] {
  const positions = [...new Set(skillList.map(({ pos }) => pos))].sort((a, b) => a - b);
  return positions.map((position) => {
    const entries = skillList.filter(({ pos }) => pos === position).sort((a, b) => a.limit - b.limit);
    const locked = entries.findIndex(({ limit }) => limit > star);
    const learnt = locked < 0 ? entries.length : locked;
    return { current: entries[learnt - 1] ?? null, next: entries[learnt] ?? null };
  });
}
