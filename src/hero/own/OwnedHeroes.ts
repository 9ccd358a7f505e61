import { EventName } from '#core/bus/EventName';
import { LumEvent } from '#core/bus/LumEvent';
import { AttType } from '#core/const/AttType';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import type { AttMsgVo } from '../att/messages';
import { HeroTables } from '../config/HeroTables';
import { HeroVo } from './HeroVo';
import type { M_HERO_DETAIL } from './messages';
import type { HeroInfoMsgVo } from './records';

const RUNNING_VALUES: Readonly<Record<number, 'leftBingli' | 'level' | 'exp' | 'zhengbaHp' | undefined>> = {
  [AttType.CURRENT_DAI_BING_SHU]: 'leftBingli',
  [AttType.CURRENT_LEVEL]: 'level',
  [AttType.CURRENT_EXP]: 'exp',
  [AttType.ZHENGBA_HP]: 'zhengbaHp',
};

/** Whether equipment gives a hero what it has for certain heroes. */
const EquipActiveState = { UNKNOWN: 0, INACTIVE: 1, ACTIVE: 2 } as const;

/** The best quality first, then the strongest. */
export const byWorth = (a: HeroVo, b: HeroVo): number =>
  b.quality - a.quality || b.fight - a.fight || a.heroId - b.heroId;

export const byFight = (a: HeroVo, b: HeroVo): number => b.fight - a.fight || byWorth(a, b);

const idsOf = (heroes: readonly HeroVo[]) => heroes.map(({ heroId }) => heroId);
const valueIn = (list: readonly AttMsgVo[] | undefined, type: number) =>
  list?.find((attribute) => attribute.type.value === type)?.value ?? 0;

/** The share of `HeroManager` that holds the player's heroes. */
export class OwnedHeroes extends HeroTables {
  /** Updates that come before the whole list are of no use. */
  isInitHeroList = false;
  /** The order in which the hero's window pages on. Its users make it; it ends when a hero comes or goes. */
  showAllViewActiveIdList: number[] | null = null;
  showAllViewNoActiveIdList: number[] | null = null;
  /** The last line that a hero has said has faded. */
  isShow = true;

  private heroes = new Map<number, HeroVo>();
  /** By quality and camp: the dots of all heroes ask for the same. Kept until one of them changes. */
  private readonly kinds = new Map<string, readonly number[]>();
  private history = new Set<number>();
  private detail: M_HERO_DETAIL | null = null;

  updateHeroDictMsgVo(list: readonly HeroInfoMsgVo[]): void {
    RoleMsgManager.getInstance().clearNewHeroId();
    this.heroes = new Map(list.filter(({ heroId }) => heroId).map((info) => [info.heroId, new HeroVo().setData(info)]));
    this.isInitHeroList = true;
    this.kinds.clear();
    this.forgetOrders();
    this.dispatchEventWith(EventName.HERO_LIST_UPDATE);
  }

  updateHeroMsgVo(info: HeroInfoMsgVo): void {
    if (!this.isInitHeroList) return;
    const held = this.heroes.get(info.heroId);
    // Filled first, so that those who hear of a new hero can read him.
    const hero = (held ?? new HeroVo()).setData(info);
    this.kinds.clear();
    if (!held) {
      RoleMsgManager.getInstance().addNewHeroId(hero.heroId);
      this.heroes.set(hero.heroId, hero);
      this.forgetOrders();
      this.dispatchEventWith(EventName.ADD_HERO_LIST);
    }
    if (hero.equipIsChange) this.dispatchEvent(new LumEvent(EventName.HERO_EQUIP_VO_CHANGE, hero));
    if (hero.godEquipIsChange) this.dispatchEvent(new LumEvent(EventName.HERO_GOD_EQUIP_CHANGE, hero));
    this.dispatchEvent(new LumEvent(EventName.HERO_MSG_VO_UPDATE, hero));
  }

  updateHeroAttriMsgVo(heroId: number, attributes: readonly AttMsgVo[]): void {
    const hero = this.heroes.get(heroId);
    if (!hero) return;
    for (const { type, value } of attributes) {
      const field = RUNNING_VALUES[type.value];
      if (field) hero[field] = value;
    }
    this.dispatchEvent(new LumEvent(EventName.HERO_MSG_VO_UPDATE, hero));
  }

  deleteHero(heroId: number): void {
    if (!this.heroes.delete(heroId)) return;
    this.kinds.clear();
    this.forgetOrders();
    this.dispatchEvent(new LumEvent(EventName.DELETE_HERO, heroId));
  }

