/*
 * Builds the rows of the city's buildings from the layout. Buildings with a fixed site go through
 * `rowOf`, which works out their place on the scene; resource buildings go through `kindOf` and
 * get no position here, since they stand on plots. Both take their measures from `measuresOf`.
 */
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { SystemIconID as Open } from '#core/const/SystemIconID';
import type { BuildingRow } from '#maincity/city/MainCityMapConfigVo';
import { idsOfKind } from '../city/economy';
import { PLOT_REACH, SITES, type Site, toScene } from '../city/layout';

type Row = Partial<BuildingRow>;

const MENU: Row = { isCanUpLv: 2, isShowDetail: 1 };

/**
 * `reach` holds the distances from the site's point to the four edges. The results count from the
 * top left corner, so the point itself lies at (`left`, `up`).
 */
function measuresOf({ reach: [left, up, right, down], plate }: Omit<Site, 'at'>): Row {
  return {
    w: left + right,
    h: up + down,
    namePosx: left + plate[0],
    namePosy: up + plate[1],
    tipPosx: left,
    tipPosy: Math.round(up * 0.4),
    progressPosx: left - 80,
    progressPosy: up - 30,
  };
}

const own = (id: number): Row => ({ pic: id, namePic: id, building_type: id, auto_up_seq: id });

/**
 * The position is the top left corner, not the site's point. `more` is spread last, so it can
 * override any computed value. The id must have an entry in `SITES`.
 */
function rowOf(id: number, name: string, openId: number, more: Row = {}): [number, Row] {
  const site = SITES[id];
  const [x, y] = toScene(site.at);
  const corner = { positionx: Math.round(x - site.reach[0]), positiony: Math.round(y - site.reach[1]) };
  return [id, { name, openId, ...corner, ...own(id), ...measuresOf(site), ...more }];
}

const ON_PLOT = measuresOf({ reach: PLOT_REACH, plate: [66, 40] });

/**
 * The kind's own row has no menu; the single buildings add it. They keep the kind's `pic` and
 * `building_type`, so all of a kind look alike.
 */
function kindOf(kind: number, name: string, desc: string): [number, Row][] {
  const row: Row = { name, desc, openId: kind, isSplit: 1, type: kind / 1000, ...own(kind), ...ON_PLOT };
  return [[kind, row], ...idsOfKind(kind).map((id): [number, Row] => [id, { ...row, ...MENU }])];
}

export default Object.fromEntries([
  rowOf(Id.MAINCITY, '官府', 0, MENU),
  rowOf(Id.FORGE, '铁匠铺', Open.MAIN_CITY_FORGE, MENU),
  rowOf(Id.SCIENCE, '书院', Open.SCIENCE, MENU),
  rowOf(Id.ALTAR, '祭坛', Open.MAIN_CITY_ALTER, MENU),
  rowOf(Id.WALL, '城墙', Open.MAIN_CITY_WALL, { ...MENU, type: Id.WALL }),
  rowOf(Id.STORE, '仓库', Open.STOREHOUSE, MENU),
  rowOf(Id.CAMP, '弓兵营', Open.CAMP, MENU),
  rowOf(Id.BEAUTYHOME, '红颜馆', Open.BEAUTYHOME),
  rowOf(Id.PRISON, '牢房', Open.PRISON),
  rowOf(Id.MARKET, '集市', Open.RANDOM_SHOP),
  rowOf(Id.ARENA, '演武场', Open.ARENA),
  rowOf(Id.EXPEDITION, '远征', Open.EXPEDITION),
  rowOf(Id.LOTTERY, '聚宝阁', Open.LOTTERY_DRAW),
  rowOf(Id.INFANTRY_CAMP, '步兵营', Open.INFANTRY_CAMP, MENU),
  rowOf(Id.CAVALRY_CAMP, '骑兵营', Open.CAVALRY_CAMP, MENU),
  rowOf(Id.WHARF, '码头', Open.WHARF),
  rowOf(Id.PET_BUILDING, '灵兽园', Open.PET_BUILDING),
  rowOf(Id.UPGRADE_QUALITY_SCHOOL, '点将台', Open.UPGRADE_QUALITY),
  rowOf(Id.HEROPUB, '酒馆', Open.HERO_PARTY),
  rowOf(Id.PRODUCE_TRAINING, '校场', Id.PRODUCE_TRAINING, { ...MENU, type: PRODUCE_TYPE.TRAIN }),
  ...kindOf(Id.PRODUCE_FOOD, '农田', '出产粮食'),
  ...kindOf(Id.PRODUCE_WOOD, '林场', '出产木材'),
  ...kindOf(Id.PRODUCE_STONE, '矿场', '出产石料'),
  ...kindOf(Id.PRODUCE_COPPER, '铜矿', '出产铜钱'),
]);
