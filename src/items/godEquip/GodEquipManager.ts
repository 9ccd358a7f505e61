/*
 * Answers questions about god equipment for the windows, tips and red dots. Lookups of kinds,
 * suits and star steps go on to GodEquipRows, while owned pieces come from the bag and the heroes.
 * The manager itself holds the catalogue, grouped by suit, and the stars and qualities chosen for
 * selling. A change of that choice is announced by an event, so the views that show it can redraw.
 * The catalogue is empty until `parseShowAllConfig` has run.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroParam } from '#hero/own/HeroParam';
import type { HeroVo } from '#hero/own/HeroVo';
import { shortFor } from '#ui/cost/price';
import { BagManager } from '../bag/BagManager';
import { sortGodEquipProp } from '../bag/propOrders';
import { amountsOf } from '../prop/amounts';
import type { PropVo } from '../prop/PropVo';
import {
  type GodEquipConfigVo,
  type GodEquipRebuildConfigVo,
  GodEquipShowAllConfigVo,
  type GodEquipSuitConfigVo,
  type GodEquipSuitNameVo,
  type GodEquipUpgradeStarCfgVo,
  type ShowAllRow,
  stepKey,
  suitKey,
} from './configs';
import { GodEquipConst, Scope } from './GodEquipConst';
import { GodEquipRows } from './GodEquipRows';

const rows = () => GodEquipRows.getInstance();

export class GodEquipManager extends Manager {
  private gShowAllSuitIdList = this.kept<number[]>([]);
  private gShowAllSuitListDic = this.kept(new Map<number, GodEquipShowAllConfigVo[]>());
  /**
   * The choice starts with quality 1 and star 1, so the sell window opens with one tick in each
   * group.
   */
  private gSellQuality: readonly number[] = [1];
  private gSellStar: readonly number[] = [1];

  get sellQuality(): readonly number[] {
    return this.gSellQuality;
  }

  /**
   * Assigning a new array is what sends the event. Changing the old array in place would leave the
   * ticks out of date, hence the readonly type.
   */
  set sellQuality(qualities: readonly number[]) {
    this.gSellQuality = qualities;
    GameDispatcher.send(EventName.UPDATE_GOD_EQUIP_SELL_SELECT);
  }

  get sellStar(): readonly number[] {
    return this.gSellStar;
  }

  set sellStar(stars: readonly number[]) {
    this.gSellStar = stars;
    GameDispatcher.send(EventName.UPDATE_GOD_EQUIP_SELL_SELECT);
  }

  /**
   * Worked out afresh at each read from the current choice and bag. A caller that needs a fixed
   * list has to keep the result.
   */
  get piecesToSell(): PropVo[] {
    return BagManager.getInstance().getGodEquipBySelectCondition(this.sellStar, this.sellQuality);
  }

  get showAllSuitIdList(): readonly number[] {
    return this.gShowAllSuitIdList;
  }

  parseShowAllConfig(table: Readonly<Record<string, ShowAllRow>>): void {
    const all = Object.values(table).map((row) => new GodEquipShowAllConfigVo().setData(row));
    // Sorting comes before the grouping, because `filter` keeps the order and so each suit's list
    // is sorted too.
    all.sort(this.showAllSortFun);
    // Suit ids rise from low to high. The tabs of the catalogue use a position in this list as
    // their index, so names and pieces must both be taken from it.
    this.gShowAllSuitIdList = [...new Set(all.map(({ suitId }) => suitId))].sort((a, b) => a - b);
    this.gShowAllSuitListDic = new Map(
      this.gShowAllSuitIdList.map((id) => [id, all.filter(({ suitId }) => suitId === id)]),
    );
  }

  getShowAllSuitNameList(): string[] {
    return this.showAllSuitIdList.map((id) => this.getSuitName(id));
  }

  getShowAllConfigVoListBySuit(suitId: number): readonly GodEquipShowAllConfigVo[] {
    return this.gShowAllSuitListDic.get(suitId) ?? [];
  }

  /** The pieces for a slot, the best first. A star or suit of 0 means any. `own` is left out. */
  getGodEquipList(slot: number, scope: number = Scope.ALL, star = 0, suitId = 0, own: PropVo | null = null): PropVo[] {
    // Each scope drops one source: WORN skips the bag, BAG skips the heroes, and ALL joins both.
    const inBag = scope === Scope.WORN ? [] : BagManager.getInstance().getPropsByType(PropType.GOD_EQUIP, slot);
    const worn = scope === Scope.BAG ? [] : HeroManager.getInstance().getHeroAllGodEquipBySubType(slot, own);
    // A template without a row counts as suit 0 and star 0, so it passes when no filter is set and
    // fails as soon as a star or suit is asked for.
    const fits = ({ tid }: PropVo) => {
      const suit = this.getSuitStarByItemId(tid);
      return (!star || suit.star === star) && (!suitId || suit.suitId === suitId);
    };
    // The spread makes a new array, so sorting it leaves the lists of the bag and the heroes in
    // their own order.
    return [...inBag, ...worn].filter(fits).sort(this.sortFun);
  }

  sortFun(first: PropVo, second: PropVo): number {
    return sortGodEquipProp(first, second);
  }

  getConfigVo(tid: number, quality: number, starStep: number): GodEquipConfigVo | null {
    return rows().kind(tid, quality, starStep);
  }

  /**
   * An unknown template gives suit 0 and star 0 instead of null, so callers can read the fields
   * without a check.
   */
  getSuitStarByItemId(tid: number): { readonly suitId: number; readonly star: number } {
    return rows().suitOf(tid);
  }

  getSuitConfigVoByItemId(tid: number): GodEquipSuitConfigVo | null {
    const { suitId, star } = this.getSuitStarByItemId(tid);
    return this.getSuitConfigVo(suitId, star);
  }

  getSuitConfigVo(suitId: number, star: number): GodEquipSuitConfigVo | null {
    return rows().suits.get(suitKey(suitId, star));
  }

  getSuitName(suitId: number): string {
    const suit = rows().suitNames.get(suitId);
    return suit ? LanguageUtil.getLanguage(suit.suitNameLangId) : '';
  }

  getSuitNameList(): GodEquipSuitNameVo[] {
    return rows().suitNames.all();
  }

  getShopSuitNameList(): GodEquipSuitNameVo[] {
    return this.getSuitNameList().filter(({ inShop }) => inShop);
  }

  getRebuildConfigVoByStar(star: number): GodEquipRebuildConfigVo | null {
    return rows().rebuilds.get(star);
  }

  getUpgradeStarConfigVo(star: number, starStep: number): GodEquipUpgradeStarCfgVo | null {
    return rows().steps.get(stepKey(star, starStep));
  }

  /**
   * The row is found by the star of the template and the steps the piece has already taken. It is
   * null when the table has no such step.
   */
  getNextStep({ tid, godEquipStarStep }: PropVo): GodEquipUpgradeStarCfgVo | null {
    return this.getUpgradeStarConfigVo(this.getSuitStarByItemId(tid).star, godEquipStarStep);
  }

  isRaisable({ tid, godEquipQuality }: PropVo): boolean {
    const { RAISED_STAR, TOP_QUALITY } = GodEquipConst;
    return this.getSuitStarByItemId(tid).star === RAISED_STAR && godEquipQuality === TOP_QUALITY;
  }

  /**
   * The checks run from left to right: no piece, a piece that can't be raised or a missing step
   * ends in false before any cost is looked at. After that, `shortFor` must find nothing lacking.
   */
  checkGodEquipCanUpgradeStar(piece: PropVo | null): boolean {
    const step = piece && this.isRaisable(piece) && this.getNextStep(piece);
    return !!step && !shortFor(amountsOf(step.cost));
  }

  /** Only a worn piece has a red dot. */
  isShowBubble(piece: PropVo): boolean {
    return piece.isOnBody && this.checkGodEquipCanUpgradeStar(piece);
  }

  checkHeroGodEquipBubble(hero: HeroVo | null): boolean {
    // The cheap conditions come first, so the bag isn't searched for a hero below the required
    // star or while the feature is closed.
    if (!hero || !this.isGodEquipOpen() || hero.star < param(HeroParam.GOD_EQUIP_OPEN)) return false;
    const bag = BagManager.getInstance();
    // One slot is enough for the dot, either through a better piece in the bag or an affordable
    // star step. The keys of the record are strings, so the slot is turned back into a number.
    return Object.entries(hero.godEquipPropDic).some(
      ([slot, piece]) => bag.checkHasBetterGodEquip(piece, Number(slot)) || this.checkGodEquipCanUpgradeStar(piece),
    );
  }

  /**
   * With `showMessage` the decision is left to `mayUse`. Without it the state is read quietly, and
   * a feature that has no opening row counts as open.
   */
  isGodEquipOpen(showMessage = false): boolean {
    if (showMessage) return mayUse(SystemIconID.GOD_EQUIP);
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.GOD_EQUIP)?.isOpened ?? true;
  }

  /** The highest star first, then by slot. Both stand in the last digits of a template's id. */
  private showAllSortFun(first: GodEquipShowAllConfigVo, second: GodEquipShowAllConfigVo): number {
    // With ids 1015 and 1026 the last digits give 6 - 5 = 1, so 1026 comes first. With 1016 and
    // 1026 they are equal, and the lower id, 1016, comes first.
    return (second.itemId % 10) - (first.itemId % 10) || first.itemId - second.itemId;
  }
}
