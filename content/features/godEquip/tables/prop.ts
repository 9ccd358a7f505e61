/*
 * Describes the pieces and the three materials as items, keyed by tid. A piece's name joins suit
 * and slot, and its colour and selling price follow from its star.
 */
import { MoneyType } from '#core/money/MoneyType';
import { ESSENCE, HEAVEN_FIRE, PIECES, SLOTS, STAR_IRON } from '../suits';

/**
 * Indexed by star minus one; stars 3 and 4 share colour 5.
 */
const COLOURS = [3, 4, 5, 5, 6, 7];
const material = (name: string, color: number, des: string) => ({
  name,
  type: 11,
  tabType: 4,
  color,
  sort: 54,
  linkIdArr: [18],
  des,
});

/**
 * Prices grow with the square of the star: three stars sell for 90 GOD_EQUIP_COIN and 3 ESSENCE.
 */
export default {
  ...Object.fromEntries(
    PIECES.map(({ tid, suit, slot, star }) => [
      tid,
      {
        name: `${suit.name}${SLOTS[slot - 1].name}`,
        type: 6,
        subtype: slot,
        tabType: 6,
        color: COLOURS[star - 1],
        isShowEffect: Number(star > 2),
        minLv: 20,
        canSell: 1,
        sellType: MoneyType.GOD_EQUIP_COIN,
        sellprice: 10 * star * star,
        sellTid: ESSENCE,
        sellNum: star,
        linkIdArr: [18],
        des: '上古诸神遗落人间的神装，四件齐聚可唤醒其力',
      },
    ]),
  ),
  [ESSENCE]: material('神装精魄', 4, '出售神装时凝成的精魄，用于重铸神装'),
  [STAR_IRON]: material('陨星铁', 5, '自天外坠落的玄铁，用于神装升星'),
  [HEAVEN_FIRE]: material('九天神火', 6, '永不熄灭的天火，用于神装的最后一次升星'),
};
