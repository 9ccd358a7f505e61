/*
 * Lists the test tours of the formation windows. All but the last open the panel by dispatching
 * its event with an army id. The last enters the map at a tile and taps the attack button instead,
 * so it arrives with a target.
 */
import type { Visit } from '#test/tour/Visit';

const army = (id: number) => `@OPEN_MAP_EMBATTLE_PANEL=${id}`;
const MONSTER = ['@ENTER_WARFARE_MAP={"pos":{"x":122,"y":161},"showMenu":true}', 'gBtnAttack'];
const FIRST_PLACE = '500,370';
const SETTLED = { wait: 500 };

export default [
  { name: 'MapEmbattlePanel', steps: [army(1), SETTLED] },
  { name: 'the wall', steps: [army(101), SETTLED] },
  { name: 'MapEmbattleDistributeSoldierView', steps: [army(1), 'gBtnDistribute', SETTLED] },
  { name: 'MapHeroSelectPanel', steps: [army(3), FIRST_PLACE] },
  { name: 'a filter', steps: [army(3), FIRST_PLACE, '全部品质'] },
  { name: 'tiredness', steps: [army(1), 'gBtnTired'] },
  { name: 'with a target', start: 'late', steps: [...MONSTER, SETTLED] },
] satisfies Visit[];
