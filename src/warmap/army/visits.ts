import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

const WALL = 'building:WALL > gBtnOther > gBtnEmbattle';
const MONSTER = [...toTile(122, 161), 'gBtnAttack'];
/** The first tap removes the hero from this place, the second opens the choice of another. */
const FIRST_PLACE = '500,370 > 500,370';
const SETTLED = { wait: 500 };

export default [
  { name: 'MapEmbattlePanel', steps: [WALL, SETTLED] },
  { name: 'MapEmbattleDistributeSoldierView', steps: [WALL, 'gBtnDistribute', SETTLED] },
  { name: 'tiredness', steps: [WALL, 'gBtnTired'] },
  { name: 'MapHeroSelectPanel', steps: [WALL, FIRST_PLACE] },
  { name: 'a filter', gm: ['add gold 1'], steps: [{ clear: true }, WALL, FIRST_PLACE, '全部品质'] },
  { name: 'with a target', start: 'late', steps: [...MONSTER, SETTLED] },
] satisfies Visit[];
