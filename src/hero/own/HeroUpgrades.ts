import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BagManager } from '#items/bag/BagManager';
import { EquipSystemManager } from '#items/equip/EquipSystemManager';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import type { Way } from '#items/shortage/ways';
import { cityLevel } from '#maincity/level/cityLevel';
import { DragonArteryManager } from '../artery/DragonArteryManager';
import { countOfMaterial, type Material, MaterialType, tipItemOfMaterial } from '../config/materials';
import { SoulWeaponsManager } from '../soulWeapon/SoulWeaponsManager';
import type { HeroManager } from './HeroManager';
import { HeroParam } from './HeroParam';
import { HeroUtil } from './HeroUtil';
import type { HeroVo } from './HeroVo';

const TEXT_TOP_STAR = 994189;
const TEXT_NEEDS_CITY_LEVEL = 994182;
const TEXT_NEEDS_STAR_ITEMS = 44019;
const TEXT_NEEDS_ARTERY = 65549;
const TEXT_TOP_STAGE = 14005;
const TEXT_NEEDS_LEVEL = 1000414;
const TEXT_NEEDS_QUALITY = 14001;

/** Why an upgrade isn't possible. If both `text` and `item` are missing, the player reads nothing. */
interface Lack {
  /** The message. Without it, the player reads the item's name. */
  readonly text?: string;
  readonly item?: { readonly tid: number; readonly count: number };
  readonly way?: Way;
}

const { getLanguage } = LanguageUtil;
const isClosed = (id: number) => SystemOpenManager.getInstance().getSystempOpenConfigVo(id)?.isOpened === false;
const inBag = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

function lackOf(material: Material | undefined): Lack | null {
  if (!material) return null;
  const tid = tipItemOfMaterial(material);
  return tid > 0 ? { item: { tid, count: countOfMaterial(material) } } : {};
}

/** Which upgrades the player's heroes can have, and their red dots. */
export class HeroUpgrades {
  /** Tells the player what he lacks. `register.ts` sets this, since a manager may not open windows itself. */
  static tellLack: (lack: Lack) => void = () => {};
  /** Other conditions for a hero's red dot. Each kind of gear with its own rules adds one. */
  static readonly dots: ((hero: HeroVo) => boolean)[] = [];

  constructor(private readonly heroes: HeroManager) {}

  /** With `useSelection`, only the materials count that the player has picked. */
  checkHeroCanUpgradeStar(hero: HeroVo | null, show = false, useSelection = false): boolean {
    return this.passes(hero ? this.lackForStar(hero, useSelection) : {}, show);
  }

  checkHeroCanUpgradeStage(
    hero: HeroVo,
    show = false,
    useSelection = false,
  ): { isUpgrade: boolean; goodsTipsId: number } {
    const { lack, card = 0 } = this.lackForStage(hero, useSelection);
    return { isUpgrade: this.passes(lack, show), goodsTipsId: show ? card : 0 };
  }

  checkSoulWeaponsCanUpgrade(hero: HeroVo, show = false): boolean {
    const next = SoulWeaponsManager.getInstance().getNextLevelOf(hero);
    if (!next) return false;
    const item = next.costItem.find(({ tid, count }) => inBag(tid) < count);
    const lack = item ? { item } : this.lackInSelection(next.heroCost);
    return this.passes(lack && { ...lack, way: 'tips' }, show);
  }

  /** A piece in the bag that is better than the worn one in this slot. */
  getBetterEquipOf(hero: HeroVo, slot: number): PropVo | null {
    const isHighGrade = PropManager.getInstance().checkIsHighGradeEquip(slot);
    if (isHighGrade && hero.level < param(HeroParam.HIGH_GRADE_LEVEL)) return null;
    return BagManager.getInstance().getBetterEquip(slot, hero.getEquipProp(slot), hero.level);
  }

  checkHeroBetterEquip(hero: HeroVo): boolean {
    return Object.keys(hero.equipPropDic).some((slot) => this.getBetterEquipOf(hero, Number(slot)));
  }

  checkHasEquipTrain(hero: HeroVo): boolean {
    return hero.equipPropVos.some((piece) => EquipSystemManager.getInstance().canTrain(piece));
  }

