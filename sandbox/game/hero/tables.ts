import { rowsOf } from '#content/tables';
import type { AdviserSkillRow, GroupSkillRow, HeroConfigVo, HeroTalentConfigVo } from '#hero/config/configs';
import type { HeroStageRow, HeroStarRow } from '#hero/config/growth';

type HeroRow = Pick<HeroConfigVo, 'name' | 'quality' | 'belongCamp' | 'armType' | 'type'> & Partial<HeroConfigVo>;

export const HEROES = rowsOf<HeroRow>('hero');
export const ADVISERS = rowsOf<AdviserSkillRow>('heroAdviserSkill');
export const GROUPS = rowsOf<GroupSkillRow>('heroGroupSkill');
export const PLACES = rowsOf<{ level: number }>('heroPlace');
export const STARS = rowsOf<HeroStarRow>('heroStar');
const STAGES = rowsOf<HeroStageRow>('heroStage');
const TALENTS = rowsOf<HeroTalentConfigVo>('heroTalent');

export const starRow = (quality: number, star: number): HeroStarRow | undefined => STARS[quality * 100 + star];
export const stageRow = (heroId: number, stage: number): HeroStageRow | undefined => STAGES[heroId * 10 + stage];
export const talentRow = (star: number, seq: number): HeroTalentConfigVo | undefined =>
  seq < 10 ? TALENTS[star * 10 + seq] : undefined;

/** The quality that a hero begins with. */
export const qualityOf = (heroId: number): number => HEROES[heroId]?.quality ?? 0;

/** A hero whom a player can own, and no nameless troop. */
export const isHero = (id: number): boolean => Boolean(HEROES[id] && !HEROES[id].isSoldier);

/** The experience that leads from this level to the next. */
export const expOfLevel = (level: number): number => 60 + 20 * level + 2 * level ** 2;
