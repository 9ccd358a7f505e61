// A soul for each colour from blue on, and their skills. The stand-in gives what the skills promise.
import { AttType } from '#core/const/AttType';

export const DRAGON_BLOOD = 125901;
export const DRAGON_SCALE = 125902;
export const LUCKY_PEARL = 125903;

/** `skills` lists the levels of the skills that a new soul has. */
export const SOULS = [
  { tid: 125001, name: '青龙之魂', color: 3, attributes: 1, skills: [] },
  { tid: 125002, name: '紫龙之魂', color: 4, attributes: 2, skills: [1] },
  { tid: 125003, name: '赤龙之魂', color: 5, attributes: 2, skills: [2] },
  { tid: 125004, name: '炎龙之魂', color: 6, attributes: 3, skills: [2, 2] },
  { tid: 125005, name: '金龙之魂', color: 7, attributes: 3, skills: [3, 3] },
  { tid: 125006, name: '应龙之魂', color: 8, attributes: 4, skills: [4, 4] },
];
export const GOLDEN_SOUL = 125005;

const { GONG_JI_JIA_CHENG: ATTACK, FANG_YU_JIA_CHENG: DEFENCE, BING_LI_JIA_CHENG: TROOPS } = AttType;
const WORDS: Readonly<Record<number, string>> = { [ATTACK]: '攻击', [DEFENCE]: '防御', [TROOPS]: '兵力' };

/** Name, rarity, icon and what it raises. */
const KINDS: readonly (readonly [string, number, number, ...number[]])[] = [
  ['龙爪', 1, 101, ATTACK],
  ['龙鳞', 1, 105, DEFENCE],
  ['龙息', 1, 109, TROOPS],
  ['龙牙', 1, 102, ATTACK],
  ['龙骨', 1, 106, DEFENCE],
  ['龙血', 1, 110, TROOPS],
  ['龙战于野', 2, 103, ATTACK, DEFENCE],
  ['潜龙在渊', 2, 107, DEFENCE, TROOPS],
  ['见龙在田', 2, 111, ATTACK, TROOPS],
  ['飞龙在天', 3, 213, ATTACK, DEFENCE, TROOPS],
];

/** The next level of a skill has the next id. `value` is in hundredths of a percent. */
export const SOUL_SKILLS = KINDS.flatMap(([name, rarity, iconId, ...raises], at) =>
  [1, 2, 3, 4].map((level) => {
    const value = level * (at < 3 ? 100 : 150);
    const does = `自身${raises.map((type) => WORDS[type]).join('、')}提升${value / 100}%`;
    return { id: 7614500 + at * 10 + level, name, rarity, iconId, type: at + 1, level, raises, value, does };
  }),
);
