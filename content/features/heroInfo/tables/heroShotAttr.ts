/*
 * Lays out the attributes in three groups and gives each a row keyed by group and place, so the
 * second entry of the first group has the key 101.
 */
import { AttType } from '#core/const/AttType';
import { ATTRIBUTES } from '#hero/att/attributes';

const MAIN = [AttType.GONG_JI, AttType.FANG_YU, AttType.DAI_BING_SHU];
/**
 * Keeps the order of MAIN, because BLOCKS pairs the two lists by index.
 */
const APTITUDES = [AttType.GONG_JI_ZI_ZHI, AttType.FANG_YU_ZI_ZHI, AttType.BING_LI_ZI_ZHI];
const RATES = [AttType.GONG_JI_JIA_CHENG, AttType.FANG_YU_JIA_CHENG, AttType.BING_LI_JIA_CHENG];
const CHANCES = [AttType.MING_ZHONG, AttType.SHAN_BI, AttType.BAO_JI, AttType.KANG_BAO];
const DAMAGE = [AttType.SHANG_HAI_ZENG_JIA, AttType.SHANG_HAI_JIAN_MIAN, AttType.BAO_SHANG];

/** Total, base and added. The window has two columns, so each value stands beside its aptitude. */
const BLOCKS = [[...MAIN.flatMap((type, at) => [type, APTITUDES[at]]), ...CHANCES], MAIN, [...RATES, ...DAMAGE]];

/**
 * The hundreds keep the groups apart as long as none has more than a hundred entries.
 */
export default Object.fromEntries(
  BLOCKS.flatMap((types, at) =>
    types.map((attrId, place) => {
      const { name: languageId, percent } = ATTRIBUTES[attrId];
      return [(at + 1) * 100 + place, { group: at + 1, attrId, languageId, showType: percent ? 2 : 1 }];
    }),
  ),
);
