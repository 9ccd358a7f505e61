// The weapons and their forms, from which the tables follow.
import { AttType } from '#core/const/AttType';
import { MoneyId } from '#core/money/MoneyId';
import type { GodWeaponRaiseRow } from '#hero/godWeapon/configs';

const { GONG_JI_JIA_CHENG: ATTACK, FANG_YU_JIA_CHENG: DEFENCE, BING_LI_JIA_CHENG: TROOPS } = AttType;
const { GOD_WEAPON_TLDSP, GOD_WEAPON_YTJSP, GOD_WEAPON_SBZL } = MoneyId;

export const RATE_NAMES: Readonly<Record<number, string>> = { [ATTACK]: '攻击', [DEFENCE]: '防御', [TROOPS]: '兵力' };

// biome-ignore format: a weapon a line
export const WEAPONS = [
  { id: 1, name: '腾龙刀', skill: '龙腾破军', knack: '龙威', element: 'wind', rate: ATTACK, price: [GOD_WEAPON_TLDSP, 20] },
  { id: 2, name: '倚天剑', skill: '倚天惊雷', knack: '剑心', element: 'thunder', rate: DEFENCE, price: [GOD_WEAPON_YTJSP, 20] },
  { id: 3, name: '方天戟', skill: '戟焚八荒', knack: '霸体', element: 'fire', rate: TROOPS, price: [GOD_WEAPON_SBZL, 20] },
  { id: 4, name: '震天弓', skill: '万箭穿云', knack: '鹰眼', element: 'arrows', rate: ATTACK, price: [GOD_WEAPON_SBZL, 40] },
] as const;

/** The forms' ids lie above the weapons', since both share the folders of pictures. */
export const FORMS = [
  { id: 101, name: '赤焰凤扇', desc: '凤羽为扇，一挥而赤壁尽燃' },
  { id: 102, name: '玄冰龙枪', desc: '寒潭千载凝此枪，所指之处江河冻' },
  { id: 103, name: '九霄雷锤', desc: '九霄雷神所遗，唯历试炼者可举' },
] as const;
export const EARNED_FORM = 103;

/** What the weapons' talents give all heroes, in hundredths of a percent. */
export const TALENTS = [
  { level: 2, type: ATTACK, value: 100 },
  { level: 5, type: DEFENCE, value: 200 },
  { level: 10, type: TROOPS, value: 300 },
];
export const TOP = { level: 50, skill: 10, refine: 20, casting: 10, form: 10 };
/** What each level of casting gives all heroes, in hundredths of a percent. */
export const CASTING_RATE = 50;

export const iconItem = (id: number): number => 761600 + id;
export const modelOf = (id: number): number => 7615000 + id;
export const wakingOf = (id: number): number => 7615200 + id;
export const skillOf = (id: number, level: number): number => 7615000 + 100 * id + level;
export const knackOf = (id: number, level: number): number => skillOf(id, level) + 50;
/** The strength of a weapon's skill, in percent. */
export const forceOf = (skillLevel: number): number => 90 + 10 * skillLevel;

export const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** A table with a row for each thing at each level. */
export function ladder(
  things: readonly { id: number }[],
  levels: readonly number[],
  row: (level: number, id: number) => Partial<GodWeaponRaiseRow>,
): Record<number, GodWeaponRaiseRow> {
  return Object.fromEntries(
    things.flatMap(({ id }) => levels.map((level) => [1000 * id + level, { weapon_id: id, level, ...row(level, id) }])),
  );
}

export const threeAttributes = (worth: number) => [
  { type: AttType.GONG_JI, val: 4 * worth },
  { type: AttType.FANG_YU, val: 2 * worth },
  { type: AttType.DAI_BING_SHU, val: 10 * worth },
];
