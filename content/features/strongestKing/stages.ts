import { ERRANDS } from '../task/goals';

/** The stages, one a day: what each counts, and the points for it. */
export const KING_STAGES = [
  { name: '兴修城池', how: '每升级1次建筑，得100分', points: 100, errand: ERRANDS.upgrade(1) },
  { name: '广招贤才', how: '每招募1次武将，得50分', points: 50, errand: ERRANDS.summon(1) },
  { name: '精锻兵甲', how: '每强化1次装备，得10分', points: 10, errand: ERRANDS.strengthen(1) },
  { name: '扫荡流寇', how: '每击败1队流寇，得100分', points: 100, errand: ERRANDS.beatMonsters(1) },
  { name: '征战四方', how: '每在征战中获胜1次，得100分', points: 100, errand: ERRANDS.win(1) },
] as const;

export const KING_CYCLE = 1;
