/*
 * Ties attribute types to the text ids of their names and to the way their values are written. Two
 * helpers build the entries whose list name and tip name share one text; the others are spelled
 * out. A type without an entry gives `undefined` at run time, so a reader has to cope with that as
 * well as with entries that lack a name.
 */
import { AttType } from '#core/const/AttType';

interface AttributeText {
  /** Text ids of the name: in lists, in tips, and in narrow tips. */
  readonly name?: number;
  /**
   * May be there without `name`: `BING_LI_JIA_CHENG_2` has a text for tips alone.
   */
  readonly tip?: number;
  /**
   * For `GONG_JI` this is 1004, where the full tip name is 1104.
   */
  readonly shortTip?: number;
  /** The value is in hundredths of a percent. */
  readonly percent?: boolean;
}

/**
 * Leaves `percent` unset, so a value of 1250 is written as 1250.
 */
const plain = (text: number): AttributeText => ({ name: text, tip: text });
/**
 * With this mark 1250 is written as 12.5%. `BAO_SHANG` can't use the helper, because its tip text
 * 1127 differs from its list text 1027.
 */
const percent = (text: number): AttributeText => ({ name: text, tip: text, percent: true });

/** The names of the attributes that players see, by `AttType`. */
export const ATTRIBUTES: Readonly<Record<number, AttributeText>> = {
  [AttType.GONG_JI_ZI_ZHI]: plain(44227),
  [AttType.FANG_YU_ZI_ZHI]: plain(44228),
  [AttType.BING_LI_ZI_ZHI]: plain(44229),
  [AttType.GONG_JI]: { name: 1004, tip: 1104, shortTip: 1004 },
  [AttType.FANG_YU]: { name: 1005, tip: 1105, shortTip: 1005 },
  [AttType.DAI_BING_SHU]: { name: 1006, tip: 1106 },
  [AttType.MING_ZHONG]: { name: 1007, tip: 1107 },
  [AttType.SHAN_BI]: { name: 1008, tip: 1108 },
  [AttType.BAO_JI]: { name: 1009, tip: 1109 },
  [AttType.KANG_BAO]: { name: 1010, tip: 1110 },
  [AttType.SHANG_HAI_ZENG_JIA]: percent(1011),
  [AttType.SHANG_HAI_JIAN_MIAN]: percent(1012),
  [AttType.GONG_JI_JIA_CHENG]: percent(1013),
  [AttType.FANG_YU_JIA_CHENG]: percent(1014),
  [AttType.PU_GONG_JIA_CHENG]: percent(1015),
  [AttType.PU_GONG_MIAN_SHANG]: percent(1016),
  [AttType.JI_NENG_JIA_CHENG]: percent(1017),
  [AttType.JI_NENG_MIAN_SHANG]: percent(1018),
  [AttType.BING_LI_JIA_CHENG]: percent(1019),
  [AttType.BING_LI_JIA_CHENG_2]: { tip: 1019 },
  [AttType.MING_ZHONG_JIA_CHENG]: percent(1020),
  [AttType.SHAN_BI_JIA_CHENG]: percent(1021),
  [AttType.BAO_JI_JIA_CHENG]: percent(1022),
  [AttType.KANG_BAO_JIA_CHENG]: percent(1023),
  [AttType.WU_LI_KANG_XING]: percent(1025),
  [AttType.XI_XUE]: percent(1026),
  [AttType.BAO_SHANG]: { name: 1027, tip: 1127, percent: true },
  [AttType.ZHI_LIAO_JIA_CHENG]: percent(1036),
  [AttType.SHOU_LIAO_JIA_CHENG]: percent(1038),
  [AttType.BING_LI_HUI_FU]: percent(64209),
  [AttType.PU_GONG_XI_SHU]: { percent: true },
  [AttType.JI_NENG_XI_SHU]: { percent: true },
  [AttType.BIN_LI]: { name: 1006, tip: 1106, shortTip: 1006 },
  [AttType.BING_LI_2]: { name: 1006, tip: 1106, shortTip: 1006 },
  [AttType.SOLDIER_STRONG]: { name: 1044, tip: 1144, shortTip: 1044 },
  [AttType.SOLDIER_STRONG_INC]: percent(1045),
};
