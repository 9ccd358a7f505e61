import { CAMP_BUILDING_ID_ARRAY, MainCityMapId as Id, ResBuildTypeIdList } from '#core/const/MainCityMapId';
import type { BuildLevelRow } from '#maincity/city/CityTables';
import { costOf, LEVELS, timeOf, weightOf } from '../city/economy';
import type { Table } from '../tables';

/** The table also has the seconds that a level takes, which only the server reads. */
export type LevelRow = BuildLevelRow & { readonly time: number };

const UNLOCKED: Readonly<Record<number, string>> = { 1: '农田、林场', 3: '书院' };
const RANKS = ['初', '中', '高', '特'];

/** A description without values is read before the upgrade, so it describes the next level. */
const nextOf = (level: number) => Math.min(level + 1, LEVELS.length);
const research = (level: number) => `${RANKS[Math.floor((level - 1) / 5)]}级科技${((level - 1) % 5) + 1}阶`;
const barracks = () => ({ desc: '兵力上限：{0}\n单次募兵：{1}\n士兵等级：{2}' });
const field = () => ({ desc: '产量：{0}\n容量：{1}' });

/** The values that only one kind of building has, by level. */
const OWN: Readonly<Record<number, (level: number) => BuildLevelRow>> = {
  [Id.MAINCITY]: (level) => ({
    desc: `其他建筑可升至${nextOf(level)}级`,
    detail: UNLOCKED[level] ?? `建筑上限${level}级`,
    data: Math.min(24, 5 + level),
    data4: 1 + Math.floor(level / 5),
    main_lvl: Math.floor(level * 1.25),
    need_other: level < 3 ? [] : [[level % 2 ? Id.STORE : Id.WALL, level - 2]],
  }),
  [Id.FORGE]: (level) => ({ desc: '打造加速：{0}', data: level * 250 }),
  [Id.SCIENCE]: (level) => ({ desc: `可研究${research(nextOf(level))}`, detail: research(level) }),
  [Id.ALTAR]: () => ({ desc: '免费祭祀：{0}\n祭祀上限：{1}' }),
  [Id.WALL]: (level) => ({
    desc: '城防上限：{0}\n驻防队伍：{1}',
    data: 1000 + 500 * level,
    data2: Math.ceil(level / 7),
  }),
  [Id.STORE]: () => ({ desc: '保护木材：{0}\n保护粮食：{1}\n保护石料：{2}' }),
  ...Object.fromEntries(CAMP_BUILDING_ID_ARRAY.map((id) => [id, barracks])),
  ...Object.fromEntries([...ResBuildTypeIdList, Id.PRODUCE_TRAINING].map((id) => [id, field])),
};

const rowOf = (id: number, level: number): LevelRow => ({
  cost: costOf(id, level),
  time: timeOf(id, level),
  // The tutorial has the player finish the main building's second level at once and free of charge.
  speed_time: id === Id.MAINCITY && level === 2 ? timeOf(id, level) : 60,
  add_exp: 20 * weightOf(id) * level,
  need_other: level > 1 ? [[Id.MAINCITY, level]] : [],
  ...OWN[id](level),
});

export default Object.fromEntries(
  Object.keys(OWN).map((id) => [id, Object.fromEntries(LEVELS.map((level) => [level, rowOf(Number(id), level)]))]),
) satisfies Table;
