import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropType } from '#core/const/PropType';
import { Manager } from '#core/state/Manager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { GodEquipRows } from '../godEquip/GodEquipRows';
import { wonGodEquip } from '../godEquip/wonGodEquip';
import type { PropMsgVo } from '../prop/messages';
import { PropConst } from '../prop/PropConst';
import { PropManager } from '../prop/PropManager';
import { PropVo } from '../prop/PropVo';
import { awardOf } from '../prop/propOf';
import { SalesManager } from '../sales/SalesManager';
import { BagIndex } from './BagIndex';
import { bagQuestions } from './bagQuestions';
import { betterEquip, mostValuable } from './betterProps';
import type { M_BAG_AWARD } from './messages';
import { compareById, orderOf, sortGodEquipProp } from './propOrders';
import { UseRequest } from './UseRequest';

/** The pieces of these have a template of their own, which can change, and a power. */
const CHANGING: readonly number[] = [PropType.DRAGON_SOUL, PropType.GOD_EQUIP];

/** The template of a hero card ends with the id of its hero. */
const HERO_IDS = 10000;

/** All items that the player owns and no hero wears. Currencies are asked of `MoneyUtil`. */
export class BagManager extends Manager {
  /** The contents have changed. */
  static readonly UPDATE = 'BAG_UPDATE';
  /** Equipment has come or changed. */
  static readonly BAG_EQUIP_CHANGE = 'BAG_EQUIP_CHANGE';

  /** Debris has been gathered for something that isn't a hero, or for a hero. */
  composeFlag = false;
  heroDebrisComposeFlag = false;
  /** A card can win the player a hero. */
  soulActivityFlag = false;
  /** The bag's window is open. */
  isEnterBagView = false;
  /** How many pieces of equipment, debris and jewels there is room for. */
  equipBagMaxCount = 0;
  /** False once the player wants no more reminders when he sells equipment today. */
  showEquipSaleTips = true;

  private readonly index = new BagIndex();
  /** The dots of all heroes ask the same; kept until such a piece comes, goes or changes. */
  private readonly bestFights = new Map<string, number>();
  /** The same for hero cards, by quality and camp. */
  private readonly cards = new Map<string, readonly PropVo[]>();
  private readonly itemRequest = new UseRequest(this);
  private readonly expRequest = new UseRequest(this);
  private readonly resourceRequest = new UseRequest(this);

  /** Takes over new and changed items; a new one finds its place on its page, a changed one keeps it. */
  parseBagMsgData(messages: readonly PropMsgVo[]): void {
    const tabs = new Set<number>();
    let hasEquip = false;
    for (const message of messages) {
      let prop = this.index.ids.get(message.id);
      if (!prop) {
        prop = new PropVo();
        prop.parsePropMsgData(message);
        this.index.add(prop);
        tabs.add(prop.tabType);
      } else if (CHANGING.includes(prop.type)) {
        this.index.templates.remove(prop.tid, prop);
        prop.parsePropMsgData(message);
        this.index.templates.add(prop.tid, prop);
      }
      prop.updatePropMsgData(message);
      this.forgetKept(prop);
      hasEquip ||= PropConst.isEquip(prop);
    }
    for (const tab of tabs) this.index.tabs.sort(tab, orderOf(tab));
    if (hasEquip) this.dispatchEventWith(BagManager.BAG_EQUIP_CHANGE);
    this.checkFlags();
  }

  /** Removes all others. */
  keepOnly(ids: readonly number[]): void {
    const kept = new Set(ids);
    this.deleteProp([...this.index.ids.keys()].filter((id) => !kept.has(id)));
  }

  deleteProp(ids: readonly number[]): void {
    for (const id of ids) {
      const prop = this.index.ids.get(id);
      if (!prop) continue;
      this.index.remove(prop);
      this.forgetKept(prop);
    }
    this.checkFlags();
  }

  getPropById(id: number): PropVo | null {
    return this.index.ids.get(id) ?? null;
  }

  /** One of the items of that template. */
  getPropByTid(tid: number): PropVo | null {
    return this.getPropListByTid(tid)[0] ?? null;
  }

  getPropListByTid(tid: number): readonly PropVo[] {
    return this.index.templates.get(tid);
  }

