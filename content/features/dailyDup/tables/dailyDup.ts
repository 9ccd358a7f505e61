/*
 * Makes six grades for each kind of dungeon, keyed so that kind 2, grade 3 is 203. Each grade
 * names the one before as its pre_id, and the first has 0.
 */
import { guardsOf, powerAgainst } from '../../stage/guards';
import { KINDS } from '../kinds';

const GRADES = ['简单', '普通', '困难', '噩梦', '炼狱', '传说'];

export default Object.fromEntries(
  KINDS.flatMap(({ title, pays, level }, kind) =>
    GRADES.map((name, grade) => {
      const id = (kind + 1) * 100 + grade + 1;
      // The first grade opens at the kind's own level, and the cap is 50. From level 6 the grades
      // need 6, 10, 18, 26, 34 and 42.
      const needlv = grade ? Math.min(50, level + 8 * grade - 4) : level;
      const count = Math.min(6, 2 + grade);
      // The power shown and the guards are both worked out from this count and strength, so they
      // have to share them.
      const strength = 0.6 + grade / 15;
      const row = {
        type: kind + 1,
        pre_id: grade && id - 1,
        difficulty: grade + 1,
        difficulty2: grade + 1,
        name,
        title_name: title,
        needlv,
        power: powerAgainst(count, needlv, strength),
        award: pays.map(([tid, num]) => ({ tid, num: num * (grade + 1) })),
        enemies: guardsOf(id, needlv, { count, strength }),
      };
      return [id, row];
    }),
  ),
);
