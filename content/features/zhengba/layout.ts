// Where the contest's cities and roads are. The tables and the painted ground both follow it.
import { ZhengbaCampType, ZhengbaCityType } from '#pvp/zhengba/data/constants';

const { WEI, SHU, WU, QUN } = ZhengbaCampType;
const { Capital, TyroCity, Town, Pass, Metropolis } = ZhengbaCityType;
const FIRST_ID = 20101;
const BENDS = 5;

/**
 * The order matters: a city's id follows from its row, and a road's number from its place among
 * all leadsTo entries, so inserting one renumbers those after it. A road is listed at one of its
 * ends, and the last column may be empty.
 */
const PLACES: readonly [name: string, x: number, y: number, type: number, camp: number, leadsTo: string][] = [
  ['邺城', 2500, 900, Capital, WEI, '晋阳 南皮 河内'],
  ['晋阳', 1780, 1200, TyroCity, WEI, '安定 潼关'],
  ['南皮', 3230, 1200, TyroCity, WEI, '濮阳 北海'],
  ['河内', 2500, 1650, TyroCity, WEI, '潼关 濮阳 洛阳'],
  ['安定', 980, 1650, Town, QUN, '长安'],
  ['潼关', 1750, 2000, Pass, WEI, '长安 洛阳 武关'],
  ['濮阳', 3250, 1950, Town, WEI, '许昌 下邳'],
  ['北海', 4050, 1600, Town, QUN, '下邳'],
  ['洛阳', 2500, 2450, Metropolis, QUN, '许昌 宛城'],
  ['长安', 1100, 2500, Metropolis, QUN, '天水 汉中'],
  ['许昌', 3220, 2780, Town, QUN, '宛城 寿春 江夏'],
  ['下邳', 4020, 2480, Town, QUN, '寿春'],
  ['天水', 580, 3080, Town, QUN, '汉中'],
  ['宛城', 2480, 3220, Town, QUN, '武关 襄阳'],
  ['武关', 1760, 2950, Pass, QUN, '上庸'],
  ['寿春', 3920, 3320, Town, QUN, '合肥'],
  ['汉中', 1100, 3650, Town, SHU, '上庸 剑阁'],
  ['上庸', 1820, 3800, Town, QUN, '襄阳 永安'],
  ['襄阳', 2550, 4020, Metropolis, QUN, '江夏 江陵'],
  ['江夏', 3300, 3780, Town, WU, '柴桑 合肥'],
  ['合肥', 4200, 4150, TyroCity, WU, '建业'],
  ['剑阁', 720, 4380, Pass, SHU, '成都'],
  ['永安', 1650, 4620, TyroCity, SHU, '成都 江陵'],
  ['江陵', 2500, 4820, Town, QUN, '柴桑 长沙'],
  ['柴桑', 3380, 4600, TyroCity, WU, '建业'],
  ['成都', 900, 5150, Capital, SHU, '江州'],
  ['江州', 1680, 5480, TyroCity, SHU, '长沙'],
  ['长沙', 2500, 5620, Town, QUN, '豫章'],
  ['豫章', 3330, 5450, TyroCity, WU, '建业'],
  ['建业', 4120, 5050, Capital, WU, ''],
];

export const CITIES = PLACES.map(([name, x, y, type, camp], at) => ({ id: FIRST_ID + at, name, x, y, type, camp }));

/**
 * An unknown name gives 20100, one below the first id; ROADS then finds no city and throws while
 * loading.
 */
const idOf = (name: string) => FIRST_ID + PLACES.findIndex((place) => place[0] === name);

export const ROADS = PLACES.flatMap(([name, , , , , leadsTo]) =>
  (leadsTo ? leadsTo.split(' ') : []).map((other) => {
    // These are the very objects of CITIES, so other tables may compare them with ===.
    const [from, to] = [name, other].map((end) => CITIES[idOf(end) - FIRST_ID]);
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    // Both waves are zero at the ends, so a road meets its cities. The first bows it to one side,
    // the second adds a slight S. The shift is at right angles to the road and at most 0.085 of
    // its length: for 邺城 to 晋阳, 780 long, at most about 66.
    const bends = Array.from({ length: BENDS }, (_, at) => {
      const along = (at + 1) / (BENDS + 1);
      const bow = Math.sin(from.id * 7 + to.id * 3) * Math.sin(Math.PI * along);
      const aside = 0.06 * bow + 0.025 * Math.cos(from.id + to.id * 5) * Math.sin(2 * Math.PI * along);
      return { x: Math.round(from.x + dx * along - dy * aside), y: Math.round(from.y + dy * along + dx * aside) };
    });
    return { from, to, bends };
  }),
);

/**
 * Road 12, bend 3 gives 30123. A road can have ten bends at most before ids collide, and city ids
 * stay well below 30000.
 */
export const bendId = (road: number, bend: number): number => 30000 + 10 * road + bend;

/** By the city's type: the size of its picture, and the point in the picture that lies on the city's place. */
export const LOOKS: Readonly<Record<number, { name: string; w: number; h: number; x: number; y: number }>> = {
  [Capital]: { name: 'capital', w: 440, h: 340, x: 220, y: 210 },
  [TyroCity]: { name: 'village', w: 260, h: 210, x: 130, y: 130 },
  [Town]: { name: 'town', w: 300, h: 240, x: 150, y: 150 },
  [Pass]: { name: 'pass', w: 300, h: 240, x: 150, y: 150 },
  [Metropolis]: { name: 'metropolis', w: 370, h: 290, x: 185, y: 180 },
};

/**
 * Type 3 with camp 2 gives 32, so camps must stay below 10.
 */
export const resId = (type: number, camp: number): number => 10 * type + camp;
