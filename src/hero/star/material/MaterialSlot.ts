import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_HERO_LOCKED } from '#core/text/words';
import { BagManager } from '#items/bag/BagManager';
import { countOfMaterial, heroIdOfItem, type Material, type MaterialPick, PickType } from '../../config/materials';
import { HeroManager } from '../../own/HeroManager';
import { ALL_SLOTS } from '../../own/HeroMaterials';
import { armiesOfHeroes, cultivationOfHeroes } from '../../own/questions';

const TEXT_FULL = 14034;
const TEXT_IN_ARMY = 14058;
const TEXT_DISPLACED_CARD = 14082;
const TEXT_DISPLACED_HERO = 14076;
const ARMY_TEXTS: Readonly<Record<number, number | undefined>> = {
  1: 994012,
  2: 994013,
  3: 994014,
  4: 994015,
  101: 994016,
};

const { getLanguage } = LanguageUtil;
const heroes = () => HeroManager.getInstance();
const itemOf = (id: number) => BagManager.getInstance().getPropById(id);
const amountOf = ({ type, id }: MaterialPick) => (type === PickType.ITEM ? (itemOf(id)?.count ?? 0) : 1);
export const isSamePick = (a: MaterialPick, b: MaterialPick) => a.type === b.type && a.id === b.id;

function rankOf({ type, id }: MaterialPick) {
  const isHero = type === PickType.HERO;
  const heroId = isHero ? id : heroIdOfItem(itemOf(id)?.tid ?? 0);
  const star = isHero ? (heroes().getOneHeroInfoMsg(id)?.star ?? 0) : 0;
  return { heroId, star, skills: heroes().getHeroConfigData(heroId)?.skillNum ?? 0 };
}

/** The least valuable materials come first. */
function byLeastWorth(first: MaterialPick, second: MaterialPick): number {
  const a = rankOf(first);
  const b = rankOf(second);
  return a.skills - b.skills || first.type - second.type || a.star - b.star || a.heroId - b.heroId;
}

/**
 * Why a hero is needed elsewhere, as a text: he marches in an army, or the player has locked him. Null if neither is
 * true.
 */
export function dutyOf(heroId: number): string | null {
  const armyName = ARMY_TEXTS[armiesOfHeroes.armyOf(heroId)];
  if (armyName) return getLanguage(TEXT_IN_ARMY, getLanguage(armyName));
  return heroes().getOneHeroInfoMsg(heroId)?.isLock ? getLanguage(TEXT_HERO_LOCKED) : null;
}

/** Why a material can't be used up; null if it can. The text is empty if there is no message for the reason. */
export function objectionTo({ type, id }: MaterialPick): string | null {
  if (type === PickType.ITEM) {
    return id === cultivationOfHeroes.displacedCardId() ? getLanguage(TEXT_DISPLACED_CARD) : null;
  }
  const duty = dutyOf(id);
  if (duty) return duty;
  if (armiesOfHeroes.armyOf(id) > 0) return '';
  return id === cultivationOfHeroes.displacedHeroId() ? getLanguage(TEXT_DISPLACED_HERO) : null;
}

/** A slot of a hero's upgrade. `HeroManager` keeps the picks, since the command for the upgrade reads them there. */
export class MaterialSlot {
  constructor(
    readonly heroId: number,
    /** The slot's number, from 1. */
    readonly index: number,
    readonly material: Material,
  ) {}

  get need(): number {
    return countOfMaterial(this.material);
  }

  get count(): number {
    return heroes().getSelectSoulListCount(this.index);
  }

  get isFull(): boolean {
    return this.count >= this.need;
  }

  /** All fitting cards and heroes that aren't in another slot. */
  get candidates(): MaterialPick[] {
    const { cards, heroIds } = heroes().materials.getMaterialCandidates(this.heroId, this.material);
    const takenItems = heroes().getSelectSoulItemIdListByIndex(ALL_SLOTS, this.index);
    const takenHeroes = heroes().getSelectHeroIdListByIndex(ALL_SLOTS, this.index);
    return [
      ...cards.filter(({ id }) => !takenItems.includes(id)).map(({ id }) => ({ type: PickType.ITEM, id })),
      ...heroIds.filter((id) => !takenHeroes.includes(id)).map((id) => ({ type: PickType.HERO, id })),
    ].sort(byLeastWorth);
  }

  has(entry: MaterialPick): boolean {
    return this.picks.some((pick) => isSamePick(pick, entry));
  }

  /** Adds a material, or removes it if the slot has it. Like `objectionTo`, it returns why that isn't possible. */
  toggle(entry: MaterialPick): string | null {
    if (this.has(entry)) return this.store(this.picks.filter((pick) => !isSamePick(pick, entry)));
    if (this.isFull) return getLanguage(TEXT_FULL);
    return this.objectionTo(entry) ?? this.store([...this.picks, entry]);
  }

  /** Replaces the picks by the first candidates, until the slot is full. */
  fill(): string | null {
    if (this.isFull) return getLanguage(TEXT_FULL);
    const picks: MaterialPick[] = [];
    let missing = this.need;
    for (const entry of this.candidates) {
      if (missing <= 0 || this.objectionTo(entry) !== null) continue;
      picks.push(entry);
      missing -= amountOf(entry);
    }
    return this.store(picks);
  }

  protected objectionTo(entry: MaterialPick): string | null {
    return objectionTo(entry);
  }

  private get picks(): readonly MaterialPick[] {
    return heroes().getSelectSoulListByIndex(this.index);
  }

  protected store(picks: MaterialPick[]): null {
    heroes().updateSelectSoulList(this.index, picks);
    GameDispatcher.send(EventName.HERO_STAGE_UPGRADE_SELECT_SOUL_UPDATE);
    return null;
  }
}

/** Empties all slots, and tells the cells that show them. */
export function emptySlots(): void {
  heroes().resetSelectSoulList();
  GameDispatcher.send(EventName.HERO_STAGE_UPGRADE_SELECT_SOUL_UPDATE);
}
