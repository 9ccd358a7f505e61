/*
 * Holds the player's heroes by id and answers questions about them. Server messages reach it
 * through the controller; each update first changes the stored records, then drops what was
 * derived from them, and only then sends events, so that listeners read the new state. Getters
 * build fresh arrays on each read, apart from a cache of ids by quality and camp. Teams, tables,
 * materials, upgrades and soldiers live in separate objects, to which the last part of the class
 * forwards calls, so other features need only this one instance.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { param } from '#core/config/param';
import { AttType } from '#core/const/AttType';
import { Manager } from '#core/state/Manager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import type { AttMsgVo } from '../att/messages';
import { HeroFormationManager } from '../collection/HeroFormationManager';
import type { HeroConfigVo } from '../config/configs';
import { HeroTables } from '../config/HeroTables';
import type { MaterialPick } from '../config/materials';
import type { HeroBattleInfoVo } from './HeroBattleInfoVo';
import { HeroMaterials } from './HeroMaterials';
import { HeroParam } from './HeroParam';
import { HeroSoldiers } from './HeroSoldiers';
import { HeroTeams } from './HeroTeams';
import { HeroUpgrades } from './HeroUpgrades';
import { HeroUtil } from './HeroUtil';
import { HeroVo } from './HeroVo';
import { byFight, byWorth } from './heroOrder';
import type { M_HERO_DETAIL } from './messages';
import type { HeroBattleListMsgVo, HeroInfoMsgVo } from './records';
import type { Limit } from './teamRules';

/**
 * The attributes that are stored as fields of `HeroVo`. Types that aren't listed give undefined,
 * and `updateHeroAttriMsgVo` skips them.
 */
const RUNNING_VALUES: Readonly<Record<number, 'leftBingli' | 'level' | 'exp' | 'zhengbaHp' | undefined>> = {
  [AttType.CURRENT_DAI_BING_SHU]: 'leftBingli',
  [AttType.CURRENT_LEVEL]: 'level',
  [AttType.CURRENT_EXP]: 'exp',
  [AttType.ZHENGBA_HP]: 'zhengbaHp',
};

/** Whether a piece of equipment gives a hero its additional attributes, which are for certain heroes only. */
const EquipActiveState = { UNKNOWN: 0, INACTIVE: 1, ACTIVE: 2 } as const;

const idsOf = (heroes: readonly HeroVo[]) => heroes.map(({ heroId }) => heroId);
/**
 * Gives 0 both when there is no list yet and when the list lacks the type, so callers can't tell a
 * missing attribute from one that is zero.
 */
const valueIn = (list: readonly AttMsgVo[] | undefined, type: number) =>
  list?.find((attribute) => attribute.type.value === type)?.value ?? 0;

/**
 * The player's heroes. Teams, tables, materials and upgrades have classes of their own; the manager passes calls on to
 * them.
 */