  /** How many items of that template there are. */
  getPropCountByTid(tid: number): number {
    return ArrayUtls.sum(this.getPropListByTid(tid), ({ count }) => count);
  }

  getPropListByType(type: number): readonly PropVo[] {
    return this.index.types.get(type);
  }

  getPropsByType(type: number, subtype: number): PropVo[] {
    return this.getPropListByType(type).filter((prop) => prop.subtype === subtype);
  }

  /** A page of the bag, in its order. */
  getPropListByTabType(tabType: number): readonly PropVo[] {
    return this.index.tabs.get(tabType);
  }

  /** The treasures of a kind, or of all kinds for 0. */
  getTreasureBySubType(subtype: number): PropVo[] {
    return this.getPropListByType(PropType.TREASURE).filter((prop) => !subtype || prop.subtype === subtype);
  }

  /** The jewel or piece of equipment that gives most, if that is more than `least`. */
  getBetterPropByType(type: number, subtype: number, least = -1, level = 0): PropVo | null {
    if (type !== PropType.EQUIP && type !== PropType.JEWEL) return null;
    return mostValuable(this.getPropsByType(type, subtype), least, level);
  }

  /** The best piece for a hero of that level, if it is better than what he wears in the slot. */
  getBetterEquip(subtype: number, worn: PropVo | null = null, level = 0): PropVo | null {
    return betterEquip(this.getPropsByType(PropType.EQUIP, subtype), worn, level);
  }

  /** The same for the treasure and the war horse, which may be asked for without a hero. */
  getBetterHighGradeEquip(
    subtype: number,
    worn: PropVo | null = null,
    level = Number.POSITIVE_INFINITY,
  ): PropVo | null {
    return this.getBetterEquip(subtype, worn, level);
  }

  checkHasBetterDragonSoul(worn: PropVo | null): boolean {
    return this.bestFightOf(PropType.DRAGON_SOUL) > (worn?.fight ?? -1);
  }

  checkHasBetterGodEquip(worn: PropVo | null, slot: number): boolean {
    return this.bestFightOf(PropType.GOD_EQUIP, slot) > (worn?.fight ?? -1);
  }

  /** Which of two pieces of god equipment comes first. */
  sortGodEquipProp(first: PropVo, second: PropVo): number {
    return sortGodEquipProp(first, second);
  }

  /** The god equipment whose suit has one of the stars and which has one of the qualities. */
  getGodEquipBySelectCondition(stars: readonly number[], qualities: readonly number[]): PropVo[] {
    return this.getPropListByType(PropType.GOD_EQUIP).filter(
      ({ tid, godEquipQuality }) =>
        stars.includes(GodEquipRows.getInstance().suitOf(tid).star) && qualities.includes(godEquipQuality),
    );
  }

  /** What selling the items gives: counts by template. */
  getReturnByPropList(props: readonly PropVo[]): Record<number, number> {
    const counts: Record<number, number> = {};
    for (const prop of props) {
      const config = PropManager.getInstance().getPropConfigData(prop.tid);
      const returns = config ? SalesManager.getInstance().getMaterialsOfSales(config, prop.count, prop.fuseLv) : [];
      for (const { tid, count } of returns) counts[tid] = (counts[tid] ?? 0) + count;
    }
    return counts;
  }

  checkCopperCoinItemEnoughInBag(): boolean {
    return this.hasAny(PropConst.copperCoinItemIdList);
  }

  checkStoneItemEnoughInBag(): boolean {
    return this.hasAny(PropConst.stoneItemIdList);
  }

  checkExpItemEnoughInBag(): boolean {
    return this.hasAny(PropConst.expItemIdList);
  }

  /** Hero cards of a quality and a camp, 0 being any camp, without those of certain ids. */
  getHeroCardListByQualityAndBelongCamp(
    color: number,
    camp: number,
    without: readonly number[] = [],
  ): readonly PropVo[] {
    const key = `${color}/${camp}`;
    const cards = this.cards.get(key) ?? this.heroCards(camp, (card) => card.color === color).sort(compareById);
    this.cards.set(key, cards);
    return without.length ? cards.filter(({ id }) => !without.includes(id)) : cards;
  }

