/*
 * Knows the quality steps from the table, decides which a hero can take, and keeps the player's
 * selection. `getUpgradeQualityHeroList` finds the next steps, and `checkHeroCanUpgradeQuality`
 * tests one in two parts: `lockOf` for the city's level and `lackOf` for the hero and materials. A
 * page calls `select` first and then sets skill and materials, since `select` clears both. Changes
 * of the choices are announced on the bus.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorType } from '#core/color/ColorType';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Message } from '#ui/message/Message';
import { countOfMaterial, type MaterialPick } from '../config/materials';
import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';
import type { HeroVo } from '../own/HeroVo';
import { HeroUpgradeQualityConfigVo } from './HeroUpgradeQualityConfigVo';
import type { QualityRow } from './QualityRow';

const TEXT_COMING_SOON = 14047;
const TEXT_BUILDING_LEVEL = 32060;
const TEXT_NOT_OWNED = 7612005;
const TEXT_HERO_LEVEL = 7612006;
const TEXT_MATERIALS = 7612007;

type Step = HeroUpgradeQualityConfigVo;

const { getLanguage } = LanguageUtil;
const heroes = () => HeroManager.getInstance();
/**
 * Belongs to no hero. It fills the last place of the grid, and `lockOf` refuses it by its flag.
 */
const comingSoon = () =>
  Object.assign(new HeroUpgradeQualityConfigVo(), { isComingSoon: true, quality: ColorType.RED });

/** The steps to a better quality, and the player's choices for one. The chosen materials are kept by `HeroManager`. */
export class HeroUpgradeQualityManager extends Manager {
  /** The step that the page shows. */
  selectStep: Step | null = null;
  private skillId = 0;
  private steps = this.kept<readonly Step[]>([]);

  parseData(table: Readonly<Record<string, QualityRow>>): void {
    this.steps = Object.entries(table).map(([key, row]) => new HeroUpgradeQualityConfigVo().setData(Number(key), row));
  }

  /**
   * The next step of each hero. With `forGrid`, steps that the player is nearest to come first, and a "coming soon"
   * entry is last.
   */
  getUpgradeQualityHeroList(camp: number, forGrid = false): Step[] {
    const next = this.steps.filter(({ heroId, quality }) => {
      const row = heroes().getHeroConfigData(heroId);
      // A hero the player doesn't own counts with the quality of his config. If that is 3, his
      // step to 4 is listed; once he is owned at 4, the step to 5 takes its place.
      const now = heroes().getOneHeroInfoMsg(heroId) ?? row;
      return now?.quality === quality - 1 && (!camp || row?.belongCamp === camp);
    });
    if (!forGrid) return next;
    // Worked out once for each step, because the sorting compares a step many times and the check
    // of materials would run each time.
    const ranks = new Map(next.map((step) => [step, this.nearnessOf(step)]));
    const rankOf = (step: Step) => ranks.get(step) ?? 0;
    return [
      ...next.sort((a, b) => rankOf(b) - rankOf(a) || b.quality - a.quality || a.heroId - b.heroId),
      comingSoon(),
    ];
  }

  checkHeroHasUpgradeQualityConfig(hero: HeroVo): boolean {
    return this.steps.some(({ heroId, quality }) => heroId === hero.heroId && quality === hero.quality + 1);
  }

  checkHeroCanUpgradeQuality(step: Step, showMessage = false, useSelection = false): boolean {
    // The lock is tested first, and its reason hides any other. With `useSelection`, the materials
    // must have been chosen; otherwise it is enough that the player has them.
    const refusal = this.lockOf(step) ?? this.lackOf(step, useSelection);
    if (refusal && showMessage) Message.show(refusal);
    return refusal === null;
  }

  /** Whether any hero can take his next step. */
  hasStepToTake(camp = 0): boolean {
    return this.getUpgradeQualityHeroList(camp).some((step) => this.checkHeroCanUpgradeQuality(step));
  }

  /** Why the step can't be selected; null if it can. */
  lockOf(step: Step): string | null {
    if (step.isComingSoon) return getLanguage(TEXT_COMING_SOON);
    return step.isReachMainCityLimit ? null : getLanguage(TEXT_BUILDING_LEVEL, step.limitMainCityLv);
  }

  /** Selects a step, and forgets the skill and the materials that were chosen for the last one. */
  select(step: Step | null): void {
    // The step is set before the skill, because setting the skill sends an event, and its
    // listeners should find the new step.
    this.selectStep = step;
    this.resetSelectSoulList();
    this.selectSkillId = 0;
  }

  get selectSkillId(): number {
    return this.skillId;
  }

  set selectSkillId(id: number) {
    // Stored before the event, so listeners read the new id.
    this.skillId = id;
    GameDispatcher.send(EventName.HERO_UPGRADE_QUALITY_SELECT_SKILL_UPDATE);
  }

  resetSelectSoulList(): void {
    heroes().resetSelectSoulList();
  }

  updateSelectSoulList(slot: number, picks: MaterialPick[]): void {
    heroes().updateSelectSoulList(slot, picks);
    GameDispatcher.send(EventName.HERO_UPGRADE_QUALITY_SELECT_SOUL_UPDATE);
  }

  private lackOf(step: Step, useSelection: boolean): string | null {
    const { heroId, quality, materialList } = step;
    const name = heroes().getHeroConfigData(heroId)?.name ?? '';
    // True for a hero who isn't owned as well as for one of another quality. For a step to 5, the
    // player needs the hero at 4.
    if (heroes().getOneHeroInfoMsg(heroId)?.quality !== quality - 1) {
      return getLanguage(TEXT_NOT_OWNED, HeroUtil.getQualityName(quality - 1), name);
    }
    if (!step.isReachHeroLimit) return getLanguage(TEXT_HERO_LEVEL, name, step.limitHeroLv);
    // A selection has to fill each slot by itself, so extra picks in one don't make up for
    // another. A step without materials passes.
    const isEnough = useSelection
      ? materialList.every((material, slot) => heroes().getSelectSoulListCount(slot) >= countOfMaterial(material))
      : step.canUpgrade;
    return isEnough ? null : getLanguage(TEXT_MATERIALS);
  }

  /**
   * Ranks a step for the grid: 0 if the building's level is too low, 1 if the hero isn't owned, 2
   * if he is owned but something is lacking, 3 if the step can be taken.
   * `getUpgradeQualityHeroList` puts high ranks first.
   */
  private nearnessOf(step: Step): number {
    if (!step.isReachMainCityLimit) return 0;
    return 1 + Number(heroes().checkHasHeroId(step.heroId)) + Number(this.checkHeroCanUpgradeQuality(step));
  }
}
