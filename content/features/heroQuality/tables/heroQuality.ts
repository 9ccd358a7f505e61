/*
 * Builds one row for each step in quality that a roster hero can take, with its level limits,
 * aptitudes before and after, materials and skills on offer. The roster gives the steps, rowOf
 * works out the numbers, and materialsOf lists the cost.
 */
import { ColorType } from '#core/color/ColorType';
import { STEPS_A_STAR } from '#hero/config/growth';
import { type Material, MaterialType } from '#hero/config/materials';
import type { QualityRow } from '#hero/quality/QualityRow';
import { cardOf, cardOfQuality, qualitiesOf, ROSTER, type RosterHero } from '../../hero/roster';
import { anyHeroItem, TOP_STAR } from '../../hero/stars';
import heroes from '../../hero/tables/hero';
import { QUALITY_SKILLS } from '../skills';

const { GREEN, BLUE, PURPLE, ORANGE, RED, GOLDEN } = ColorType;
const APTITUDE_A_STEP = 9;
/**
 * A quality without an entry here makes rowOf throw, so every step that the roster yields needs
 * one.
 */
const LEVELS: Readonly<Record<number, readonly [building: number, hero: number]>> = {
  [ORANGE]: [1, 20],
  [RED]: [8, 40],
  [GOLDEN]: [12, 60],
};

function materialsOf(hero: RosterHero, quality: number): Material[] {
  // A camp of 0 means heroes of any camp and selects the QUALITY type. The red step asks for one
  // purple, two blue of the hero's own camp and two green, besides the two cards.
  const any = (color: number, count: number, camp = 0) => ({
    type: camp ? MaterialType.CAMP : MaterialType.QUALITY,
    effect: [color, camp, count, anyHeroItem(color)],
  });
  const own = [cardOfQuality(hero, quality - 1), cardOf(hero.id)].map((tid) => ({
    type: MaterialType.CARD,
    effect: [tid, 1],
  }));
  if (quality === ORANGE) return [...own, any(BLUE, 2)];
  return [...own, any(PURPLE, quality === RED ? 1 : 2), any(BLUE, 2, hero.camp), any(GREEN, 2)];
}

function rowOf(hero: RosterHero, quality: number): QualityRow {
  const { attackAptitude, defenseAptitude, hpAptitude } = heroes[hero.id];
  const time = quality - hero.quality;
  // The first step goes from 0 to 9 above the base aptitude, the second from 9 to 18.
  const [before, after] = [time - 1, time].map((steps) => steps * APTITUDE_A_STEP);
  return {
    hero_id: hero.id,
    quality,
    limit_level: LEVELS[quality][0],
    limit_level2: LEVELS[quality][1],
    lv_attack: 2,
    lv_def: 1,
    lv_hp: APTITUDE_A_STEP,
    G_before_talen: attackAptitude + before,
    G_after_talen: attackAptitude + after,
    F_before_talen: defenseAptitude + before,
    F_after_talen: defenseAptitude + after,
    B_before_talen: hpAptitude + before,
    B_after_talen: hpAptitude + after,
    time,
    max_step: TOP_STAR[quality],
    max_star: TOP_STAR[quality] / STEPS_A_STAR,
    mate: materialsOf(hero, quality),
    need_skill: QUALITY_SKILLS.filter((skill) => skill.quality === quality).map(({ id }) => [id]),
  };
}

/**
 * The key appends the quality as a last digit: hero 3009 at quality 5 gives 30095. A quality of 10
 * or more would run into the next hero's keys.
 */
export default Object.fromEntries(
  ROSTER.flatMap((hero) =>
    qualitiesOf(hero)
      .slice(1)
      .map((quality) => [hero.id * 10 + quality, rowOf(hero, quality)]),
  ),
);
