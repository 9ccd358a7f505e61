// What the sample's pets are; their tables and pictures follow from this.
import type { Element } from '../hero/roster';

interface Kind {
  /**
   * Cards, models, skills and the odds of the eggs all refer to this number, so changing it means
   * changing those too.
   */
  readonly id: number;
  readonly name: string;
  readonly quality: number;
  readonly tips: string;
  readonly skill: string;
  readonly element: Element;
}

export const KINDS: readonly Kind[] = [
  {
    id: 1,
    name: '白虎幼崽',
    quality: 5,
    tips: '西方金兽，爪牙虽嫩，已有百兽之威',
    skill: '虎啸裂金',
    element: 'blade',
  },
  { id: 2, name: '玄龟', quality: 4, tips: '北海灵龟，背负洛书，能驭万顷波涛', skill: '玄水怒涛', element: 'water' },
  { id: 3, name: '海东青', quality: 3, tips: '辽东神鹰，自九霄俯冲，迅捷如风', skill: '长空掠击', element: 'wind' },
  { id: 4, name: '梅花鹿', quality: 3, tips: '林间瑞兽，性情温驯，临阵却敢争先', skill: '踏云冲角', element: 'charge' },
  { id: 5, name: '青丘狐', quality: 4, tips: '青丘灵狐，尾生异火，善于惑乱敌阵', skill: '狐火燎原', element: 'fire' },
  { id: 6, name: '朱雀', quality: 6, tips: '南方火神，振翅之处，烈焰焚天', skill: '离火焚天', element: 'fire' },
  { id: 7, name: '青龙', quality: 6, tips: '东方之灵，行云布雨，号令雷霆', skill: '九天惊雷', element: 'thunder' },
  { id: 8, name: '麒麟', quality: 7, tips: '百兽之长，非盛世明主不出', skill: '瑞光天罚', element: 'light' },
];

/**
 * The skill ids are ten apart, which leaves room for these five between one pet and the next.
 */
export const STARS = [1, 2, 3, 4, 5];
export const STEPS = [0, 1, 2, 3, 4];
export const LEVELS_A_STEP = 5;

export const PetItem = { FOOD: 119101, CRYSTAL: 119102, PILL: 119103, FLUTE: 119104, SHELL: 119105 } as const;

/**
 * The keys of odds are pet ids and the values add up to 100 in each egg: 45 + 45 + 10 in the
 * first. Keep that sum when adding a pet.
 */
export const EGGS = [
  { tid: 119111, name: '青纹兽卵', quality: 3, hatchTime: 15, odds: { 3: 45, 4: 45, 2: 10 } },
  { tid: 119112, name: '紫霞兽卵', quality: 4, hatchTime: 30, odds: { 2: 45, 5: 45, 1: 10 } },
  { tid: 119113, name: '赤炎兽卵', quality: 6, hatchTime: 50, odds: { 1: 50, 6: 22, 7: 22, 8: 6 } },
];

/** Odds are in millionths. */
export const WHOLE = 1_000_000;

/**
 * Conditions rise from stage to stage. The last two rewards take eggs by their position in EGGS,
 * so reordering that list changes what is given.
 */
export const RECRUIT_STAGES = [
  { condition: 5, reward: { tid: PetItem.FOOD, count: 20 } },
  { condition: 10, reward: { tid: PetItem.PILL, count: 10 } },
  { condition: 20, reward: { tid: PetItem.CRYSTAL, count: 10 } },
  { condition: 40, reward: { tid: EGGS[1].tid, count: 1 } },
  { condition: 60, reward: { tid: EGGS[2].tid, count: 1 } },
];

/**
 * Pet 8 gets 119008. Ids below 101 stay clear of the items, which begin at 119101.
 */
export const cardOf = (petId: number): number => 119000 + petId;
/**
 * Pets start at 76101 and the bases at 76120, so a pet with id 20 would share its model with step
 * 0.
 */
export const modelOf = (petId: number): number => 76100 + petId;
export const baseModelOf = (step: number): number => 76120 + step;
/** The id of a pet's skill, for its icon and its action in battle. The rows for its stars follow after it. */
export const skillOf = (petId: number): number => 761000 + 10 * petId;
