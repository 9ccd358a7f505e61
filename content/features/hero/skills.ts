// What heroes know besides their rage skills. The stand-in gives what these texts promise.

import { ColorType } from '#core/color/ColorType';
import { AttType } from '#core/const/AttType';
import type { RosterHero } from './roster';

/** Hundredths of a percent of attack, defence or troops. */
export interface Knack {
  readonly name: string;
  readonly attr: number;
  readonly val: number;
}

const { GONG_JI: ATTACK, FANG_YU: DEFENCE, DAI_BING_SHU: TROOPS } = AttType;
const knack = (name: string, attr: number, val: number): Knack => ({ name, attr, val });

const ATTR_NAMES: Readonly<Record<number, string>> = { [ATTACK]: '攻击', [DEFENCE]: '防御', [TROOPS]: '兵力' };
export const promiseOf = ({ attr, val }: Omit<Knack, 'name'>): string => `${ATTR_NAMES[attr]}提升${val / 100}%`;

/** By the ids of the skills. Their icons have the same ids. */
export const PASSIVES: Readonly<Record<number, Knack>> = {
  101: knack('骁勇', ATTACK, 500),
  102: knack('破军', ATTACK, 800),
  103: knack('陷阵', ATTACK, 1000),
  104: knack('万人敌', ATTACK, 1500),
  105: knack('坚守', DEFENCE, 500),
  106: knack('铁壁', DEFENCE, 800),
  107: knack('不动如山', DEFENCE, 1000),
  108: knack('金城汤池', DEFENCE, 1500),
  109: knack('募勇', TROOPS, 500),
  110: knack('治军', TROOPS, 800),
  111: knack('爱兵如子', TROOPS, 1000),
  112: knack('多多益善', TROOPS, 1500),
};

/** By role: the skills of the positions 2 to 4. */
const PASSIVES_OF_ROLE = [[], [101, 110, 104], [109, 102, 112], [105, 111, 108]];
const PASSIVES_OF_HORSE = [[], [101, 106, 103], [109, 106, 111], [105, 102, 107]];

export function passivesOf({ role, arm, quality }: RosterHero): number[] {
  const count = quality < ColorType.PURPLE ? 1 : quality === ColorType.PURPLE ? 2 : 3;
  return (arm === 2 ? PASSIVES_OF_HORSE : PASSIVES_OF_ROLE)[role].slice(0, count);
}

/** The stars at which a rage skill reaches its levels, and what it then does, in percent of the hero's attack. */
export const RAGE_STARS = [0, 24, 30];
const FORCE = { one: 260, column: 180, row: 150, all: 100, heal: 120, rally: 20 };
export const forceOf = ({ reach }: RosterHero, level: number): number => Math.round(FORCE[reach] * (0.8 + level / 5));

const TALENT_NAMES = [
  ['锋芒', '磐石', '聚众'],
  ['摧锋', '持重', '厉兵'],
  ['贯日', '玄甲', '雄师'],
  ['惊雷', '镇岳', '虎贲'],
  ['无双', '不灭', '天兵'],
];

/** The stars at which a slot's talent is chosen: by an awakening, and for the first two anew by a fly-up. */
const TALENT_STARS = [[36, 66], [42, 72], [48], [54], [60]];

export const TALENTS = TALENT_STARS.flatMap((stars, slot) =>
  stars.flatMap((star, rank) =>
    [ATTACK, DEFENCE, TROOPS].map((attr, at) => {
      const iconId = 201 + slot * 3 + at;
      const { name, val } = knack(TALENT_NAMES[slot][at], attr, (600 + slot * 100) * (rank + 1));
      return {
        star,
        seq: at + 1,
        step: slot + 1,
        skillId: iconId + rank * 200,
        iconId,
        level: rank + 1,
        name,
        attr,
        val,
      };
    }),
  ),
);

/**
 * The skills of advisers. A team has the first one whose `camps` it fulfils: how many heroes of wei, shu, wu and qun.
 */
export const ADVISERS = [
  { id: 301, camps: [5, 0, 0, 0], ...knack('魏武之强', ATTACK, 1200) },
  { id: 302, camps: [0, 5, 0, 0], ...knack('汉室之光', ATTACK, 1200) },
  { id: 303, camps: [0, 0, 5, 0], ...knack('江东之固', DEFENCE, 1800) },
  { id: 304, camps: [0, 0, 0, 5], ...knack('群雄逐鹿', TROOPS, 1500) },
  { id: 305, camps: [1, 1, 1, 1], ...knack('天下英雄', TROOPS, 800) },
  { id: 306, camps: [0, 2, 2, 0], ...knack('孙刘联盟', ATTACK, 600) },
  { id: 307, camps: [2, 0, 0, 2], ...knack('唯才是举', DEFENCE, 900) },
  { id: 308, camps: [1, 1, 1, 0], ...knack('三分天下', TROOPS, 500) },
];

export const GROUPS: readonly (Knack & { readonly heroIds: readonly number[] })[] = [
  { heroIds: [2001, 2002, 2003], ...knack('桃园结义', ATTACK, 1200) },
  { heroIds: [2002, 2005, 2006, 2010], ...knack('虎将齐出', ATTACK, 1500) },
  { heroIds: [2004, 2008], ...knack('卧龙凤雏', ATTACK, 800) },
  { heroIds: [2004, 2011], ...knack('隆中伉俪', DEFENCE, 800) },
  { heroIds: [2002, 2012, 2013], ...knack('荆州忠魂', TROOPS, 1000) },
  { heroIds: [2005, 2007], ...knack('西凉马氏', ATTACK, 600) },
  { heroIds: [1001, 1006, 1010], ...knack('运筹帷幄', ATTACK, 1200) },
  { heroIds: [1002, 1007], ...knack('虎卫双雄', DEFENCE, 1000) },
  { heroIds: [1004, 1011, 1012], ...knack('宗室肱骨', TROOPS, 1000) },
  { heroIds: [1005, 1014, 1015], ...knack('合肥三将', DEFENCE, 1200) },
  { heroIds: [1009, 1013], ...knack('军纪严明', DEFENCE, 600) },
  { heroIds: [3002, 3010], ...knack('江东双璧', ATTACK, 1000) },
  { heroIds: [3009, 3011], ...knack('江东二乔', TROOPS, 800) },
  { heroIds: [3003, 3007, 3010], ...knack('东吴都督', ATTACK, 1200) },
  { heroIds: [3006, 3008], ...knack('生死之交', ATTACK, 600) },
  { heroIds: [3012, 3013, 3014], ...knack('三世老臣', DEFENCE, 1000) },
  { heroIds: [3001, 3005], ...knack('孙氏兄妹', TROOPS, 800) },
  { heroIds: [4001, 4006], ...knack('英雄美人', ATTACK, 1000) },
  { heroIds: [4003, 4015], ...knack('黄天当立', ATTACK, 600) },
  { heroIds: [4004, 4009], ...knack('西凉悍卒', DEFENCE, 800) },
  { heroIds: [4010, 4011], ...knack('南中霸主', TROOPS, 800) },
  { heroIds: [4005, 4008], ...knack('河北雄兵', ATTACK, 600) },
];
