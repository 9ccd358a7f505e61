/*
 * Describes the souls and the three materials as items, keyed by item id. Soul values come from
 * the soul's colour or its place in the list, while the materials share one template.
 */
import { MoneyType } from '#core/money/MoneyType';
import { DRAGON_BLOOD, DRAGON_SCALE, LUCKY_PEARL, SOULS } from '../souls';

const material = (name: string, color: number, des: string) => ({
  name,
  type: 11,
  tabType: 4,
  color,
  sort: 55,
  linkIdArr: [1],
  des,
});

/**
 * The place counts from 0, so sellNum runs 1, 3, 9, 27, 81, 243. The first soul shows no effect,
 * and the one of colour 8 can't be sold.
 */
export default {
  ...Object.fromEntries(
    SOULS.map(({ tid, name, color }, at) => [
      tid,
      {
        name,
        type: 5,
        subtype: at + 1,
        tabType: 5,
        color,
        isShowEffect: Number(at > 0),
        minLv: 14,
        canSell: Number(color < 8),
        sellType: MoneyType.COPPER_COIN_CONFIG,
        sellprice: 1000 * color,
        sellTid: DRAGON_BLOOD,
        sellNum: 3 ** at,
        linkIdArr: [at ? 17 : 1],
        des: '龙魂附体，可激发武将的隐藏之力',
      },
    ]),
  ),
  [DRAGON_BLOOD]: material('龙血石', 4, '分解龙魂所得的赤石，用于重铸与淬炼龙魂'),
  [DRAGON_SCALE]: material('逆鳞', 6, '龙喉之下的一片金鳞，用于淬炼金色龙魂'),
  [LUCKY_PEARL]: material('如意龙珠', 5, '重铸龙魂时使用，更容易得到稀有技能'),
};
