/*
 * Keeps the formations and achievements built from tables, and writes the player's progress from
 * messages into them. Records are changed in place, so rows that hold one see its new values. The
 * tables have to be parsed before the messages are stored, because progress for an unknown record
 * is dropped. `updateFormationVoActiveStates` then turns records, heroes and points into the flags
 * behind the dots, and announces them.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { RoleManager } from '#player/role/RoleManager';
import type { AttMsgVo } from '../att/messages';
import type { HeroFormationGroupMsgVo, M_HERO_ACHIEVEMENT, M_HERO_FORMATION_INFO } from './messages';
import {
  type AchieveRow,
  AchieveState,
  COUNTS_ACTIVATIONS,
  type FormationCostRow,
  type FormationRow,
  HeroFormationAchieveVo,
  HeroFormationItemVo,
  isClaimable,
} from './records';

type Table<Row> = Readonly<Record<string, Row>>;

/**
 * `parseFormationCfg` drops a formation whose `groupId` isn't among these.
 */
const GROUPS = [1, 2, 3, 4];

/** The player's collection of formations. Each one names some heroes, and makes all heroes of the player stronger. */
export class HeroFormationManager extends Manager {
  gFormationFight = 0;
  gFormationAttArr: readonly AttMsgVo[] = [];
  gFormationAllAttDic = new Map<number, AttMsgVo>();
  gFormatioinGroupArr: readonly HeroFormationGroupMsgVo[] = [];
  gAchieveActivaNum = 0;
  gAchieveLevelNum = 0;
  /**
   * By group id: whether a formation of the group waits to be activated. Entries are missing until
   * `updateFormationVoActiveStates` has run, and a missing one counts as false.
   */
  hasActiveRedDic: Record<number, boolean | undefined> = {};
  hasUpgradeRed = false;
  hasAchieveActiveRed = false;
  hasAchieveLvRed = false;
  /** Whether something can be turned into the collection's points. No feature sets this at present. */
  gHasDecomposeRed = false;

  // These records stay after a logout, so `forgetProgress` clears what belongs to the player.
  gFormatioinGroupDic = this.kept<Record<number, HeroFormationItemVo[]>>({});
  readonly gAchieveActivaRewardList = this.kept<HeroFormationAchieveVo[]>([]);
  readonly gAchieveLevelRewardList = this.kept<HeroFormationAchieveVo[]>([]);
  readonly gAchieveDic = this.kept(new Map<number, HeroFormationAchieveVo>());
  private costs = this.kept<Table<FormationCostRow | undefined>>({});

  parseFormationCfg(table: Table<FormationRow>): void {
    // Looks in `costs` at each call, so a cost table set later is used from then on.
    const costOf = (level: number) => this.getFormationUpgradeCostByLv(level);
    const all = Object.entries(table).map(([id, row]) => new HeroFormationItemVo(costOf).parseData(Number(id), row));
    // Sorted before the split, and `filter` keeps the order, so each group lists its formations by
    // rising id.
    all.sort(this.sortById);
    for (const group of GROUPS) this.gFormatioinGroupDic[group] = all.filter(({ groupId }) => groupId === group);
  }

  parseFormationAwardCfg(table: Table<AchieveRow>): void {
    for (const [id, row] of Object.entries(table)) {
      const achievement = new HeroFormationAchieveVo(Number(id), row);
      const list = row.reward_type === COUNTS_ACTIVATIONS ? this.achieveActivaRewardList : this.achieveLevelRewardList;
      // Parsing a table again adds no doubles to the lists and leaves known states alone. A
      // changed row for a known id isn't taken over either.
      if (this.gAchieveDic.has(achievement.id)) continue;
      this.gAchieveDic.set(achievement.id, achievement);
      list.push(achievement);
    }
  }

  parseFormationCostCfg(table: Table<FormationCostRow>): void {
    this.costs = table;
  }

  sortById(a: HeroFormationItemVo, b: HeroFormationItemVo): number {
    return a.id - b.id;
  }

  setInfo({ fight, attList, groupList, formationList }: M_HERO_FORMATION_INFO): void {
    this.gFormationFight = fight;
    this.gFormationAttArr = attList;
    this.gFormationAllAttDic = new Map(attList.map((attribute) => [attribute.type.value, attribute]));
    this.gFormatioinGroupArr = groupList;
    // Goes through the known formations, not through the message, so one that the message leaves
    // out falls back to level 0, count 0 and its own `cost`.
    for (const formation of this.formations) {
      const sent = formationList.find(({ id }) => id === formation.id);
      formation.lv = sent?.lv.value ?? 0;
      formation.curNum = sent?.curNum.value ?? 0;
      formation.totalNum = sent?.totalNum ?? formation.cost;
    }
    // Must follow the loop, because the flags are worked out from the levels and prices set there.
    this.updateFormationVoActiveStates();
  }

