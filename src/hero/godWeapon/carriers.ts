import { WarfareManager } from '#warmap/army/WarfareManager';
import { HeroManager } from '../own/HeroManager';
import { EmbattleType } from '../team/questions';

/** By a weapon's id, the team that carries it. */
export type UsedWeapons = ReadonlyMap<number, number>;

/** The teams of one kind of formation, as far as weapons need them. */
export interface WeaponCarriers {
  getUseGodWeaponDic(embattleIds: readonly number[]): UsedWeapons;
  getEmbattleCanChang(embattleId: number): boolean;
}

export const godWeaponQuestions = {
  /** @awaits season contest */
  seasonArmies: (): WeaponCarriers | null => null,
};

const HERO_TEAMS: WeaponCarriers = {
  getUseGodWeaponDic(ids) {
    const used = Object.entries(HeroManager.getInstance().getUseGodWeaponDic(ids));
    return new Map(used.map(([weapon, team = 0]) => [Number(weapon), team]));
  },
  getEmbattleCanChang: () => true,
};

export function carriersOf(embattleType: number): WeaponCarriers | null {
  if (embattleType === EmbattleType.SEASON) return godWeaponQuestions.seasonArmies();
  return embattleType === EmbattleType.WORLD_MAP ? WarfareManager.getInstance() : HERO_TEAMS;
}
