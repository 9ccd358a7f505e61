/*
 * Holds what the server reports about the nation's wars: goals, rankings for each group of cities,
 * attacked cities and previews. A message replaces or patches one of these stores, and views read
 * the result through the getters after an event. The attacked cities are the exception, as they
 * change without an event. Goals are joined with their table rows on arrival, so parseCfg has to
 * run before them. The red dot is derived from the goals, the other contest and the day since the
 * server opened.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { RoleManager } from '#player/role/RoleManager';
import type { Cost } from '#ui/cost/price';
import { keyOf } from '#warmap/tile/MapConst';
import { StrongestKingdomManager } from '../kingdom/StrongestKingdomManager';
import type {
  M_NATION_FIRST_RANK,
  M_NATION_PREVIEW,
  M_NATION_QUN_INFO,
  M_NATION_QUN_RANK,
  M_NATION_QUN_UPDATE,
  M_NATION_TASK_LIST,
  M_NATION_TASK_UPDATE,
  NationQunInfoMsgVo,
} from './messages';
import { type CountryWarTaskRow, NationGoalTaskVo, NationQunRankVo } from './records';

const PARAM_KINGDOM_DAYS = { FROM: 663, UNTIL: 1203 };

/**
 * Whether the icon of the strongest kingdom replaces that of the nation's wars today. The contest also opens at a
 * higher level.
 */
export function isKingdomDay(): boolean {
  if (!SystemOpenManager.getInstance().isSystempOpen(SystemIconID.STRONGEST_COUNTRY)) return false;
  const day = TimeUtil.getOPenDay(
    GameManager.getInstance().serverSec,
    CampaignHallManager.getInstance().openServerTime,
  );
  // The first day counts and the last does not: with parameters of 8 and 15, days 8 to 14 give
  // true and day 15 gives false. An end of 0 becomes infinity, so the period then never ends.
  return day >= param(PARAM_KINGDOM_DAYS.FROM) && day < (param(PARAM_KINGDOM_DAYS.UNTIL) || Number.POSITIVE_INFINITY);
}

type NationQunInfoVo = NationQunInfoMsgVo;

/** The goals and rankings of the nation's wars, and the preview of them. This manager sends its events on the bus. */
export class CountryWarManager extends Manager {
  static readonly UPDATE_TASK = 'NATION_WAR_TASK_UPDATE';
  static readonly UPDATE_RANK = 'NATION_WAR_RANK_UPDATE';
  static readonly UPDATE_SELECT_TYPE = 'NATION_WAR_SELECT_TYPE';

  /** True once the server has sent the goals. */
  init = false;
  /** Null until the server has answered. */
  fristRankList: readonly NationQunRankVo[] | null = null;

  private gTaskCfgDic = this.kept<Readonly<Record<number, CountryWarTaskRow>>>({});
  private readonly gTaskDic = new Map<number, NationGoalTaskVo>();
  /**
   * The key is the group of cities. Each entry keeps the list and the player's own rank from the
   * same answer together.
   */
  private readonly gRankDic = new Map<
    number,
    { readonly list: readonly NationQunRankVo[]; readonly own: NationQunRankVo }
  >();
  /**
   * The key is the position, so a later report about a city replaces the earlier one.
   */
  private readonly gQunInfoList = new Map<string, NationQunInfoVo>();
  private previews: readonly { readonly state: number; readonly awardList: readonly Cost[] }[] = [];
  private gSelect = 1;

  /** The group of cities that the window shows. */
  get select(): number {
    return this.gSelect;
  }

  set select(group: number) {
    // The event goes out even if the group stays the same, so setting it again also redraws the
    // views that listen.
    this.gSelect = group;
    GameDispatcher.send(CountryWarManager.UPDATE_SELECT_TYPE);
  }

  get groups(): number[] {
    // Gives each group once, in ascending order: rows with the groups 2, 1 and 2 yield [1, 2]. The
    // comparison is needed because a plain sort compares numbers as text and would put 10 before
    // 2.
    return [...new Set(Object.values(this.gTaskCfgDic).map(({ city }) => city))].sort((a, b) => a - b);
  }

  parseCfg(table: Record<number, CountryWarTaskRow>): void {
    this.gTaskCfgDic = table;
  }

  parseTaskInfo({ task_list }: M_NATION_TASK_LIST): void {
    // The message has the full list, so goals that are missing from it must disappear.
    // updateTaskInfo then adds the new ones, sends the event and sets the dot.
    this.gTaskDic.clear();
    this.init = true;
    SystemOpenManager.getInstance().updateSystemIcon();
    this.updateTaskInfo({ update_list: task_list });
  }

