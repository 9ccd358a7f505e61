/*
 * Builds twenty stages, ten to a chapter, each linked to its neighbours by id. Level, number of
 * enemies and awards grow with the position, and the same count, level and strength feed both the
 * recommended power and the guards, so the two agree.
 */
import { guardsOf, powerAgainst } from '../../stage/guards';

const STAGES = 20;
/** The conditions for a stage's second star: as the table writes them, and in words. */
const TEAMS = [
  [[1, 2, 1], '至少上阵1名蜀国武将'],
  [[9, 2, 2, 1], '至少上阵1名蜀国骑兵'],
  [[4, 3, 1], '至多上阵1名弓兵'],
  [[7, 1, 1, 1], '至少上阵1名魏国攻击武将'],
  [[12, 2, 1, 1], '至多上阵1名骑兵攻击武将'],
] as const;

/**
 * Position 9 becomes 110 and position 10 becomes 201. Outside the road it gives 0, which marks
 * both ends of the chain.
 */
const idOf = (at: number) => (at < 0 || at >= STAGES ? 0 : 100 * (Math.floor(at / 10) + 1) + (at % 10) + 1);

export default Object.fromEntries(
  Array.from({ length: STAGES }, (_, at) => {
    const [chapter, sort] = [Math.floor(at / 10) + 1, (at % 10) + 1];
    const [limit, words] = TEAMS[at % TEAMS.length];
    // The first stage has 2 enemies of level 12; from the ninth on there are 6.
    const [level, count] = [12 + 4 * at, Math.min(6, 2 + Math.floor(at / 2))];
    // Odd stages forgive one death, even ones none.
    const most_dead = sort % 2;
    // The tenth of each chapter is a fifth stronger.
    const strength = sort === 10 ? 1.2 : 1;
    const row = {
      prev_id: idOf(at - 1),
      next_id: idOf(at + 1),
      chapter,
      sort,
      image: `node_${sort === 10 ? 5 : (at % 4) + 1}`,
      battle_scene: chapter,
      recomend_fighting: powerAgainst(count, level, strength),
      star2_limit: [limit],
      star2_limit_desc: words,
      star3_limit_desc: most_dead ? '阵亡武将不超过1名' : '没有武将阵亡',
      most_dead,
      first_award: [
        { tid: 100048, num: 40 + 10 * at },
        { tid: 100031, num: sort === 10 ? 10 : 2 },
      ],
      daily_award: [
        { tid: 100048, num: 30 + 5 * at },
        { tid: 100031, num: chapter },
        { tid: 100004, num: 5000 * chapter },
      ],
      enemies: guardsOf(at + 40, level, { count, strength }),
    };
    return [idOf(at), row];
  }),
);