  /** 1 if the player lacks this hero and has enough debris to recruit him. */
  checkHeroCanRecruit(heroId: number): 0 | 1 {
    const { itemId = 0, recruitNeedItemCount: need = 0 } = this.heroes.tables.getHeroConfigData(heroId) ?? {};
    return need > 0 && !this.heroes.checkHasHeroId(heroId) && inBag(itemId) >= need ? 1 : 0;
  }

  /** Whether a hero has a red dot. Heroes who stand in no team have none. */
  checkHeroIsShowTipsIcon(heroId: number): boolean {
    const hero = this.heroes.getOneHeroInfoMsg(heroId);
    if (!hero) return this.checkHeroCanRecruit(heroId) === 1;
    if (!this.heroes.teams.checkHeroIsBattle(heroId)) return false;
    return (
      this.checkHeroBetterEquip(hero) ||
      this.checkHasEquipTrain(hero) ||
      HeroUpgrades.dots.some((isMarked) => isMarked(hero)) ||
      // This check comes last, since it goes through all cards and heroes.
      this.checkHeroCanUpgradeStar(hero)
    );
  }

  private passes(lack: Lack | null, show: boolean): boolean {
    if (lack && show) HeroUpgrades.tellLack(lack);
    return !lack;
  }

  private lackForStar({ heroId, quality, star }: HeroVo, useSelection: boolean): Lack | null {
    if (isClosed(SystemIconID.HERO_UPGRADE_STAR)) return {};
    if (star >= this.heroes.tables.getHeroStarMaxLvByQuality(quality)) return { text: getLanguage(TEXT_TOP_STAR) };
    const next = this.heroes.tables.getStarConfig(quality, star + 1);
    if (!next) return {};
    if (cityLevel() < next.playerLevelLimit) {
      return { text: getLanguage(TEXT_NEEDS_CITY_LEVEL, next.playerLevelLimit) };
    }
    if (inBag(next.needPropId) < next.cost) {
      const item = { tid: next.needPropId, count: next.cost };
      return { text: getLanguage(TEXT_NEEDS_STAR_ITEMS), item, way: 'shop' };
    }
    const materials = next.soulList[heroId];
    if (materials && !useSelection) {
      return this.heroes.materials.hasMaterials(heroId, materials) ? null : {};
    }
    const lack = this.lackInSelection(materials ?? []);
    if (lack || !next.isFlyUp || next.dragonLevel <= DragonArteryManager.getInstance().dragonArteryLevel) return lack;
    return { text: getLanguage(TEXT_NEEDS_ARTERY, next.dragonLevel) };
  }

  /** `card` is the template of a card that this step needs and the player lacks. */
  private lackForStage(hero: HeroVo, useSelection: boolean): { lack: Lack | null; card?: number } {
    if (isClosed(SystemIconID.HERO_UPGRADE_STAGE) || !hero.heroConfigVo) return { lack: {} };
    if (hero.stage >= this.heroes.tables.getHeroStageMaxLv(hero.heroId))
      return { lack: { text: getLanguage(TEXT_TOP_STAGE) } };
    const next = this.heroes.tables.getUpgradeStageConfig(hero.heroId, hero.stage + 1);
    if (!next) return { lack: {} };
    if (hero.level < next.limitLv) return { lack: { text: getLanguage(TEXT_NEEDS_LEVEL, next.limitLv) } };
    if (hero.quality < next.qualityLimit) {
      return { lack: { text: getLanguage(TEXT_NEEDS_QUALITY, HeroUtil.getQualityName2(next.qualityLimit)) } };
    }
    const countFor = ({ type, effect: [first, camp] }: Material, slot: number) => {
      if (type === MaterialType.CARD) return inBag(first);
      if (type !== MaterialType.QUALITY) return Number.POSITIVE_INFINITY;
      if (useSelection) return this.heroes.materials.getSelectSoulListCount(slot);
      return BagManager.getInstance().getHeroCardListCountByQualityAndBelongCamp(first, camp, next.excludeList);
    };
    const short = next.materialList.find((material, at) => countFor(material, at + 1) < countOfMaterial(material));
    return { lack: lackOf(short), card: short?.type === MaterialType.CARD ? short.effect[0] : 0 };
  }

  private lackInSelection(materials: readonly Material[]): Lack | null {
    return lackOf(
      materials.find(
        (material, at) => this.heroes.materials.getSelectSoulListCount(at + 1) < countOfMaterial(material),
      ),
    );
  }
}
