/*
 * Builds one skill row per kind and star, keyed by the kind's skill id plus the level.
 */
import { HeroSkillType } from '#hero/config/configs';
import { KINDS, STARS, skillOf } from '../kinds';

export default Object.fromEntries(
  KINDS.flatMap(({ id, skill: name, quality }) =>
    STARS.map((level) => {
      // Quality 4 at level 2 gives 5 * 16 * 3 = 240.
      const skillDes = `与同队灵兽轮流出手，攻击敌方单体，威力${5 * quality ** 2 * (level + 1)}点，另计灵台攻击`;
      const looks = { iconId: skillOf(id), showId: skillOf(id) };
      return [
        skillOf(id) + level,
        { name, type: HeroSkillType.ACTIVE, level, skillDes, skillDes_sim: skillDes, ...looks },
      ];
    }),
  ),
);
