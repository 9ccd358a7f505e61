/*
 * Builds the table of tasks from the errands of the task feature. An errand and a prize make an
 * ordinary row, while a conquest takes its award from the campaign's cityPassAward table. That
 * table is read when the exported function is called, not when the module loads.
 */
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import type { PassAwardRow } from '#pve/campaign/data/rows';
import { rowsOf } from '../../../tables';
import { ERRANDS as Do, type Errand } from '../../task/goals';
import type { KingsComeTask } from '../tasks';

type Prize = readonly [tid: number, num: number];

/**
 * Every prize is topped up with the same gold and copper, so the list below names only the item
 * and its number.
 */
const task = ({ des, goal, jump, params }: Errand, [tid, num]: Prize): Omit<KingsComeTask, 'type'> => ({
  param: 0,
  dec: des,
  award: [
    { tid, num },
    { tid: MoneyId.GOLD_COIN, num: 50 },
    { tid: MoneyId.COPPER_COIN, num: 20_000 },
  ],
  fun_id: jump,
  client_str: params,
  is_real_award: 1,
  goal,
});

/** A task whose award is one of the campaign's, and is claimed on the campaign's map. */
function conquest(passAward: number): Omit<KingsComeTask, 'type'> {
  // There must be a row under this key, or taking it apart throws.
  const { pass_seq, award } = rowsOf<PassAwardRow>('cityPassAward')[passAward] as PassAwardRow;
  // Of what task returns only the goal survives, since the other fields are replaced here. The
  // prize of two zeros is a filler that never reaches the table.
  return {
    ...task(Do.takeCities(pass_seq), [0, 0]),
    param: passAward,
    dec: '在征战中攻克城池（{0}），并领取战功',
    award,
    fun_id: HandlerType.OPEN_CITY_MAP_ACHIEVEMRNT,
    client_str: '',
    is_real_award: 0,
  };
}

/**
 * Key and type both come from the position, so conquest(2), third in the list, becomes task 3. A
 * task put in between renumbers those after it.
 */
export default () =>
  Object.fromEntries(
    [
      task(Do.login(1), [110401, 2]),
      task(Do.cityLevel(12), [110001, 30]),
      conquest(2),
      task(Do.ownHeroes(10), [110401, 3]),
      task(Do.heroLevel(20), [110033, 5]),
      task(Do.raise(MainCityMapId.WALL, 10), [110053, 1]),
      task(Do.power(50_000), [110054, 1]),
    ].map((row, at): [number, KingsComeTask] => [at + 1, { type: at + 1, ...row }]),
  );