  addHistory(heroIds: readonly number[]): void {
    for (const id of heroIds) this.history.add(id);
    this.dispatchEventWith(EventName.HERO_HISTORY_UPDATE);
  }

  updateHeroDetail(detail: M_HERO_DETAIL): void {
    this.detail = detail;
    this.dispatchEventWith(EventName.HERO_DETAIL_UPDATE);
  }

  getOneHeroInfoMsg(heroId: number): HeroVo | null {
    return this.heroes.get(heroId) ?? null;
  }

  checkHasHeroId(heroId: number): boolean {
    return this.heroes.has(heroId);
  }

  checkHasHistoryGetHeroId(heroId: number): boolean {
    return this.history.has(heroId) || this.heroes.has(heroId);
  }

  get heroListVoNotSort(): HeroVo[] {
    return [...this.heroes.values()];
  }

  get heroListVo(): HeroVo[] {
    return this.heroListVoNotSort.sort(byWorth);
  }

  /** In the order in which teams are filled. */
  get embattleHeroList2(): HeroVo[] {
    return this.heroListVoNotSort.sort(byFight);
  }

  get heroAllIds(): number[] {
    return [...this.heroes.keys()];
  }

  getHeroVoListByHeroIdList(heroIds: readonly number[]): HeroVo[] {
    return heroIds.flatMap((id) => this.heroes.get(id) ?? []);
  }

  /** Camp 0 is any camp. */
  getHeroIdListByQualityAndCamp(quality: number, camp: number, without: readonly number[] = []): number[] {
    const key = `${quality}/${camp}`;
    const fits = (hero: HeroVo) => hero.quality === quality && (!camp || hero.heroConfigVo?.belongCamp === camp);
    const ids = this.kinds.get(key) ?? idsOf(this.heroListVoNotSort.filter(fits));
    this.kinds.set(key, ids);
    return ids.filter((id) => !without.includes(id));
  }

  getHeroListByStarAndQuality(star: number, quality: number): number[] {
    return idsOf(this.heroListVoNotSort.filter((hero) => hero.star === star && hero.quality === quality));
  }

  /** The group skill is one that the player could field. */
  getIsHeroGroupSkillActive(groupId: number): 0 | 1 {
    return this.getHeroGroupSkillConfigVoById(groupId)?.heroIds.every((id) => this.heroes.has(id)) ? 1 : 0;
  }

  /** Whose attributes the next three answer for. */
  get detailHeroId(): number {
    return this.detail?.heroId ?? 0;
  }

  getHeroTotalAttr(type: number): number {
    return valueIn(this.detail?.totalAttr, type);
  }

  getHeroBaseAttr(type: number): number {
    return valueIn(this.detail?.baseAttr, type);
  }

  getHeroAppendAttr(type: number): number {
    return valueIn(this.detail?.appendAttr, type);
  }

  getHeroDragonSoul(heroId: number, slot: number): PropVo | null {
    return this.heroes.get(heroId)?.dragonSoulList.find(({ dragonSoulPos }) => dragonSoulPos === slot) ?? null;
  }

  /** The dragon souls that heroes wear. */
  getHeroAllDragonSoul(without: PropVo | null): PropVo[] {
    return this.heroListVoNotSort.flatMap((hero) => hero.dragonSoulList).filter(({ id }) => id !== without?.id);
  }

  getHeroGodEquipBySubtype(heroId: number, slot: number): PropVo | null {
    return this.heroes.get(heroId)?.getGodEquipProp(slot) ?? null;
  }

  /** The god equipment that heroes wear in a slot. */
  getHeroAllGodEquipBySubType(slot: number, without: PropVo | null): PropVo[] {
    const worn = this.heroListVoNotSort.flatMap((hero) => hero.getGodEquipProp(slot) ?? []);
    return worn.filter(({ id }) => id !== without?.id);
  }

  getHeroEquipActiveState(heroId: number, tid: number): number {
    const hero = this.heroes.get(heroId);
    const isForHim = PropManager.getInstance().getEquipPropConfigData(tid)?.heroList.includes(heroId);
    if (!hero || !isForHim) return EquipActiveState.UNKNOWN;
    return hero.equipPropVos.some((worn) => worn.tid === tid) ? EquipActiveState.ACTIVE : EquipActiveState.INACTIVE;
  }

  private forgetOrders(): void {
    this.showAllViewActiveIdList = null;
    this.showAllViewNoActiveIdList = null;
  }
}