  /** Stores the states, and returns the achievements whose state has changed. */
  setAchievements({ activaNum, levelNum, achieveVoArr }: M_HERO_ACHIEVEMENT): HeroFormationAchieveVo[] {
    this.gAchieveActivaNum = activaNum.value;
    this.gAchieveLevelNum = levelNum.value;
    // An unknown id or an unchanged state adds nothing to the result. Of three entries with one
    // new state, the result is that one record. The flags are left to the caller, which updates
    // them after its events.
    return achieveVoArr.flatMap(({ id, state }) => {
      const achievement = this.gAchieveDic.get(id);
      if (!achievement || achievement.state === state.value) return [];
      achievement.state = state.value;
      return [achievement];
    });
  }

  /**
   * Changes the records but not the flags, and sends no event. The next `setInfo` fills in levels
   * and prices again.
   */
  forgetProgress(): void {
    for (const formation of this.formations) Object.assign(formation, { lv: 0, curNum: 0, totalNum: 0 });
    for (const achievement of this.gAchieveDic.values()) achievement.state = AchieveState.OPEN;
  }

  /** The power that active formations add to every hero. */
  getFormationFight(): number {
    return this.gFormationFight;
  }

  getFormationAttr(): readonly AttMsgVo[] {
    return this.gFormationAttArr;
  }

  getFormationGroupList(): readonly HeroFormationGroupMsgVo[] {
    return this.gFormatioinGroupArr;
  }

  /**
   * An unknown group, or one not parsed yet, gives an empty list, so callers can loop over it
   * without a check.
   */
  getFormationsOf(groupId: number): readonly HeroFormationItemVo[] {
    return this.gFormatioinGroupDic[groupId] ?? [];
  }

  /**
   * A level without a row gives 0, so 0 alone doesn't tell a free level from a missing one.
   */
  getFormationUpgradeCostByLv(level: number): number {
    return this.costs[level]?.cost ?? 0;
  }

  get achieveActivaRewardList(): HeroFormationAchieveVo[] {
    return this.gAchieveActivaRewardList;
  }

  get achieveLevelRewardList(): HeroFormationAchieveVo[] {
    return this.gAchieveLevelRewardList;
  }

  get achieveActivaNum(): number {
    return this.gAchieveActivaNum;
  }

  get achieveLevelNum(): number {
    return this.gAchieveLevelNum;
  }

  /** Whether the player has enough points for the formation's next level. */
  canRaise(formation: HeroFormationItemVo): boolean {
    // `hasNextLevel` is tested first, so a formation at its top level never counts as one to
    // raise, whatever its price says.
    return formation.hasNextLevel && formation.canUpgrade(RoleManager.selfPlayerVo.formation);
  }

  updateFormationVoActiveStates(): void {
    // Comes first, because the group flags below read `isActive`.
    for (const formation of this.formations) formation.updateCanActivation();
    for (const group of GROUPS) {
      this.hasActiveRedDic[group] = this.getFormationsOf(group).some(({ isActive }) => isActive);
    }
    this.hasUpgradeRed = this.formations.some((formation) => this.canRaise(formation));
    this.hasAchieveActiveRed = this.gAchieveActivaRewardList.some(isClaimable);
    this.hasAchieveLvRed = this.gAchieveLevelRewardList.some(isClaimable);
    // Sent after the last flag is set, since listeners read the flags when they get it.
    GameDispatcher.send(EventName.UPDATE_FORMATION_RED);
  }

  hasFormationTypeTipsIcon(groupId: number): boolean {
    // Activation comes from the stored flag, while raising is checked now against the player's
    // current points. `hasUpgradeRed` can't serve here, because it covers all groups together.
    return this.hasActiveRedDic[groupId] || this.getFormationsOf(groupId).some((formation) => this.canRaise(formation));
  }

  hasFormationAchieveTipsIcon(): boolean {
    return this.hasAchieveActiveRed || this.hasAchieveLvRed;
  }

  /** False while the collection is locked, since the player may have a formation's heroes long before that. */
  hasFormationTipsIcon(): boolean {
    if (!SystemOpenManager.getInstance().isSystempOpen(SystemIconID.HERO_FORMATION)) return false;
    // Needs the flags from `updateFormationVoActiveStates`; before its first run nothing is found
    // here.
    const canActivate = GROUPS.some((group) => this.hasActiveRedDic[group]);
    return canActivate || this.hasUpgradeRed || this.gHasDecomposeRed || this.hasFormationAchieveTipsIcon();
  }

  /**
   * Joins the groups into a new array at each read, by group and then by id. It is empty until
   * `parseFormationCfg` has run, and the records in it are the shared ones.
   */
  private get formations(): HeroFormationItemVo[] {
    return Object.values(this.gFormatioinGroupDic).flat();
  }
}
