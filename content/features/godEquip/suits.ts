// Three suits of four slots and six stars. The stand-in gives what their skills promise.
import { AttType } from '#core/const/AttType';

const { GONG_JI: ATTACK, FANG_YU: DEFENCE, DAI_BING_SHU: TROOPS } = AttType;

export const ESSENCE = 126901;
export const STAR_IRON = 126902;
export const HEAVEN_FIRE = 126903;

/**
 * `attr` is the flat attribute that two pieces raise, while `rate` is the attribute that the skill
 * of four pieces raises. The ids run from 1, since the pictures use them as positions.
 */
const SUITS = [
  { id: 1, name: '星陨', attr: ATTACK, rate: AttType.GONG_JI_JIA_CHENG, skill: '星落九天', iconId: 104 },
  { id: 2, name: '天罡', attr: DEFENCE, rate: AttType.FANG_YU_JIA_CHENG, skill: '天罡护体', iconId: 108 },
  { id: 3, name: '龙骧', attr: TROOPS, rate: AttType.BING_LI_JIA_CHENG, skill: '龙骧虎步', iconId: 112 },
];
export const STARS = [1, 2, 3, 4, 5, 6];
/**
 * The position plus one is the slot number, so reordering these changes what existing ids mean.
 */
export const SLOTS = [
  { name: '护腕', base: [ATTACK, AttType.MING_ZHONG] },
  { name: '项链', base: [TROOPS, AttType.KANG_BAO] },
  { name: '耳坠', base: [ATTACK, AttType.BAO_JI] },
  { name: '手镯', base: [DEFENCE, AttType.SHAN_BI] },
];

/**
 * Suit 2, slot 3, star 4 gives 126000 + 100 + 30 + 4 = 126134. Slot and star must stay below 10,
 * or ids would collide.
 */
export const pieceId = (suitId: number, slot: number, star: number): number =>
  126000 + (suitId - 1) * 100 + slot * 10 + star;

export const PIECES = SUITS.flatMap((suit) =>
  SLOTS.flatMap((_, at) => STARS.map((star) => ({ tid: pieceId(suit.id, at + 1, star), suit, slot: at + 1, star }))),
);

/** `value` is in hundredths of a percent. */
export const SUIT_SKILLS = SUITS.flatMap((suit) =>
  STARS.map((star) => ({ id: 7614000 + suit.id * 10 + star, suit, star, type: suit.rate, value: 200 * star })),
);
