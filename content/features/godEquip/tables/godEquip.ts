/*
 * Builds the attribute rows of the god equipment from PIECES, one for each piece, quality and
 * step, under the key that `kindKey` makes. `rowOf` scales both the fixed and the random
 * attributes by one grade.
 */
import { AttType } from '#core/const/AttType';
import { type GodEquipRow, kindKey } from '#items/godEquip/configs';
import { PIECES, SLOTS } from '../suits';

const { GONG_JI, FANG_YU, DAI_BING_SHU, MING_ZHONG, SHAN_BI, BAO_JI, KANG_BAO } = AttType;
const RANDOM = [GONG_JI, FANG_YU, DAI_BING_SHU, MING_ZHONG, SHAN_BI, BAO_JI, KANG_BAO];

const unitOf = (type: number) => (type === DAI_BING_SHU ? 30 : 10);

function rowOf({ tid, suit, slot, star }: (typeof PIECES)[number], quality: number, step: number): GodEquipRow {
  // A piece of star 5 and quality 3 has grade 25: its attack is 250 at step 0 and 280 at the later
  // steps.
  const grade = star * (quality + 2);
  return {
    item_id: tid,
    suit_id: suit.id,
    star,
    star_step: step,
    quality,
    base_attr: SLOTS[slot - 1].base.map((type) => ({ type, val: unitOf(type) * (grade + (step ? 3 : 0)) })),
    rand_attr_num: star === 6 || step === 2 ? 3 : Math.min(2, quality),
    rand_attr_show: RANDOM.map((type) => {
      // Both units divide by 5, so the lower bound stays whole: troops at grade 25 range from 150
      // to 750.
      const most = unitOf(type) * grade;
      return { type, val_min: most / 5, val_max: most };
    }),
  };
}

/**
 * Only five-star pieces of quality 3 have steps 1 and 2.
 */
export default Object.fromEntries(
  PIECES.flatMap((piece) =>
    [1, 2, 3].flatMap((quality) =>
      (piece.star === 5 && quality === 3 ? [0, 1, 2] : [0]).map((step) => [
        kindKey(piece.tid, quality, step),
        rowOf(piece, quality, step),
      ]),
    ),
  ),
);
