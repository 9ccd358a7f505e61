// How every treasure and war horse of the item table grows.
import { AttType } from '#core/const/AttType';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import type { ShownSkill, SkillRow, UpgradeAttrRow, UpgradeRow, UpStarRow } from '#items/highGrade/configs';
import { PropEquipSubType } from '#items/prop/subtypes';
import { rowsOf } from '../../tables';

/**
 * The icons in the pictures of this feature are listed under the same three numbers, written out
 * there, so a change here has to be made there too.
 */
export const FODDER = 120061;
export const JADE_MARROW = 120062;
export const STAR_SAND = 120063;

const TOP_LEVEL = 100;
const TOP_STAR = 6;
const SPECIAL_PERCENT = 2;
/**
 * The order matters: the steps between two stars raise these in turn, and RATES is walked in the
 * same way by the tens of the level.
 */
const PLAIN = [AttType.GONG_JI, AttType.FANG_YU, AttType.DAI_BING_SHU];
const RATES = [AttType.GONG_JI_JIA_CHENG, AttType.FANG_YU_JIA_CHENG, AttType.BING_LI_JIA_CHENG];
/** The level of the main city that the steps towards each star ask for. */
const CITY_LEVELS = [1, 8, 12, 20, 30, 40];

export interface SampleSkill extends SkillRow {
  /** What the stand-in gives the wearer. */
  readonly gives: { readonly type: number; readonly value: number };
}

interface Piece {
  readonly tid: number;
  readonly color: number;
  readonly isHorse: boolean;
}

/**
 * Both ends are included, so upTo(10) gives eleven numbers. When last is one less than first the
 * list is empty, which levels below 10 rely on.
 */
const upTo = (last: number, first = 0) => Array.from({ length: last - first + 1 }, (_, at) => first + at);

/** In the order of their icons: a horse's four, then a treasure's. */
// biome-ignore format: a table
const KNACKS = [
  ['踏雪', AttType.GONG_JI_JIA_CHENG, '攻击'], ['铁蹄', AttType.FANG_YU_JIA_CHENG, '防御'],
  ['长嘶', AttType.BING_LI_JIA_CHENG, '带兵数'], ['追风', AttType.SHANG_HAI_ZENG_JIA, '造成的伤害'],
  ['锋芒', AttType.GONG_JI_JIA_CHENG, '攻击'], ['镇国', AttType.FANG_YU_JIA_CHENG, '防御'],
  ['归心', AttType.BING_LI_JIA_CHENG, '带兵数'], ['天命', AttType.SHANG_HAI_JIAN_MIAN, '伤害减免'],
] as const;

/** The first four stars each teach a skill, and the later ones raise the first skills. */
export const SKILLS: readonly SampleSkill[] = KNACKS.flatMap(([name, type, what], at) => {
  // The first two knacks of each four get a second star, 1 and 5 or 2 and 6. The other two would
  // get 7 and 8, which lie above TOP_STAR and are dropped.
  const stars = [(at % 4) + 1, (at % 4) + 5].filter((star) => star <= TOP_STAR);
  return stars.map((unlock_star, rank) => {
    // The knack gives the tens and the rank the last digit, so the first knack yields 11 and 12.
    // next_id can therefore be id + 1, and 0 ends the chain.
    const id = (at + 1) * 10 + rank + 1;
    const percent = 3 * (rank + 1);
    const des = `${at < 4 ? '骑乘' : '佩戴'}的武将${what}提升${percent}%`;
    const next_id = rank + 1 < stars.length ? id + 1 : 0;
    // Values count hundredths of a percent: the 3% of the first rank is stored as 300, the 6% of
    // the second as 600.
    const gives = { type, value: 100 * percent };
    return { id, name, type: 2, des, icon: at + 1, level: rank + 1, next_id, unlock_star, gives };
  });
});

/**
 * Runs rowsFor on every treasure and horse and keys its rows tid * 1000 + position. A piece must
 * stay below 1000 rows, or its keys would run into those of the next tid. Position is not always
 * level: in levelRows, position 0 is level 1.
 */
function table<Row>(rowsFor: (piece: Piece) => Row[]): Record<number, Row> {
  const props = Object.entries(rowsOf<{ type: number; subtype?: number; color: number }>('prop'));
  const rows = props.flatMap(([tid, prop]) => {
    const { type, subtype = 0, color = 1 } = prop ?? {};
    // Equipment with a subtype from BAOWU upwards is kept, and a missing subtype counts as 0. Of
    // what is kept, ZHANMA alone is a horse; the rest is handled as treasure.
    if (type !== PropType.EQUIP || subtype < PropEquipSubType.BAOWU) return [];
    const piece = { tid: Number(tid), color, isHorse: subtype === PropEquipSubType.ZHANMA };
    return rowsFor(piece).map((row, at) => [piece.tid * 1000 + at, row]);
  });
  return Object.fromEntries(rows);
}

