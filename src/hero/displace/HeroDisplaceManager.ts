/*
 * Holds the state of displacements and transfers and works out what can be traded for what. The
 * displacement mirrors the server's last message, where a `toHeroId` other than 0 is a result that
 * awaits the player's decision. The transfer consists of local choices that build on each other: a
 * source, then a target, then materials. Views change them through the methods here and read them
 * again on the events sent. Heroes and items are looked up by id at each call, so a choice can
 * outlive its hero or card until `forgetWhatIsGone` runs.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { Manager } from '#core/state/Manager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { BagManager } from '#items/bag/BagManager';
import { PropConst } from '#items/prop/PropConst';
import type { PropVo } from '#items/prop/PropVo';
import { heroIdOfItem, type MaterialPick, PickType } from '../config/materials';
import { HeroManager } from '../own/HeroManager';
import { armiesOfHeroes } from '../own/questions';
import type { M_HERO_DISPLACE_INFO } from './messages';
import {
  copiesIn,
  DisplaceParam,
  type HeadEntry,
  PRICE_PARAMS,
  SourceType,
  type StarMapRow,
  transferCostOf,
} from './rules';

const heroes = () => HeroManager.getInstance();
const heroOf = (id: number) => heroes().getOneHeroInfoMsg(id);
const itemOf = (id: number) => BagManager.getInstance().getPropById(id);
/**
 * The quality in the hero's configuration, as opposed to the one his own record has now; 0 for an
 * unknown hero.
 */
const originOf = (heroId: number) => heroes().getHeroConfigData(heroId)?.quality ?? 0;
/**
 * Camp 0 lets heroes of every camp pass.
 */
const isOfCamp = (heroId: number, camp: number) => !camp || heroes().getHeroConfigData(heroId)?.belongCamp === camp;
const allCards = () => BagManager.getInstance().getPropListByType(PropType.HERO_CARD);
const asEntry = ({ heroId }: { heroId: number }): HeadEntry => ({ type: SourceType.HERO, id: heroId });

/**
 * The id of a card entry is that of an item in the bag, so its hero has to be derived from the
 * item's `tid`.
 */
export const heroIdOfEntry = ({ type, id }: HeadEntry): number =>
  type === SourceType.HERO ? id : heroIdOfItem(itemOf(id)?.tid ?? 0);

/** The quality of a hero or card; 0 if the player no longer has it. */
export const qualityOfEntry = ({ type, id }: HeadEntry): number =>
  (type === SourceType.HERO ? heroOf(id)?.quality : itemOf(id)?.color) ?? 0;

export const armyOfEntry = ({ type, id }: HeadEntry): number =>
  type === SourceType.HERO ? armiesOfHeroes.armyOf(id) : 0;

/** Keeps the displaced hero whom the player hasn't accepted yet, and the choices for a transfer. */
export class HeroDisplaceManager extends Manager {
  /** One of `SourceType`. */
  fromType = 0;
  fromId = 0;
  toHeroId = 0;
  toHeroQuality = 0;
  transferFromId = 0;

  private target = 0;
  private picks: readonly MaterialPick[] = [];
  private starMap = this.kept<readonly StarMapRow[]>([]);

  parseStarMap(table: Readonly<Record<string, StarMapRow>>): void {
    this.starMap = Object.values(table);
  }

  updateInfo({ fromType, fromId, toHeroId, toHeroQuality }: M_HERO_DISPLACE_INFO): void {
    this.fromType = fromType.value;
    this.fromId = fromId;
    this.toHeroId = toHeroId;
    this.toHeroQuality = toHeroQuality.value;
    // Sent last, because listeners read the four fields from here.
    GameDispatcher.send(EventName.HERO_DISPLACE_INFO_UPDATE);
  }

  /** The id of the hero or card that is being displaced, if it is of this `SourceType`; else 0. */
  heldId(type: number): number {
    return this.fromType === type ? this.fromId : 0;
  }

  /**
   * Leaves out heroes above the star limit and common hero cards, then each entry whose quality
   * has no price in `PRICE_PARAMS`.
   */
  getDisplaceShowListByCamp(camp: number): HeadEntry[] {
    const owned = heroes().heroListVoNotSort.filter(({ star }) => star <= param(DisplaceParam.HIGHEST_STAR));
    const cards = allCards().filter(({ tid }) => !PropConst.isCommonHeroCard(tid));
    return [...owned.map(asEntry), ...cards.map(({ id }) => ({ type: SourceType.CARD, id }))]
      .filter((entry) => PRICE_PARAMS[qualityOfEntry(entry)] && isOfCamp(heroIdOfEntry(entry), camp))
      .sort(this.compare);
  }

  /**
   * Handed to `sort` without its object, so it must not use `this`. `Math.sign` makes armies 3 and
   * 101 both count as 1: heroes in an army come after the rest, whichever army it is. Then the
   * higher quality, the lower hero id and the lower type come first.
   */
  compare(a: HeadEntry, b: HeadEntry): number {
    return (
      Math.sign(armyOfEntry(a)) - Math.sign(armyOfEntry(b)) ||
      qualityOfEntry(b) - qualityOfEntry(a) ||
      heroIdOfEntry(a) - heroIdOfEntry(b) ||
      a.type - b.type
    );
  }

  /** The price in exchange jade. */
  getDisplacePrice(entry: HeadEntry): number {
    const id = PRICE_PARAMS[qualityOfEntry(entry)];
    return id ? param(id) : 0;
  }

