// What the tasks of all features are put together from: a goal, and the way to where it is reached.
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MapType } from '#core/const/MapType';

/** Only the server reads it. `kind` is a kind of deed, or one of the standings of `sandbox/game/task/goals.ts`. */
export interface Goal {
  readonly kind: string;
  readonly of?: number;
  readonly count: number;
}

/** Where "go" leads: a `HandlerType`, its parameters with commas between them, and a `WeakGuideId`. */
interface Way {
  readonly jump: number;
  readonly params: string;
  readonly mark: number;
}

export interface Errand extends Way {
  readonly des: string;
  readonly goal: Goal;
}

type Rewards = readonly { readonly tid: number; readonly count: number }[];

export interface MainTaskRow extends Errand {
  readonly rewards: Rewards;
}

export interface DailyTaskRow extends Errand {
  readonly icon: number;
  readonly liveness: number;
  readonly copper: number;
  readonly exp: number;
  /** The function that has to be open; 0 for none. */
  readonly needs: number;
}

export interface DailyBoxRow {
  readonly rewards: Rewards;
}

const MARK = { UPGRADE: 1, RECRUIT: 3, RESEARCH: 4, ALTAR: 5, HERO_LEVEL: 6 };

const way = (jump: number, params: number | string = '', mark = 0): Way => ({ jump, params: `${params}`, mark });
const building = (id: number | string, mark = 0) => way(HandlerType.MOVE_TO_MAINCITY_ITEM, id, mark);
const CAMPAIGN = way(HandlerType.OPEN_CITY_MAP_AND_SELECT);
const TAVERN = way(HandlerType.OPEN_HERO_PARTY);
const HEROES = way(HandlerType.OPEN_HERO_LIST, '', MARK.HERO_LEVEL);
const search = (kind: number) => way(HandlerType.WARFARE_MAP_SEARCH_RES, kind);
const MAIN_BUILDING = building(MainCityMapId.MAINCITY, MARK.UPGRADE);

const errand =
  (kind: string, words: string, to: Way) =>
  (count: number): Errand => ({ ...to, des: words.replace('#', `${count}`), goal: { kind, count } });

const BUILDING_NAMES: Readonly<Record<number, string>> = {
  [MainCityMapId.MAINCITY]: '官府',
  [MainCityMapId.SCIENCE]: '书院',
  [MainCityMapId.WALL]: '城墙',
  [MainCityMapId.STORE]: '仓库',
  [MainCityMapId.CAMP]: '弓兵营',
  [MainCityMapId.PRODUCE_FOOD]: '农田',
  [MainCityMapId.PRODUCE_STONE]: '矿场',
};

/** Functions that make an errand from its count or level. */
export const ERRANDS = {
  raise: (id: number, level: number): Errand => ({
    ...building(id, MARK.UPGRADE),
    des: `将${BUILDING_NAMES[id]}升至${level}级`,
    goal: { kind: 'buildingLevel', of: id, count: level },
  }),
  /** The first of its kind; "go" offers a plot for it. */
  build: (kind: number): Errand => ({
    ...building(kind),
    des: `建造1座${BUILDING_NAMES[kind]}`,
    goal: { kind: 'buildings', of: kind, count: 1 },
  }),
  login: errand('login', '登录游戏', way(0)),
  cityLevel: errand('cityLevel', '主城达到#级', MAIN_BUILDING),
  power: errand('power', '战力达到#', way(HandlerType.OPEN_HERO_LIST)),
  takeCities: errand('citiesTaken', '攻克#座征战城池', CAMPAIGN),
  win: errand('cityWin', '征战获胜#次', CAMPAIGN),
  claimIncome: errand('claimIncome', '领取征战收益#次', way(HandlerType.OPEN_CITY_MAP_VIEW)),
  ownHeroes: errand('heroes', '拥有#名武将', TAVERN),
  summon: errand('summon', '在酒馆招募#次', TAVERN),
  heroLevel: errand('heroLevel', '一名武将达到#级', HEROES),
  raiseHeroes: errand('heroLevelUp', '提升武将等级#次', HEROES),
  strengthen: errand('strengthenEquip', '强化装备#次', way(HandlerType.OPEN_HERO_LIST)),
  upgrade: errand('upgradeBuilding', '升级建筑#次', MAIN_BUILDING),
  recruit: errand('recruitSoldiers', '招募#名士兵', building(MainCityMapId.CAMP, MARK.RECRUIT)),
  research: errand('research', '研究科技#次', building(MainCityMapId.SCIENCE, MARK.RESEARCH)),
  offer: errand('offering', '在祭坛祭祀#次', building(MainCityMapId.ALTAR, MARK.ALTAR)),
  affair: errand('affair', '处理政务#次', way(HandlerType.OPEN_AFFAIR_PANEL)),
  beatMonsters: errand('beatMonster', '击败#队流寇', search(MapType.MONSTER)),
  gather: errand('gatherTrip', '在世界采集#次', search(MapType.ORE)),
};
