/*
 * Describes the pet items for the bag: a card for each kind, the eggs, and five materials.
 */
import { PropType } from '#core/const/PropType';
import { cardOf, EGGS, KINDS, PetItem } from '../kinds';

const goods = (name: string, color: number, des: string) => ({
  name,
  type: PropType.GOODS,
  tabType: 4,
  color,
  sort: 37,
  linkIdArr: [1],
  des,
});

/**
 * The cards and eggs spread the common goods first and then override fields such as linkIdArr, so
 * that order matters. A card's isShowEffect is 1 from colour 4 upwards and 0 below.
 */
export default {
  ...Object.fromEntries(
    KINDS.map(({ id, name, quality: color }) => [
      cardOf(id),
      {
        ...goods(name, color, '可随军出征的灵兽'),
        type: PropType.PET,
        isShowEffect: Number(color > 3),
        effectParam: [id],
        linkIdArr: [11],
      },
    ]),
  ),
  ...Object.fromEntries(
    EGGS.map(({ tid, name, quality }) => [
      tid,
      { ...goods(name, quality, '放入灵兽园的巢穴，可孵化出灵兽'), linkIdArr: [11] },
    ]),
  ),
  [PetItem.FOOD]: goods('灵芝草', 3, '提升灵台等级所需的仙草'),
  [PetItem.CRYSTAL]: goods('聚灵晶', 5, '灵台进阶所需的晶石'),
  [PetItem.PILL]: goods('兽魂丹', 4, '灵兽升星所需的丹药，放生灵兽可得'),
  [PetItem.FLUTE]: goods('唤兽螺', 5, '在灵兽园吹响，可招募一次'),
  [PetItem.SHELL]: goods('兽卵碎片', 3, '集齐后可在灵兽园合成兽卵'),
};
