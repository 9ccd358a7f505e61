/*
 * Lists the recipes for treasures, mounts and jewels. Pieces are made from fragments, dark iron
 * and copper, jewels from three of the level below. Rows are numbered from 1 in list order, so
 * inserting one shifts the keys after it.
 */
import { MoneyId } from '#core/money/MoneyId';
import { type CompoundRow, CompoundType } from '#items/forge/recipes';

const { BAOWU, ZHANMA, JEWEL } = CompoundType;
const DARK_IRON = 120003;

/**
 * A `detailedtype` of 0 costs 20 iron and 5000 copper, 1 costs 40 and 10000.
 */
const piece = (totaltype: number, detailedtype: number, equip_id: number, debris: number): CompoundRow => ({
  totaltype,
  detailedtype,
  equip_id,
  material_list: [
    { tid: debris, num: 50 },
    { tid: DARK_IRON, num: 20 + 20 * detailedtype },
  ],
  assets_list: [{ tid: MoneyId.COPPER_COIN, num: 5000 + 5000 * detailedtype }],
});

const jewels = [0, 1, 2].flatMap((colour) =>
  [2, 3, 4, 5].map((level): CompoundRow => {
    // Colour 1 at level 3 is 120203, made from 120202.
    const equip_id = 120100 + 100 * colour + level;
    return {
      totaltype: JEWEL,
      detailedtype: colour,
      equip_id,
      material_list: [{ tid: equip_id - 1, num: 3 }],
      assets_list: [],
    };
  }),
);

const rows = [
  piece(BAOWU, 0, 115501, 116551),
  piece(BAOWU, 1, 115502, 116552),
  piece(BAOWU, 1, 115503, 116553),
  piece(ZHANMA, 0, 115601, 116561),
  piece(ZHANMA, 0, 115602, 116562),
  piece(ZHANMA, 1, 115603, 116563),
  ...jewels,
];

export default Object.fromEntries(rows.map((row, i) => [i + 1, row]));
