import { AttType } from '#core/const/AttType';
import type { HeroVo } from '../own/HeroVo';

const APTITUDES: Readonly<Record<number, 'attackAptitude' | 'defenseAptitude' | 'hpAptitude' | undefined>> = {
  [AttType.GONG_JI_ZI_ZHI]: 'attackAptitude',
  [AttType.FANG_YU_ZI_ZHI]: 'defenseAptitude',
  [AttType.BING_LI_ZI_ZHI]: 'hpAptitude',
};

export const isAptitude = (type: number): boolean => type in APTITUDES;

/**
 * The value to show for an attribute. For aptitudes, the server sends what a level adds, so the hero's own values are
 * used.
 */
export function shownValue(hero: HeroVo | null, type: number, sent: number): number {
  const aptitude = APTITUDES[type];
  return aptitude ? (hero?.[aptitude] ?? 0) : sent;
}
