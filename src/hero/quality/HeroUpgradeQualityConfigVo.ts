import { listOf } from '#core/config/listOf';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { type Material, namedCards } from '../config/materials';
import { HeroManager } from '../own/HeroManager';
import type { QualityRow } from './QualityRow';

const UNREACHABLE = 9999999;
/**
 * Stands for "no hero" where functions expect the hero to leave out. In a quality step, the hero himself is one of the
 * materials.
 */
const NOBODY = 0;

const heroes = () => HeroManager.getInstance();

/** A hero's step to `quality` from the quality below it. */
export class HeroUpgradeQualityConfigVo {
  tempId = 0;
  heroId = 0;
  quality = 0;
  limitHeroLv = 0;
  /** The level of the city's main building. This is not the main-city level. */
  limitMainCityLv = UNREACHABLE;
  // What each of the hero's levels adds after the step.
  lvAttack = 0;
  lvDefend = 0;
  lvHp = 0;
  // The hero's aptitudes before and after the step.
  attack1 = 0;
  attack2 = 0;
  defend1 = 0;
  defend2 = 0;
  hp1 = 0;
  hp2 = 0;
  /** The number of the step among those of this hero, from 1. */
  times = 0;
  /** The highest star that the hero can have after the step: in steps, and in whole stars. */
  maxStep = 0;
  maxStarNum = 0;
  materialList: readonly Material[] = [];
  excludeList: readonly number[] = [];
  skillList: QualityRow['need_skill'] = [];
  isComingSoon = false;

  setData(key: number, row: QualityRow): this {
    this.tempId = key;
    this.heroId = row.hero_id;
    this.quality = row.quality;
    this.limitHeroLv = row.limit_level2;
    this.limitMainCityLv = row.limit_level ?? UNREACHABLE;
    this.lvAttack = row.lv_attack;
    this.lvDefend = row.lv_def;
    this.lvHp = row.lv_hp;
    this.attack1 = row.G_before_talen;
    this.attack2 = row.G_after_talen;
    this.defend1 = row.F_before_talen;
    this.defend2 = row.F_after_talen;
    this.hp1 = row.B_before_talen;
    this.hp2 = row.B_after_talen;
    this.times = row.time;
    this.maxStep = row.max_step;
    this.maxStarNum = row.max_star;
    this.materialList = listOf(row.mate);
    this.excludeList = namedCards(row.mate);
    this.skillList = listOf(row.need_skill);
    return this;
  }

  get isReachMainCityLimit(): boolean {
    return MainCityManager.getInstance().getMainCityLv() >= this.limitMainCityLv;
  }

  get isReachHeroLimit(): boolean {
    return (heroes().getOneHeroInfoMsg(this.heroId)?.level ?? -1) >= this.limitHeroLv;
  }

  get needMaterialCount(): number {
    return heroes().materials.getNeedMaterialCount(this.materialList);
  }

  get satisfiedMaterialCount(): number {
    return heroes().materials.getSatisfiedMaterialCount(NOBODY, this.materialList);
  }

  get canUpgrade(): boolean {
    return heroes().materials.hasMaterials(NOBODY, this.materialList);
  }
}
