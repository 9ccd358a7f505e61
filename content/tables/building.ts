import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { SystemIconID as Open } from '#core/const/SystemIconID';
import type { BuildingRow } from '#maincity/city/MainCityMapConfigVo';
import { idsOfKind } from '../city/economy';

type Row = Partial<BuildingRow>;

const MENU: Row = { isCanUpLv: 2, isShowDetail: 1 };

function rowOf(id: number, name: string, openId: number, x: number, y: number, more: Row = {}): [number, Row] {
  const [w, h] = more.isSplit ? [256, 200] : [360, 300];
  const marks = { namePosx: w * 0.72, namePosy: h * 0.85, tipPosx: w / 2, tipPosy: h * 0.3 };
  const bar = { progressPosx: w / 2 - 80, progressPosy: h * 0.6 };
  const own = { pic: id, namePic: id, building_type: id, auto_up_seq: id };
  return [id, { name, openId, positionx: x, positiony: y, w, h, ...own, ...marks, ...bar, ...more }];
}

function kindOf(kind: number, name: string, desc: string): [number, Row][] {
  const [, row] = rowOf(kind, name, kind, 0, 0, { isSplit: 1, type: kind / 1000, desc });
  return [[kind, row], ...idsOfKind(kind).map((id): [number, Row] => [id, { ...row, ...MENU }])];
}

export default Object.fromEntries([
  rowOf(Id.MAINCITY, '官府', 0, 1208, 540, MENU),
  rowOf(Id.FORGE, '铁匠铺', Open.MAIN_CITY_FORGE, 1700, 800, MENU),
  rowOf(Id.SCIENCE, '书院', Open.SCIENCE, 800, 800, MENU),
  rowOf(Id.ALTAR, '祭坛', Open.MAIN_CITY_ALTER, 1700, 300, MENU),
  rowOf(Id.WALL, '城墙', Open.MAIN_CITY_WALL, 1800, 1800, { ...MENU, type: Id.WALL }),
  rowOf(Id.STORE, '仓库', Open.STOREHOUSE, 1230, 950, MENU),
  rowOf(Id.CAMP, '弓兵营', Open.CAMP, 1750, 1300, MENU),
  rowOf(Id.BEAUTYHOME, '红颜馆', Open.BEAUTYHOME, 700, 300),
  rowOf(Id.PRISON, '牢房', Open.PRISON, 2200, 500),
  rowOf(Id.MARKET, '集市', Open.RANDOM_SHOP, 2200, 950),
  rowOf(Id.ARENA, '演武场', Open.ARENA, 2700, 700),
  rowOf(Id.EXPEDITION, '远征', Open.EXPEDITION, 3200, 900),
  rowOf(Id.LOTTERY, '聚宝阁', Open.LOTTERY_DRAW, 2700, 1150),
  rowOf(Id.INFANTRY_CAMP, '步兵营', Open.INFANTRY_CAMP, 780, 1250, MENU),
  rowOf(Id.CAVALRY_CAMP, '骑兵营', Open.CAVALRY_CAMP, 2200, 1400, MENU),
  rowOf(Id.WHARF, '码头', Open.WHARF, 3000, 2000),
  rowOf(Id.PET_BUILDING, '灵兽园', Open.PET_BUILDING, 3200, 400),
  rowOf(Id.UPGRADE_QUALITY_SCHOOL, '点将台', Open.UPGRADE_QUALITY, 2700, 1600),
  rowOf(Id.HEROPUB, '酒馆', Open.HERO_PARTY, 350, 1000),
  rowOf(Id.PRODUCE_TRAINING, '校场', Id.PRODUCE_TRAINING, 1227, 1330, { ...MENU, type: PRODUCE_TYPE.TRAIN }),
  ...kindOf(Id.PRODUCE_FOOD, '农田', '出产粮食'),
  ...kindOf(Id.PRODUCE_WOOD, '林场', '出产木材'),
  ...kindOf(Id.PRODUCE_STONE, '矿场', '出产石料'),
  ...kindOf(Id.PRODUCE_COPPER, '铜矿', '出产铜钱'),
]);
