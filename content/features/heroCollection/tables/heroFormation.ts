/*
 * Builds the table of hero formations, with the heroes each one needs and the attributes it gives.
 * The attributes follow from the summed quality of its heroes, so they change with the roster. Ids
 * are positions in FORMATIONS counted from 1: inserting a line anywhere but at the end renumbers
 * those after it.
 */
import { AttType } from '#core/const/AttType';
import { rosterHero } from '../../hero/roster';

/** A formation belongs to the camp of its first hero. */
const FORMATIONS: readonly (readonly [name: string, ...heroIds: number[]])[] = [
  ['曹魏先锋', 1002, 1005, 1012],
  ['虎卫双雄', 1002, 1007],
  ['五子良将', 1005, 1009, 1013, 1014],
  ['曹氏宗亲', 1001, 1004, 1011, 1012],
  ['合肥之守', 1005, 1014, 1015],
  ['魏室风华', 1003, 1006, 1008, 1010],
  ['荆州旧部', 2012, 2013],
  ['汉水破曹', 2006, 2010],
  ['桃园结义', 2001, 2002, 2003],
  ['五虎上将', 2002, 2003, 2005, 2010],
  ['卧龙凤雏', 2004, 2008, 2011],
  ['北伐群英', 2007, 2009, 2014, 2015],
  ['江东二乔', 3009, 3011],
  ['顾曲周郎', 3010, 3011],
  ['孙氏基业', 3001, 3002, 3005],
  ['四大都督', 3003, 3007, 3010],
  ['三朝宿将', 3012, 3013, 3014],
  ['江表虎臣', 3004, 3006, 3008, 3015],
  ['乱世奇人', 4007, 4013],
  ['凤仪连环', 4001, 4004, 4006],
  ['黄天当立', 4002, 4003, 4015],
  ['南中蛮王', 4010, 4011],
  ['汜水关前', 4009, 4012, 4013],
  ['袁门诸将', 4005, 4008, 4014],
];

const BONUSES = [
  { type: AttType.GONG_JI, share: 1 },
  { type: AttType.FANG_YU, share: 1 },
  { type: AttType.DAI_BING_SHU, share: 5 },
];

export default Object.fromEntries(
  FORMATIONS.map(([name, ...heroIds], at) => {
    // An id that is not in the roster adds 0 instead of failing.
    const worth = heroIds.reduce((sum, id) => sum + (rosterHero(id)?.quality ?? 0), 0);
    // Each formation leaves out one of the three bonuses in turn: the first lacks GONG_JI, the
    // second FANG_YU, the third DAI_BING_SHU, the fourth GONG_JI again. With a worth of 12 the
    // first gives 12 FANG_YU and 60 DAI_BING_SHU.
    const bonuses = BONUSES.filter((_, left) => left !== at % BONUSES.length);
    const attr = bonuses.map(({ type, share }) => ({ type, value: worth * share }));
    const group = heroIds.map((hero_id) => ({ hero_id }));
    // The thousands of an id are the camp, so 2012 gives 2.
    return [at + 1, { belong: Math.floor(heroIds[0] / 1000), name, group, attr }];
  }),
);
