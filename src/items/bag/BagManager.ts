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

/** Items of these types can change their template, and have a power of their own. */
const CHANGING: readonly number[] = [PropType.DRAGON_SOUL, PropType.GOD_EQUIP];

/** The template of a hero card ends with the id of its hero. */
const HERO_IDS = 10000;

/** All items that the player owns and no hero wears. Currencies are asked of `MoneyUtil`. */
export class BagManager extends Manager {
  /** Sent when items have come, gone or changed. */
  static readonly UPDATE = 'BAG_UPDATE';
  /** Sent when equipment has come or changed. */
  static readonly BAG_EQUIP_CHANGE = 'BAG_EQUIP_CHANGE';

  /** Whether there is enough debris to compose a soul stone, or a hero. */
  composeFlag = false;
  heroDebrisComposeFlag = false;
  /** Whether the bag has a card of a hero whom the player doesn't own yet. */
  soulActivityFlag = false;
  /** Whether the bag's window is open. */
  isEnterBagView = false;
  /** The room for equipment, debris and jewels together. */
  equipBagMaxCount = 0;
  /** False once the player wants no more reminders when he sells equipment today. */
  showEquipSaleTips = true;

  private readonly index = new BagIndex();
  /**
   * The greatest power by type and slot. The red dots of all heroes ask for it, so it is kept until such an item
   * changes.
   */
  private readonly bestFights = new Map<string, number>();
  /** Hero cards by quality and camp. They are kept until a card changes, since they are asked for very often. */
  private readonly cards = new Map<string, readonly PropVo[]>();
  private readonly itemRequest = new UseRequest(this);
  private readonly expRequest = new UseRequest(this);
  private readonly resourceRequest = new UseRequest(this);

  /** Stores new and changed items. A changed one keeps its place on its page. */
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

  /** Removes all items but these. */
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

  /** One of the items of a template. */
  getPropByTid(tid: number): PropVo | null {
    return this.getPropListByTid(tid)[0] ?? null;
  }

  getPropListByTid(tid: number): readonly PropVo[] {
    return this.index.templates.get(tid);
  }

  /** How many items of a template the player has in the bag. */
  getPropCountByTid(tid: number): number {
    return ArrayUtls.sum(this.getPropListByTid(tid), ({ count }) => count);
  }

  getPropListByType(type: number): readonly PropVo[] {
    return this.index.types.get(type);
  }

  getPropsByType(type: number, subtype: number): PropVo[] {
    return this.getPropListByType(type).filter((prop) => prop.subtype === subtype);
  }

  /** The items of a page of the bag, in its order. */
  getPropListByTabType(tabType: number): readonly PropVo[] {
    return this.index.tabs.get(tabType);
  }

  /** The treasures of a sub-type; 0 stands for all. */
  getTreasureBySubType(subtype: number): PropVo[] {
    return this.getPropListByType(PropType.TREASURE).filter((prop) => !subtype || prop.subtype === subtype);
  }

  /** The jewel or piece of equipment with the greatest value, if that is more than `least`. */
  getBetterPropByType(type: number, subtype: number, least = -1, level = 0): PropVo | null {
    if (type !== PropType.EQUIP && type !== PropType.JEWEL) return null;
    return mostValuable(this.getPropsByType(type, subtype), least, level);
  }

  /** The best piece that a hero of this level can wear, if it is better than the worn one. */
  getBetterEquip(subtype: number, worn: PropVo | null = null, level = 0): PropVo | null {
    return betterEquip(this.getPropsByType(PropType.EQUIP, subtype), worn, level);
  }

  /** The best treasure or war horse, if it is better than the worn one. Without a hero, every level will do. */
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

  /** Compares two pieces of god equipment for a list. */
  sortGodEquipProp(first: PropVo, second: PropVo): number {
    return sortGodEquipProp(first, second);
  }

  /** The god equipment whose stars and quality are among these. */
  getGodEquipBySelectCondition(stars: readonly number[], qualities: readonly number[]): PropVo[] {
    return this.getPropListByType(PropType.GOD_EQUIP).filter(
      ({ tid, godEquipQuality }) =>
        stars.includes(GodEquipRows.getInstance().suitOf(tid).star) && qualities.includes(godEquipQuality),
    );
  }

  /** The items that a sale brings: counts by template. */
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

  /** Hero cards of a quality and a camp (0: any), without the cards whose ids are in `without`. */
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

  /** The number of hero cards of a quality and a camp. Here `without` lists templates, not ids. */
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

  /** Whether this card brings a hero whom the player doesn't own yet. */
  checkSoulCanActivityByPropVo({ tid, effectParam: [heroId] }: PropVo): boolean {
    return !PropConst.isCommonHeroCard(tid) && heroId > 0 && !bagQuestions.ownsHero(heroId);
  }

  /** This method and the next two store an item that is to be used as soon as the player has bought it. */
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

  /** The items that the player got by using others, as a list to show. */
  useItemReturn({ awardList, godEquipList }: M_BAG_AWARD): PropVo[] {
    const awards = awardList.map(awardOf);
    return [...awards, ...godEquipList.map(wonGodEquip)];
  }

  private forgetKept({ type }: PropVo): void {
    if (type === PropType.HERO_CARD) this.cards.clear();
    else if (CHANGING.includes(type)) this.bestFights.clear();
  }

  /** The power of the strongest piece of a type, in one slot or in all; −1 if there is no piece. */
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

  /** Whether there is enough of this debris to compose something. */
  private isGathered({ tid }: PropVo): boolean {
    const need = PropManager.getInstance().getChipComposeNeedCount(tid);
    return need > 0 && this.getPropCountByTid(tid) >= need;
  }

  private hasAny(tids: readonly number[]): boolean {
    return tids.some((tid) => this.getPropCountByTid(tid) > 0);
  }

  /** Cards whose hero exists and belongs to the camp (0: any). */
  private heroCards(camp: number, test: (card: PropVo) => boolean): PropVo[] {
    return this.getPropListByType(PropType.HERO_CARD).filter((card) => {
      const heroCamp = bagQuestions.campOf(card.tid % HERO_IDS);
      return heroCamp !== null && (camp === 0 || heroCamp === camp) && test(card);
    });
  }
}
