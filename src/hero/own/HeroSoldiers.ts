import { CampManager } from '#city/camp/CampManager';
import { param } from '#core/config/param';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { ArmType } from '../config/configs';
import type { HeroManager } from './HeroManager';
import { HeroParam } from './HeroParam';

/** The building that trains the soldiers of each arm type. */
export const BARRACKS_OF_ARM: Readonly<Record<number, number>> = {
  [ArmType.INFANTRY]: MainCityMapId.INFANTRY_CAMP,
  [ArmType.CAVALRY]: MainCityMapId.CAVALRY_CAMP,
  [ArmType.BOWMEN]: MainCityMapId.CAMP,
};

/** What a hero's soldiers can do outside of battles. */
export class HeroSoldiers {
  constructor(private readonly heroes: HeroManager) {}

  /** What a hero's soldiers are worth in a siege. Without `troops`, all soldiers that he has count. */
  getHeroSoldierAttackCity(heroId: number, troops = -1): number {
    const { count, level } = this.soldiersOf(heroId, troops);
    if (level === null) return count;
    const attack = CampManager.getInstance().getSoldierLvAtkCityByLv(level);
    return Math.ceil(Math.sqrt(count) * (param(HeroParam.SIEGE_BASE) + attack / param(HeroParam.SIEGE_DIVISOR)));
  }

  /** How much a hero's soldiers can carry. */
  getHeroSoldierWeight(heroId: number, troops = -1): number {
    const { count, level } = this.soldiersOf(heroId, troops);
    if (level === null) return count;
    const weight = CampManager.getInstance().getSoldierLvWeightByLv(level);
    return Math.ceil(count * (param(HeroParam.LOAD_BASE) + weight / param(HeroParam.LOAD_DIVISOR)));
  }

  /** The number and the level of a hero's soldiers. The level is null if their barracks isn't built yet. */
  private soldiersOf(heroId: number, troops: number): { count: number; level: number | null } {
    const barracks = BARRACKS_OF_ARM[this.heroes.tables.getHeroConfigData(heroId)?.armType ?? 0];
    const built = MainCityManager.getInstance().getBuildLvById(barracks);
    return {
      count: troops >= 0 ? troops : (this.heroes.getOneHeroInfoMsg(heroId)?.leftBingli ?? 0),
      level: built && CampManager.getInstance().getCampLvSoldierlvl(barracks, built.level),
    };
  }
}