const worth = (type: number, points: number) => ({ type, val: type === AttType.DAI_BING_SHU ? 3 * points : points });
/**
 * Expects tens from 1 upwards and goes round the three rates, so 1, 4, 7 and 10 share the first.
 * Zero would give the index -1, which is why specialRows tests for it beforehand.
 */
const rateOf = (tens: number) => RATES[(tens - 1) % RATES.length];

export const levelRows = () =>
  table(({ tid, color, isHorse }) =>
    upTo(TOP_LEVEL, 1).map((level): UpgradeRow => {
      // At level 47 tens is 4: the first rate has been unlocked at 10 and 40 and stands at 400,
      // the others at 200 each. Rates still at 0 are left out of attr.
      const tens = Math.floor(level / 10);
      const unlocked = (type: number) => upTo(tens, 1).filter((ten) => rateOf(ten) === type).length;
      const rates = RATES.map((type) => ({ type, val: 100 * SPECIAL_PERCENT * unlocked(type) }));
      // Points to the coming ten, so level 47 announces 50. At 100 there is none to come, and the
      // cap keeps it at 100.
      const next = Math.min(tens + 1, TOP_LEVEL / 10);
      return {
        item_id: tid,
        level,
        item_cost: [
          { tid: isHorse ? FODDER : JADE_MARROW, num: 2 + Math.floor(level / 5) },
          { tid: MoneyId.COPPER_COIN, num: 50 * level },
        ],
        attr: [...PLAIN.map((type) => worth(type, 2 * color * level)), ...rates.filter(({ val }) => val)],
        special_attr: [10 * next, rateOf(next), 100 * SPECIAL_PERCENT],
      };
    }),
  );

export const specialRows = () =>
  table(({ tid }) =>
    upTo(TOP_LEVEL / 10).map(
      (tens): UpgradeAttrRow => ({
        item_id: tid,
        level: 10 * tens,
        level_scope: [10 * tens, 10 * tens + 9],
        attr: tens ? [10 * tens, rateOf(tens), SPECIAL_PERCENT] : [],
      }),
    ),
  );

export const starRows = () =>
  table(({ tid, color, isHorse }) => {
    // The comparison with 4 is made before the one with isHorse, so horses keep icons 1 to 4 and
    // treasures 5 to 8.
    const skills = SKILLS.filter(({ icon }) => icon <= 4 === isHorse);
    return upTo(10 * TOP_STAR).map((step): UpStarRow => {
      const stars = Math.floor(step / 10);
      // The star being worked on, counted from 0. At step 60 all six are done, and the cap keeps
      // the index inside CITY_LEVELS.
      const working = Math.min(stars, TOP_STAR - 1);
      const isWhole = step > 0 && step % 10 === 0;
      // Shows one skill for each knack: its first rank, or the second once enough stars are
      // reached. For a horse, skill 11 gives way to 12 from step 50.
      const shown = skills
        .filter(({ level }) => level === 1)
        .map((first) => skills.find(({ id, unlock_star }) => id === first.next_id && unlock_star <= stars) ?? first);
      // At step 37 with color 2, stars and working are 3: the cost is 4 * 2 = 8 sand and 4000
      // coins, and attr raises PLAIN[0] by 4 * 2 * 4 = 32. Step 39 asks for 24 sand. Step 30
      // completes a star, so attr is empty and attr_type carries all three.
      return {
        item_id: tid,
        lvl: step,
        star_pic: working,
        horse_skill: isWhole ? skills.find(({ unlock_star }) => unlock_star === stars)?.id : 0,
        skill_show: shown.map(({ unlock_star, id }): ShownSkill => [unlock_star, id]),
        player_level: CITY_LEVELS[working],
        cost: [
          { tid: STAR_SAND, num: (working + 1) * (step % 10 === 9 ? 6 : 2) },
          { tid: MoneyId.COPPER_COIN, num: 1000 * (working + 1) },
        ],
        attr: step % 10 ? [worth(PLAIN[((step % 10) - 1) % 3], 4 * color * (stars + 1))] : [],
        attr_type: isWhole ? PLAIN.map((type) => [type, worth(type, 20 * color * stars).val]) : [],
      };
    });
  });
