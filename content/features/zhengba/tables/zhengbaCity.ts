/*
 * Builds the contest's table of cities from the shared layout: camp, neighbours, pictures, opening
 * hours and taxes.
 */
import type { ZhengbaCityRow } from '#pvp/zhengba/data/configs';
import { CONTEST_SCENE, ZhengbaCampType, ZhengbaCityType } from '#pvp/zhengba/data/constants';
import { CITIES, ROADS, resId } from '../layout';

const { WEI, SHU, WU, QUN } = ZhengbaCampType;
const { Capital, TyroCity, Metropolis } = ZhengbaCityType;
const WORTH: Readonly<Record<number, number>> = { [Capital]: 5, [Metropolis]: 3, [TyroCity]: 1 };
const HOURS: Readonly<Record<string, ZhengbaCityRow>> = {
  洛阳: { openday: 2 },
  长安: {
    battle_time: [
      [12, 14],
      [20, 22],
    ],
  },
  襄阳: { battle_time: [[8, 24]] },
};

export default Object.fromEntries(
  CITIES.map((city): [number, ZhengbaCityRow] => {
    const { id, name, type, camp } = city;
    // Towns and passes have no entry and count 2. A capital counts 5, which gives 25 gold, 10000
    // copper and 7500 food.
    const worth = WORTH[type] ?? 2;
    const row = {
      name,
      type,
      init_camp: camp,
      neighbor_citys: ROADS.flatMap(({ from, to }) => (from === city ? to.id : to === city ? from.id : [])),
      city_pos: id,
      neutral_res: resId(type, QUN),
      wei_res: resId(type, WEI),
      shu_res: resId(type, SHU),
      wu_res: resId(type, WU),
      monster: 1,
      monster_num: worth,
      scene: CONTEST_SCENE,
      face: 4,
      solo: 1,
      is_state_mark: 1,
      openday: 1,
      battle_time: [[0, 24]],
      tax_gold: 5 * worth,
      tax_copper: 2000 * worth,
      tax_food: 1500 * worth,
    };
    // The special hours come last and replace the defaults, so 洛阳 gets openday 2. For other names
    // the lookup is undefined, which spreads to nothing.
    return [id, { ...row, ...HOURS[name] }];
  }),
);