export class HeroManager extends Manager {
  /** The places of the stars above a head, by their number. */
  // biome-ignore format: a line for each count
  static readonly STAR_POSITION: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
    1: [[25, 8]],
    2: [[20, 8], [31, 8]],
    3: [[15, 5], [25, 8], [35, 5]],
    4: [[10, 5], [20, 8], [31, 8], [41, 5]],
    5: [[5, 0], [15, 5], [25, 8], [35, 5], [45, 0]],
    6: [[0, 0], [10, 5], [20, 8], [31, 8], [41, 5], [51, 0]],
  };

  readonly tables = this.kept(new HeroTables());
  /**
   * These parts receive the manager while it is still being built: fields further down, such as
   * `heroes`, are undefined at that time. A part may keep the reference, but must not read those
   * fields in its constructor.
   */
  readonly teams = new HeroTeams(this);
  readonly materials = new HeroMaterials(this);
  readonly upgrades = new HeroUpgrades(this);
  readonly soldiers = new HeroSoldiers(this);

  /** Whether the list of heroes has come. Updates before that are ignored. */
  isInitHeroList = false;
  /**
   * The order in which the arrows of the hero's window turn. The hero list sets it; it is reset when a hero comes or
   * goes.
   */
  showAllViewActiveIdList: number[] | null = null;
  /**
   * The counterpart of the list above; `forgetOrders` resets both together.
   */
  showAllViewNoActiveIdList: number[] | null = null;
  /** Whether no hero is saying a line at present. */
  isShow = true;

  /** How many heroes the player has shared today; −1 until the server has sent it. */
  shareCount = -1;

  /**
   * Keyed by hero id. A Map keeps the order of insertion, which is therefore the order of the
   * unsorted lists below.
   */
  private heroes = new Map<number, HeroVo>();
  /**
   * Ids of heroes by quality and camp. The red dots of all heroes ask for them, so they are kept until a hero changes.
   */
  private readonly kinds = new Map<string, readonly number[]>();
  /**
   * Ids from the history messages. They are only ever added, so a hero who is deleted later stays
   * in here if he was listed.
   */
  private history = new Set<number>();
  /**
   * Just the latest answer is kept; a detail for another hero replaces it.
   */
  private detail: M_HERO_DETAIL | null = null;

  /**
   * Replaces the whole collection. Entries with id 0 are dropped, and every hero gets a new
   * `HeroVo`, so a record that a caller kept from before is no longer updated. Heroes from this
   * list aren't marked as new, unlike those who arrive through `updateHeroMsgVo`.
   */
  updateHeroDictMsgVo(list: readonly HeroInfoMsgVo[]): void {
    RoleMsgManager.getInstance().clearNewHeroId();
    this.heroes = new Map(list.filter(({ heroId }) => heroId).map((info) => [info.heroId, new HeroVo().setData(info)]));
    this.isInitHeroList = true;
    this.kinds.clear();
    this.forgetOrders();
    this.dispatchEventWith(EventName.HERO_LIST_UPDATE);
  }

  /**
   * Updates a held hero in place, so that references to his record stay valid, or adds a new one.
   * A new hero causes `ADD_HERO_LIST` first and `HERO_MSG_VO_UPDATE` at the end; a held one causes
   * only the latter, besides any equipment events.
   */
  updateHeroMsgVo(info: HeroInfoMsgVo): void {
    if (!this.isInitHeroList) return;
    const held = this.heroes.get(info.heroId);
    // The record must be complete before the event for a new hero is sent.
    const hero = (held ?? new HeroVo()).setData(info);
    // The update may have changed the quality by which the ids are grouped, so this is needed for
    // held heroes too, and before any listener can ask.
    this.kinds.clear();
    if (!held) {
      RoleMsgManager.getInstance().addNewHeroId(hero.heroId);
      this.heroes.set(hero.heroId, hero);
      this.forgetOrders();
      this.dispatchEventWith(EventName.ADD_HERO_LIST);
    }
    // The controller's `changeEquip` waits for this event and then checks the record in the map,
    // so the hero must be stored before it is sent.
    if (hero.equipIsChange) this.dispatchEvent(new LumEvent(EventName.HERO_EQUIP_VO_CHANGE, hero));
    if (hero.godEquipIsChange) this.dispatchEvent(new LumEvent(EventName.HERO_GOD_EQUIP_CHANGE, hero));
    this.dispatchEvent(new LumEvent(EventName.HERO_MSG_VO_UPDATE, hero));
  }

  /**
   * Changes only the running values, without a full record. None of them affects quality or camp,
   * so the cached ids stay valid. The event is sent even if no attribute in the message is one of
   * these.
   */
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
    // Comes before the check below, so a hero leaves his teams even if the map doesn't hold him.
    // In that case nothing else happens and no event is sent.
    this.teams.removeHero(heroId);
    if (!this.heroes.delete(heroId)) return;
    this.kinds.clear();
    this.forgetOrders();
    // Carries the id and not the record, since listeners can no longer find the hero in the
    // manager.
    this.dispatchEvent(new LumEvent(EventName.DELETE_HERO, heroId));
  }

  /**
   * The Set absorbs ids that are already known. The event is sent in any case, even for an empty
   * list.
   */
  addHistory(heroIds: readonly number[]): void {
    for (const id of heroIds) this.history.add(id);
    this.dispatchEventWith(EventName.HERO_HISTORY_UPDATE);
  }

  updateHeroDetail(detail: M_HERO_DETAIL): void {
    this.detail = detail;
  }

  getOneHeroInfoMsg(heroId: number): HeroVo | null {
    return this.heroes.get(heroId) ?? null;
  }

  checkHasHeroId(heroId: number): boolean {
    return this.heroes.has(heroId);
  }

  /**
   * Held heroes count as well, so the answer is right for a new hero whose history message hasn't
   * come yet.
   */
  checkHasHistoryGetHeroId(heroId: number): boolean {
    return this.history.has(heroId) || this.heroes.has(heroId);
  }

  /**
   * A new array on each read, which lets the getters below sort it in place without touching the
   * map. The records in it are the stored ones, not copies.
   */
  get heroListVoNotSort(): HeroVo[] {
    return [...this.heroes.values()];
  }

  /**
   * Sorts anew on each read, so a loop should read it once and keep the result.
   */
  get heroListVo(): HeroVo[] {
    return this.heroListVoNotSort.sort(byWorth);
  }

  /** The strongest first, which is the order in which teams are filled. */
  get embattleHeroList2(): HeroVo[] {
    return this.heroListVoNotSort.sort(byFight);
  }

  get heroAllIds(): number[] {
    return [...this.heroes.keys()];
  }

  /**
   * Keeps the order and any duplicates of the given ids, but leaves out ids without a hero. If
   * heroes 7 and 9 are held, [7, 0, 9] gives two records, so a position in the result isn't a
   * place in the team.
   */
  getHeroVoListByHeroIdList(heroIds: readonly number[]): HeroVo[] {
    return heroIds.flatMap((id) => this.heroes.get(id) ?? []);
  }

  /** The player's heroes of a quality and a camp; camp 0 means any. */
  getHeroIdListByQualityAndCamp(quality: number, camp: number, without: readonly number[] = []): number[] {
    // Quality 5 with camp 2 gives "5/2", and with any camp "5/0". The slash keeps pairs such as 1
    // and 12 apart from 11 and 2.
    const key = `${quality}/${camp}`;
    // A hero without a configuration matches only when camp is 0.
    const fits = (hero: HeroVo) => hero.quality === quality && (!camp || hero.heroConfigVo?.belongCamp === camp);
    const ids = this.kinds.get(key) ?? idsOf(this.heroListVoNotSort.filter(fits));
    this.kinds.set(key, ids);
    // The exclusion is applied after caching, because it differs from call to call. `filter` also
    // returns a new array, so a caller may change the result without damaging the cached one.
    return ids.filter((id) => !without.includes(id));
  }

  getHeroListByStarAndQuality(star: number, quality: number): number[] {
    return idsOf(this.heroListVoNotSort.filter((hero) => hero.star === star && hero.quality === quality));
  }

  /** 1 if the player has all heroes of the group skill. */
  getIsHeroGroupSkillActive(groupId: number): 0 | 1 {
    // An unknown group gives 0, since the optional chain ends in undefined. A group without any
    // heroes would give 1, because `every` is true for an empty list.
    return this.tables.getHeroGroupSkillConfigVoById(groupId)?.heroIds.every((id) => this.heroes.has(id)) ? 1 : 0;
  }

  /** The hero to whom the next three functions refer. */
  get detailHeroId(): number {
    // 0 until a detail has come. As a later answer replaces the detail, compare this id with the
    // hero in question before using the attributes.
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

  /**
   * Null if the player doesn't have the hero or if the slot is empty.
   */
  getHeroDragonSoul(heroId: number, slot: number): PropVo | null {
    return this.heroes.get(heroId)?.dragonSoulList.find(({ dragonSoulPos }) => dragonSoulPos === slot) ?? null;
  }

  /** The dragon souls that the player's heroes wear. */
  getHeroAllDragonSoul(without: PropVo | null): PropVo[] {
    // Compares ids and not objects, so another record of the same soul is left out too. With null,
    // nothing is left out.
    return this.heroListVoNotSort.flatMap((hero) => hero.dragonSoulList).filter(({ id }) => id !== without?.id);
  }

  getHeroGodEquipBySubtype(heroId: number, slot: number): PropVo | null {
    return this.heroes.get(heroId)?.getGodEquipProp(slot) ?? null;
  }

  /** The god equipment that the player's heroes wear in a slot. */
  getHeroAllGodEquipBySubType(slot: number, without: PropVo | null): PropVo[] {
    const worn = this.heroListVoNotSort.flatMap((hero) => hero.getGodEquipProp(slot) ?? []);
    return worn.filter(({ id }) => id !== without?.id);
  }

  /**
   * Returns UNKNOWN if the hero isn't held, or if the piece has no configuration or isn't meant
   * for him. Otherwise it compares `tid`, the key of the configuration, so any worn piece of that
   * kind makes it ACTIVE, not just one particular item.
   */
  getHeroEquipActiveState(heroId: number, tid: number): number {
    const hero = this.heroes.get(heroId);
    const isForHim = PropManager.getInstance().getEquipPropConfigData(tid)?.heroList.includes(heroId);
    if (!hero || !isForHim) return EquipActiveState.UNKNOWN;
    return hero.equipPropVos.some((worn) => worn.tid === tid) ? EquipActiveState.ACTIVE : EquipActiveState.INACTIVE;
  }

  get freeHeroShareCount(): number {
    // The inner `max` counts the unknown −1 as 0; without it, 3 free shares would show as 4 before
    // the server has answered. With 3 free shares, a count of 2 leaves 1, and a count of 5 leaves
    // 0 rather than −2.
    return Math.max(0, param(HeroParam.FREE_SHARES) - Math.max(0, this.shareCount));
  }

  get heroShareCostGold(): number {
    return param(HeroParam.SHARE_GOLD);
  }

  /** Stores the number of shared heroes, and returns whether it has risen. */
  updateShareCount(count: number): boolean {
    // Must be worked out before the new count is stored. From −1 to 2 is false, as the first value
    // only tells what happened earlier; from 2 to 3 is true; from 3 back to 0 is false.
    const hasRisen = this.shareCount >= 0 && count > this.shareCount;
    this.shareCount = count;
    GameDispatcher.send(EventName.HERO_SHARE_COUNT_UPDATE);
    return hasRisen;
  }

  /** The power to show for one of the player's heroes, with what the collection adds. */
  getShownFight({ fight }: Pick<HeroVo, 'fight'>): number {
    return fight + HeroFormationManager.getInstance().getFormationFight();
  }

  /**
   * Adds the collection's power once for each hero, not once for the team: powers of 100 and 200
   * with 10 from the collection give 320. Ids without a held hero add nothing.
   */
  getCurBattleFight(battleId: number): number {
    const heroes = this.getHeroVoListByHeroIdList(this.teams.getBattleHeroIds(battleId));
    return ArrayUtls.sum(heroes, (hero) => this.getShownFight(hero));
  }

  /**
   * A hero without a configuration is graded as if his aptitude were 0; the same holds for the
   * next two methods.
   */
  getHeroAttackAptitudeGrade(heroId: number): string {
    return HeroUtil.getHeroAptitudeGrade(this.tables.getHeroConfigData(heroId)?.attackAptitude ?? 0);
  }

  getHeroDefenseAptitudeGrade(heroId: number): string {
    return HeroUtil.getHeroAptitudeGrade(this.tables.getHeroConfigData(heroId)?.defenseAptitude ?? 0);
  }

  getHeroHpAptitudeGrade(heroId: number): string {
    return HeroUtil.getHeroAptitudeGrade(this.tables.getHeroConfigData(heroId)?.hpAptitude ?? 0);
  }

  /**
   * A stored order could still name a hero who has gone, or lack one who has come.
   */
  private forgetOrders(): void {
    this.showAllViewActiveIdList = null;
    this.showAllViewNoActiveIdList = null;
  }

  // Other features call these on the manager, which passes the calls on to its parts.

  get heroWholeConfigList(): readonly HeroConfigVo[] {
    return this.tables.heroWholeConfigList;
  }

  /**
   * An accessor pair instead of a field, so that `materials` holds the only reference to the
   * selection and a replacement is seen by both.
   */
  get selectSoulList(): Record<number, MaterialPick[]> {
    return this.materials.selectSoulList;
  }

  set selectSoulList(value: Record<number, MaterialPick[]>) {
    this.materials.selectSoulList = value;
  }

  /**
   * Arrow functions in fields keep their `this`, so callers can pass them on as callbacks. They
   * look up the part at the time of the call. Being fields, they exist on the instance and not on
   * the prototype, so a subclass can't reach them through `super`.
   */
  readonly getEmbattlePlaceLimitLv = (place: number) => this.tables.getEmbattlePlaceLimitLv(place);
  readonly getHeroConfigData = (heroId: number) => this.tables.getHeroConfigData(heroId);
  readonly getStarConfig = (quality: number, star: number) => this.tables.getStarConfig(quality, star);
  readonly getHeroStarMaxLvByQuality = (quality: number) => this.tables.getHeroStarMaxLvByQuality(quality);
  readonly getUpgradeStageConfig = (heroId: number, stage: number) => this.tables.getUpgradeStageConfig(heroId, stage);
  readonly getHeroStageMaxLv = (heroId: number) => this.tables.getHeroStageMaxLv(heroId);
  readonly getHeroTalentConfigVo = (star: number, seq: number) => this.tables.getHeroTalentConfigVo(star, seq);
  readonly getHeroTalentConfigVoList = (star: number) => this.tables.getHeroTalentConfigVoList(star);
  readonly getStepTalentStarList = (step: number) => this.tables.getStepTalentStarList(step);
  readonly getHeroSayConfigVoFromId = (heroId: number, position: number) =>
    this.tables.getHeroSayConfigVoFromId(heroId, position);
  readonly getArmyAdviserSkillConfig = (adviserSkillId: number) =>
    this.tables.getArmyAdviserSkillConfig(adviserSkillId);
  readonly getArmyAdviserSkillConfigMap = () => this.tables.getArmyAdviserSkillConfigMap();
  readonly getActiveArmyAdviserSkillId = (heroIds: readonly number[]) =>
    this.tables.getActiveArmyAdviserSkillId(heroIds);
  readonly getHeroGroupSkillConfigVoById = (groupId: number) => this.tables.getHeroGroupSkillConfigVoById(groupId);
  readonly getHeroGroupSkillVoList = (heroId: number) => this.tables.getHeroGroupSkillVoList(heroId);
  readonly getHeroGroupSkills = (heroIds: readonly number[]) => this.tables.getHeroGroupSkills(heroIds);
  readonly getHeroSkillConfigVo = (skillId: number) => this.tables.getHeroSkillConfigVo(skillId);
  readonly getHeroSkillActionConfigVo = (actionId: number) => this.tables.getHeroSkillActionConfigVo(actionId);
  readonly getHeroSkillActionConfigVoBySkillId = (skillId: number) =>
    this.tables.getHeroSkillActionConfigVoBySkillId(skillId);
  readonly getHeroSkillShowConfigVo = (effectId: number) => this.tables.getHeroSkillShowConfigVo(effectId);
  readonly getHeroSkillShowConfigVoBySkillId = (skillId: number) =>
    this.tables.getHeroSkillShowConfigVoBySkillId(skillId);
  readonly getHeroShotAttrConfigVoList = (group: number) => this.tables.getHeroShotAttrConfigVoList(group);
  readonly getSoulPropTid = (heroId: number, quality: number) => this.tables.getSoulPropTid(heroId, quality);
  readonly getHeroIdByHeroSoulPropVo = (card: { readonly tid: number }) => this.tables.getHeroIdByHeroSoulPropVo(card);
  readonly getRoleCampIcon = (camp: number) => this.tables.getRoleCampIcon(camp);

  /**
   * `kept` holds the ids of teams with later unanswered saves, which the controller's `onTeams`
   * collects.
   */
  readonly updateBattleList = (list: readonly HeroBattleListMsgVo[], kept?: readonly number[]) =>
    this.teams.updateBattleList(list, kept);
  readonly getBattleInfoVo = (battleId: number) => this.teams.getBattleInfoVo(battleId);
  readonly getBattleHeroList = (battleId: number) => this.teams.getBattleHeroList(battleId);
  readonly getBattleHeroIds = (battleId: number) => this.teams.getBattleHeroIds(battleId);
  readonly initEmbattleHeroIds = (battleId: number, heroIds: readonly number[]) =>
    this.teams.initEmbattleHeroIds(battleId, heroIds);
  readonly updateBattleHeroIdsDic = () => this.teams.updateBattleHeroIdsDic();
  readonly updateBattleFight = () => this.teams.updateBattleFight();
  readonly getBattleGodWeaponId = (battleId: number) => this.teams.getBattleGodWeaponId(battleId);
  readonly getBattlePetList = (battleId: number) => this.teams.getBattlePetList(battleId);
  readonly checkCanFight = (battleId: number) => this.teams.checkCanFight(battleId);
  readonly checkEmbattleHeroEmptyState = (battleId: number) => this.teams.checkEmbattleHeroEmptyState(battleId);
  readonly checkEmbattlePlaceIsOpen = (place: number) => this.teams.checkEmbattlePlaceIsOpen(place);
  readonly getHeroEmbattleId = (heroId: number) => this.teams.getHeroEmbattleId(heroId);
  readonly checkHeroIsBattle = (heroId: number) => this.teams.checkHeroIsBattle(heroId);
  readonly getAllBattleHeroIdKey = () => this.teams.getAllBattleHeroIdKey();
  readonly getUseGodWeaponDic = (battleIds: readonly number[]) => this.teams.getUseGodWeaponDic(battleIds);
  readonly getUsePetDic = (battleIds: readonly number[]) => this.teams.getUsePetDic(battleIds);
  readonly checkEmbattleListPetVo = (team: HeroBattleInfoVo, group: readonly number[]) =>
    this.teams.checkEmbattleListPetVo(team, group);
  /**
   * Arguments that the caller leaves out are passed on as undefined, so default parameters of the
   * part still take effect.
   */
  readonly getSelectableHeroList = (battleId: number, withoutId?: number, camp?: number) =>
    this.teams.getSelectableHeroList(battleId, withoutId, camp);
  readonly getEmbattleAllHeroList = (battleId: number, most?: number, clearIfSame?: boolean, camp?: number) =>
    this.teams.getEmbattleAllHeroList(battleId, most, clearIfSame, camp);
  readonly queryListByLimit = (heroes: readonly HeroVo[], limit: Limit) => this.teams.queryListByLimit(heroes, limit);
  readonly getEConquermbattleAllHeroList = (limits: readonly Limit[]) =>
    this.teams.getEConquermbattleAllHeroList(limits);
  readonly getGodHeroRoadbattleAllHeroList = (limits: readonly Limit[]) =>
    this.teams.getGodHeroRoadbattleAllHeroList(limits);
  /**
   * Unlike its neighbours, this copies the function once, while the manager is being built.
   * `teams` must therefore be initialised above this line, and assigning a new comparator there
   * later wouldn't be seen here.
   */
  readonly selectHeroCompare = this.teams.selectHeroCompare;

  readonly resetSelectSoulList = () => this.materials.resetSelectSoulList();
  readonly updateSelectSoulList = (slot: number, picks: MaterialPick[]) =>
    this.materials.updateSelectSoulList(slot, picks);
  readonly getSelectSoulListByIndex = (slot: number) => this.materials.getSelectSoulListByIndex(slot);
  readonly getSelectSoulListCount = (slot: number) => this.materials.getSelectSoulListCount(slot);
  /**
   * The controller's `pickedMaterials` calls this and the next function for every slot up to the
   * highest one, including slots without picks.
   */
  readonly getSelectSoulItemIdListByIndex = (slot: number, withoutSlot?: number) =>
    this.materials.getSelectSoulItemIdListByIndex(slot, withoutSlot);
  readonly getSelectHeroIdListByIndex = (slot: number, withoutSlot?: number) =>
    this.materials.getSelectHeroIdListByIndex(slot, withoutSlot);

  readonly checkHeroCanUpgradeStar = (hero: HeroVo | null, show?: boolean, useSelection?: boolean) =>
    this.upgrades.checkHeroCanUpgradeStar(hero, show, useSelection);
  readonly checkSoulWeaponsCanUpgrade = (hero: HeroVo, show?: boolean) =>
    this.upgrades.checkSoulWeaponsCanUpgrade(hero, show);
  /**
   * Takes an id, whereas the two checks above take the record itself.
   */
  readonly checkHeroIsShowTipsIcon = (heroId: number) => this.upgrades.checkHeroIsShowTipsIcon(heroId);

  readonly getHeroSoldierAttackCity = (heroId: number, troops?: number) =>
    this.soldiers.getHeroSoldierAttackCity(heroId, troops);
  readonly getHeroSoldierWeight = (heroId: number, troops?: number) =>
    this.soldiers.getHeroSoldierWeight(heroId, troops);
}