  /** How many of them there are, here without those of certain templates. */
  getHeroCardListCountByQualityAndBelongCamp(color: number, camp: number, without: readonly number[] = []): number {
    const cards = this.heroCards(camp, (card) => card.color === color && !without.includes(card.tid));
    return ArrayUtls.sum(cards, ({ count }) => count);
  }

  getHeroCardListByBeloginCampAndColor(camp: number, color: number): PropVo[] {
    return this.heroCards(camp, (card) => card.color === color);
  }

  getHeroCardListByBeloginCamp(camp: number, highestColor: number): PropVo[] {
    return this.heroCards(camp, (card) => card.color <= highestColor);
  }

  checkCanCompose(): void {
    this.composeFlag = this.getPropListByType(PropType.DEBRIS).some(
      (prop) => PropConst.isCanComposeSoulStone(prop) && this.isGathered(prop),
    );
  }

  checkHeroDebrisCanCompose(): void {
    this.heroDebrisComposeFlag = this.getPropListByType(PropType.SOUL).some((prop) => this.isGathered(prop));
  }

  checkSoulCanActivity(): void {
    const cards = this.getPropListByType(PropType.HERO_CARD);
    this.soulActivityFlag = cards.some((card) => this.checkSoulCanActivityByPropVo(card));
    GameDispatcher.send(EventName.SOUL_ACTIVITY_UPDATE);
  }

  /** Whether this card can win the player a hero. */
  checkSoulCanActivityByPropVo({ tid, effectParam: [heroId] }: PropVo): boolean {
    return !PropConst.isCommonHeroCard(tid) && heroId > 0 && !bagQuestions.ownsHero(heroId);
  }

  /** These have bought items used as soon as they are in the bag. */
  setUseItemAfterBuy(flag: boolean, tid: number, count: number): void {
    this.itemRequest.set(flag, tid, count);
  }

  setExpItemBuyData(flag: boolean, tid: number, count: number): void {
    this.expRequest.set(flag, tid, count);
  }

  setResourceGetBuyData(flag: boolean, tid: number, count: number): void {
    this.resourceRequest.set(flag, tid, count);
  }

  useItemAfterBuy(): void {
    this.itemRequest.serve();
  }

  useExpItemAfterBought(): void {
    this.expRequest.serve();
  }

  useResoureGetBuyItem(): void {
    this.resourceRequest.serve();
  }

  /** What using items has given, as a list to be shown. */
  useItemReturn({ awardList, godEquipList }: M_BAG_AWARD): PropVo[] {
    const awards = awardList.map(awardOf);
    return [...awards, ...godEquipList.map(wonGodEquip)];
  }

  private forgetKept({ type }: PropVo): void {
    if (type === PropType.HERO_CARD) this.cards.clear();
    else if (CHANGING.includes(type)) this.bestFights.clear();
  }

  /** The power of the strongest piece of a type, for any slot or for one; −1 without a piece. */
  private bestFightOf(type: number, slot?: number): number {
    const key = `${type}/${slot}`;
    const pieces = () => (slot ? this.getPropsByType(type, slot) : this.getPropListByType(type));
    const best = this.bestFights.get(key) ?? pieces().reduce((most, { fight }) => Math.max(most, fight), -1);
    this.bestFights.set(key, best);
    return best;
  }

  private checkFlags(): void {
    this.checkCanCompose();
    this.checkHeroDebrisCanCompose();
    this.checkSoulCanActivity();
  }

  /** There is enough debris for what it is debris of. */
  private isGathered({ tid }: PropVo): boolean {
    const need = PropManager.getInstance().getChipComposeNeedCount(tid);
    return need > 0 && this.getPropCountByTid(tid) >= need;
  }

  private hasAny(tids: readonly number[]): boolean {
    return tids.some((tid) => this.getPropCountByTid(tid) > 0);
  }

  /** Cards whose hero exists and belongs to the camp; any camp for 0. */
  private heroCards(camp: number, test: (card: PropVo) => boolean): PropVo[] {
    return this.getPropListByType(PropType.HERO_CARD).filter((card) => {
      const heroCamp = bagQuestions.campOf(card.tid % HERO_IDS);
      return heroCamp !== null && (camp === 0 || heroCamp === camp) && test(card);
    });
  }
}