  updateTaskInfo({ update_list }: Pick<M_NATION_TASK_UPDATE, 'update_list'>): void {
    // Goals that the message doesn't name stay as they are. A named one becomes a new object, so a
    // view must fetch it again instead of keeping the old one.
    for (const task of update_list) this.gTaskDic.set(task.id, new NationGoalTaskVo(task, this.gTaskCfgDic[task.id]));
    GameDispatcher.send(CountryWarManager.UPDATE_TASK);
    this.checkFlag();
  }

  getTaskVo(taskId: number): NationGoalTaskVo | null {
    return this.gTaskDic.get(taskId) ?? null;
  }

  getTaskByLvAndType(group: number, kind: number): NationGoalTaskVo[] {
    // Goals with an equal `sort` are ordered by their id, so their order doesn't depend on when
    // they arrived.
    return [...this.gTaskDic.values()]
      .filter(({ city, target }) => city === group && target === kind)
      .sort((a, b) => a.sort - b.sort || a.taskId - b.taskId);
  }

  hasAward(group: number, kind: number): boolean {
    return this.getTaskByLvAndType(group, kind).some(({ status }) => status === ClaimState.READY);
  }

  updateRankInfo({ lvl, rank_list, myRank }: M_NATION_QUN_RANK): void {
    // Only the reported group is replaced. The event carries its number, so that listeners can
    // tell which ranking is new.
    this.gRankDic.set(lvl.value, {
      list: rank_list.map((row) => new NationQunRankVo(row)),
      own: new NationQunRankVo(myRank),
    });
    GameDispatcher.send(CountryWarManager.UPDATE_RANK, lvl.value);
  }

  getRankListByLvl(group: number): readonly NationQunRankVo[] | null {
    // Null means that no answer has come for this group yet, while an empty list is an answer
    // without ranks.
    return this.gRankDic.get(group)?.list ?? null;
  }

  /** The player's own rank for the chosen group. */
  get myRank(): NationQunRankVo | null {
    return this.gRankDic.get(this.select)?.own ?? null;
  }

  updateFirstRankList({ rank_list }: M_NATION_FIRST_RANK): void {
    this.fristRankList = rank_list.map((row) => new NationQunRankVo(row));
    GameDispatcher.send(EventName.NATION_WAR_FIRST_RANK_UPDATE);
  }

  nationQunInfoList({ list }: M_NATION_QUN_INFO): void {
    this.gQunInfoList.clear();
    // In this message `list` is an array, but in the update it is a single city. Each city is
    // wrapped accordingly to share the same method.
    for (const city of list) this.updateQunInfoList({ list: city });
  }

  updateQunInfoList({ list: city }: Pick<M_NATION_QUN_UPDATE, 'list'>): void {
    this.gQunInfoList.set(keyOf(city.pos_x.value, city.pos_y.value), city);
  }

  /** Whether the player's nation is attacking a city. */
  getHasMyCampNationInfo(): boolean {
    const now = GameManager.getInstance().clientTime;
    // The finish time must still lie ahead, so a war that has run out stops counting without a
    // further message. With a finish at 1000, it counts at 999 but no longer at 1000.
    return [...this.gQunInfoList.values()].some(
      ({ fire_camp, fire_finish_time }) =>
        fire_camp.value === RoleManager.selfPlayerVo.campid && fire_finish_time > now,
    );
  }

  updatePreviews({ list }: M_NATION_PREVIEW): void {
    this.previews = list.map(({ state, awardList }) => ({ state: state.value, awardList }));
    GameDispatcher.send(EventName.UPDATE_COUNTRY_WARPRE_PANEL);
  }

  getCountryWarPreVoList(): CountryWarManager['previews'] {
    return this.previews;
  }

  isShowBubble(): boolean {
    return [...this.gTaskDic.values()].some(({ status }) => status === ClaimState.READY);
  }

  /** Updates the red dot that the two contests share. It is on the icon that is visible today. */
  checkFlag(): void {
    const isDue = this.isShowBubble() || StrongestKingdomManager.getInstance().isShowBubble();
    const shown = isKingdomDay() ? SystemIconID.STRONGEST_COUNTRY : SystemIconID.COUNTRYWAR;
    // Both icons get an event each time, so the dot also leaves the icon that is no longer shown.
    // If an award is due on a kingdom day, COUNTRYWAR loses the dot and STRONGEST_COUNTRY gets it.
    // If nothing is due, both lose it.
    for (const id of [SystemIconID.COUNTRYWAR, SystemIconID.STRONGEST_COUNTRY]) {
      if (isDue && id === shown) GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id });
      else GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, id);
    }
  }
}
