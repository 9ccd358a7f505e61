/*
 * Builds the growth table of hero stars, one row for each step from 0 to the top of each quality
 * in TOP_STAR. The default export walks qualities and steps and calls rowOf, which splits the step
 * into whole stars and a remainder and derives the other fields from these. At full stars it also
 * lists the heroes who can have that quality, with what materialsOf asks of them and the rage
 * skills they move between.
 */
import { ColorType } from '#core/color/ColorType';
import { AttType } from '#core/const/AttType';
import { AwakeType, type HeroStarRow, STEPS_A_STAR, StarStatus } from '#hero/config/growth';
import { type Material, MaterialType } from '#hero/config/materials';
import { cardOf, qualitiesOf, ROSTER, type RosterHero, rageSkillOf } from '../roster';
import { RAGE_STARS } from '../skills';
import { anyHeroItem, STAR_ITEM, TOP_STAR } from '../stars';

const { GREEN, BLUE, PURPLE } = ColorType;
const STARS_A_STAGE = 5;

/** The kind of step that completes the star of this number. */
function statusOf(whole: number): number {
  // The bounds include their last star: 3 is still BREAKTHROUGH, 5 still STAGE and 10 still
  // AWAKEN, so 11 is the first FLY_UP.
  if (whole <= 3) return StarStatus.BREAKTHROUGH;
  if (whole <= 5) return StarStatus.STAGE;
  return whole <= 10 ? StarStatus.AWAKEN : StarStatus.FLY_UP;
}

function materialsOf({ id, camp }: RosterHero, whole: number): Material[] {
  const any = (quality: number, count: number) => ({
    type: MaterialType.QUALITY,
    effect: [quality, 0, count, anyHeroItem(quality)],
  });
  // His own card is asked for from the fifth star on; the third and fourth return without it.
  const own = { type: MaterialType.CARD, effect: [cardOf(id), 1] };
  if (whole === 3) return [any(GREEN, 1)];
  if (whole === 4) return [any(GREEN, 2), { type: MaterialType.CAMP, effect: [BLUE, camp, 1, anyHeroItem(BLUE)] }];
  if (whole === 5) return [own, any(BLUE, 2)];
  const flyUp = { type: MaterialType.STAR, effect: [STEPS_A_STAR, BLUE, 1, anyHeroItem(BLUE)] };
  return [own, any(PURPLE, 1), ...(whole > 10 ? [flyUp] : [])];
}

function rowOf(quality: number, star: number): HeroStarRow {
  // Steps are counted in one run, so the quotient is the number of finished stars and the
  // remainder the progress towards the next. A remainder of 0 marks a row where a star is
  // complete.
  const whole = Math.floor(star / STEPS_A_STAR);
  const lattice = star % STEPS_A_STAR;
  const top = TOP_STAR[quality];
  // Stars are shown in groups of five. With whole = 7 the stage is 2, below is 5 and star_lv is 2;
  // with whole = 5 it is still stage 1, showing 5. The max keeps a hero without stars in stage 1
  // instead of 0.
  const stage = Math.max(1, Math.ceil(whole / STARS_A_STAGE));
  const below = (stage - 1) * STARS_A_STAGE;
  const heroes = lattice ? [] : ROSTER.filter((hero) => qualitiesOf(hero).includes(quality));
  // A step that is not in RAGE_STARS gives 0 and the first one gives 1. Both leave hero_skill
  // empty, since the change needs a level before it.
  const rageLevel = RAGE_STARS.indexOf(star) + 1;
  // The last step before a full star already carries the kind of the star it leads to, hence whole
  // + 1. The top row overrides this with TOP.
  const last = lattice === STEPS_A_STAR - 1 ? statusOf(whole + 1) : StarStatus.PLAIN;
  return {
    lvl: star,
    quality,
    lattice,
    stage,
    star_lv: whole - below,
    max_star: Math.min(STARS_A_STAGE, top / STEPS_A_STAR - below),
    lvl_max: top,
    lv_toplimit: 20 + whole * 10,
    status: star === top ? StarStatus.TOP : last,
    is_awake: star > 60 ? AwakeType.FLY_UP : star > 30 ? AwakeType.AWAKEN : AwakeType.NONE,
    star_item_id: STAR_ITEM,
    need: star ? (1 + whole) * (lattice ? 1 : 2) : 0,
    player_level: star > 36 ? 20 : 5,
    dragon_level: star > 66 ? 72 : 0,
    hero_special: Math.max(0, whole - 1) * 200,
    attr: [
      { type: AttType.GONG_JI, val: star * quality * 2 },
      { type: AttType.FANG_YU, val: star * quality },
      { type: AttType.DAI_BING_SHU, val: star * quality * 8 },
    ],
    hero_star: whole < 3 ? [] : heroes.map((hero) => ({ hero_id: hero.id, materials: materialsOf(hero, whole) })),
    hero_skill: (rageLevel > 1 ? heroes : []).map((hero) => {
      return {
        hero_id: hero.id,
        skill_level1: rageSkillOf(hero, rageLevel - 1),
        skill_level2: rageSkillOf(hero, rageLevel),
      };
    }),
  };
}

/**
 * The key leaves two digits for the step: quality 3 at step 12 becomes 312. A top above 99 would
 * run into the keys of the next quality.
 */
export default Object.fromEntries(
  Object.entries(TOP_STAR).flatMap(([quality, top]) =>
    Array.from({ length: top + 1 }, (_, star) => [Number(quality) * 100 + star, rowOf(Number(quality), star)]),
  ),
);
