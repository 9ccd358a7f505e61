import { LumEvent } from '#core/bus/LumEvent';
import { Manager } from '#core/state/Manager';
import { RoleManager } from '#player/role/RoleManager';
import { type ChartMsgVo, ChartRankType, NATION_RANK_TYPES, ChartRankTabIndex as Tab } from './messages';
import { RankVo } from './RankVo';

const TAB_TEXTS = [64003, 64004, 58091, 64009, 64010];
const TYPE_OF_TAB: Readonly<Record<number, number>> = {
  [Tab.CITY_RANK]: ChartRankType.CITY_RANK,
  [Tab.FIGHT_RANK]: ChartRankType.FIGHT_RANK,
  [Tab.ARENA_RANK]: ChartRankType.ARENA_RANK,
  [Tab.PALACE_RANK]: ChartRankType.PALACE_RANK,
};

/** The server's rankings by their types, and which of them the tabs of the window show. */
export class ChartManager extends Manager {
  static readonly RANK_TAB = [Tab.CITY_RANK, Tab.FIGHT_RANK, Tab.ARENA_RANK, Tab.PALACE_RANK, Tab.COUNTRY_FIGHT_RANK];
  static readonly RANK_TAB_NAME = TAB_TEXTS;
  /** Sent on the bus to ask for a ranking; carries its type. The nation already has a bus event named `GET_DATA`. */
  static readonly GET_DATA = 'GET_CHART_DATA';
  /** Dispatched by this manager when a ranking has arrived; carries its type. */
  static readonly UPDATE = 'UPDATE';

  readonly chartlistData = new Map<number, RankVo[]>();

  getChartList(type: number): RankVo[] | undefined {
    return this.chartlistData.get(type);
  }

  update(type: number, rows: readonly ChartMsgVo[]): void {
    const list = rows.map((row) => new RankVo().setData(row));
    this.chartlistData.set(type, list);
    this.dispatchEvent(new LumEvent(ChartManager.UPDATE, type));
  }

  onSortFight(a: RankVo, b: RankVo): number {
    return b.value_1 - a.value_1;
  }

  /** −1 if the player has no ranking for this tab, as he is in no nation. */
  getTypeByTabIndex(tab: number): number {
    return (
      (tab === Tab.COUNTRY_FIGHT_RANK ? NATION_RANK_TYPES[RoleManager.selfPlayerVo.campid] : TYPE_OF_TAB[tab]) ?? -1
    );
  }
}