  getTransferShowListByCamp(camp: number): HeadEntry[] {
    return heroes()
      .heroListVoNotSort.filter(({ heroId }) => this.canHandOn(heroId) && isOfCamp(heroId, camp))
      .map(asEntry)
      .sort(this.sortHeadList);
  }

  /**
   * Also handed over without its object. Lower quality comes first, then more stars, then the
   * higher level: a hero of quality 5 with 3 stars precedes one of quality 5 with 2, but follows
   * one of quality 4. If all are equal, or a hero is gone, the higher id comes first.
   */
  sortHeadList(first: HeadEntry, second: HeadEntry): number {
    const [a, b] = [heroOf(first.id), heroOf(second.id)];
    return (a && b && (a.quality - b.quality || b.star - a.star || b.srcLevel - a.srcLevel)) || second.id - first.id;
  }

  get transferToId(): number {
    return this.target;
  }

  set transferToId(heroId: number) {
    this.target = heroId;
    // Sent even if the target is the same as before; `chooseTransferSource` counts on this when it
    // sets 0 again.
    GameDispatcher.send(EventName.HERO_TRANSFER_UPDATE);
  }

  get transferCost(): number {
    return transferCostOf(heroOf(this.transferFromId)?.star ?? 0);
  }

  /** Resets the target and the materials too, since they depend on the source. */
  chooseTransferSource(heroId: number): void {
    this.transferFromId = heroId;
    this.resetSelectSoulList();
    // Must come last, since its setter sends the event, and listeners should then find the new
    // source and no materials.
    this.transferToId = 0;
  }

  /** Forgets heroes and cards that were used up or changed in another window. */
  forgetWhatIsGone(): void {
    const { transferFromId: source, target } = this;
    // A lost source clears all choices. If just the target has become impossible, the source is
    // chosen again, which keeps it but drops the target and the materials.
    if (source && !this.canHandOn(source)) this.chooseTransferSource(0);
    else if (target && !this.getHeroListFromHeroId(source).includes(target)) this.chooseTransferSource(source);
    // A pick whose hero or item is gone is valued at quality 0. Dropping picks here sends no
    // event, so the caller has to update its own display.
    this.picks = this.picks.filter((pick) => this.copiesOfPick(pick) > 0);
  }

  /** How many copies of a target equal this hero. */
  getCountFromHeroId(heroId: number): number {
    const hero = heroOf(heroId);
    return hero ? copiesIn(this.starMap, originOf(heroId), hero.quality, hero.star) : 0;
  }

  /**
   * `targetQuality` is the original quality of the target, not his present one, as `copiesOfPick`
   * shows.
   */
  getLowQualityFromHigh(targetQuality: number, materialQuality: number): number {
    return copiesIn(this.starMap, targetQuality, materialQuality);
  }

  /**
   * The possible targets for a source: heroes with the same original quality whose stars are too few to be transferred
   * themselves.
   */
  getHeroListFromHeroId(sourceId: number): number[] {
    const quality = heroOf(sourceId)?.quality ?? 0;
    // For a source of original quality 4 who has reached 5, the targets are other heroes of
    // original quality 4 who stand at 5 or lower and are below the star limit.
    return heroes()
      .heroListVo.filter(({ heroId }) => heroId !== sourceId && originOf(heroId) === originOf(sourceId))
      .filter((hero) => hero.quality <= quality && hero.star < param(DisplaceParam.TRANSFER_STAR))
      .map(({ heroId }) => heroId);
  }

  getAllSoulListFromHeroId(targetId: number): PropVo[] {
    const cards = allCards().filter(({ tid }) => heroIdOfItem(tid) === targetId);
    // The lowest quality comes first, and the id settles ties. Sorting in place is harmless to the
    // bag's list, as `filter` has made a new array.
    return cards.sort((a, b) => a.color - b.color || a.id - b.id);
  }

  getSelectSoulList(): readonly MaterialPick[] {
    return this.picks;
  }

  updateSelectSoulList(picks: readonly MaterialPick[]): void {
    // The array is kept without a copy; changing it later would alter the picks without an event.
    this.picks = picks;
    GameDispatcher.send(EventName.HERO_TRANSFER_COST_SOUL_UPDATE);
  }

  /**
   * Sends no event, unlike `updateSelectSoulList`.
   */
  resetSelectSoulList(): void {
    this.picks = [];
  }

  getSelectSoulListCount(): number {
    return ArrayUtls.sum(this.picks, (pick) => this.copiesOfPick(pick));
  }

  /**
   * The worth of a pick depends on the target, so the picks must be counted anew for another one.
   * Picks worth 1 and 3 copies give a `getSelectSoulListCount` of 4.
   */
  copiesOfPick({ type, id }: MaterialPick): number {
    const quality = type === PickType.ITEM ? itemOf(id)?.color : heroOf(id)?.quality;
    return this.getLowQualityFromHigh(originOf(this.target), quality ?? 0);
  }

  /** Ends the choice for the transferred hero. The player may have chosen another one before the answer. */
  onHeroTransferHandler(fromId = this.transferFromId): void {
    if (fromId === this.transferFromId) this.chooseTransferSource(0);
    // Sent in both cases, and after the reset, so that listeners read the cleared choices.
    GameDispatcher.send(EventName.HERO_TRANSFER_SUCC_RETURN);
  }

  private canHandOn(heroId: number): boolean {
    // The default of -1 star makes a hero whom the player doesn't have fail even a limit of 0.
    const { quality = 0, star = -1 } = heroOf(heroId) ?? {};
    return quality >= param(DisplaceParam.TRANSFER_QUALITY) && star >= param(DisplaceParam.TRANSFER_STAR);
  }
}
