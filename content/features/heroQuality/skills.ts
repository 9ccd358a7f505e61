/*
 * Lists three skills for the red step and three for the golden one, each set with one skill for
 * each of three attributes. The heroSkill table turns every entry into a row, and the heroQuality
 * table picks ids by quality, so an edit here reaches both.
 */
import { ColorType } from '#core/color/ColorType';
import { AttType } from '#core/const/AttType';
import type { Knack } from '../hero/skills';

const { RED, GOLDEN } = ColorType;
const { GONG_JI, FANG_YU, DAI_BING_SHU } = AttType;

/** The skills that the step to a quality offers. A later choice replaces the earlier one. */
export const QUALITY_SKILLS: readonly (Knack & { id: number; quality: number; iconId: number })[] = [
  { id: 7611, quality: RED, iconId: 102, name: '锐不可当', attr: GONG_JI, val: 600 },
  { id: 7612, quality: RED, iconId: 106, name: '深沟高垒', attr: FANG_YU, val: 800 },
  { id: 7613, quality: RED, iconId: 110, name: '兵强马壮', attr: DAI_BING_SHU, val: 700 },
  { id: 7614, quality: GOLDEN, iconId: 104, name: '气吞山河', attr: GONG_JI, val: 1400 },
  { id: 7615, quality: GOLDEN, iconId: 108, name: '固若金汤', attr: FANG_YU, val: 1800 },
  { id: 7616, quality: GOLDEN, iconId: 112, name: '雄兵百万', attr: DAI_BING_SHU, val: 1600 },
];
