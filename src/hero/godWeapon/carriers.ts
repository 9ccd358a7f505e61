import { ZhengbaManager } from '#pvp/zhengba/data/ZhengbaManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { HeroManager } from '../own/HeroManager';
import { EmbattleType } from '../team/questions';

/** The team that carries each weapon, by the weapon's id. */
export type UsedWeapons = ReadonlyMap<number, number>;

/** What the choice of weapons needs from the teams, which are kept in different managers. */
interface WeaponCarriers {
  getUseGodWeaponDic(embattleIds: readonly number[]): UsedWeapons;
  getEmbattleCanChang(embattleId: number): boolean;
}

const HERO_TEAMS: WeaponCarriers = {
  getUseGodWeaponDic(ids) {
    const used = Object.entries(HeroManager.getInstance().getUseGodWeaponDic(ids));
    return new Map(used.map(([weapon, team = 0]) => [Number(weapon), team]));
  },
  getEmbattleCanChang: () => true,
};

export function carriersOf(embattleType: number): WeaponCarriers {
  if (embattleType === EmbattleType.SEASON) return ZhengbaManager.getInstance();
  return embattleType === EmbattleType.WORLD_MAP ? WarfareManager.getInstance() : HERO_TEAMS;
}
