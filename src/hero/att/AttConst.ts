import { AttType } from '#core/const/AttType';
import { OtherAttType } from '#core/const/OtherAttType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Attribute } from './AttVo';
import { ATTRIBUTES } from './attributes';

/** The fighting power that one point of an attribute adds. Attributes that aren't listed add none. */
const FIGHT: Readonly<Record<number, number>> = {
  [AttType.GONG_JI]: 3,
  [AttType.FANG_YU]: 3,
  [AttType.DAI_BING_SHU]: 1,
  [AttType.MING_ZHONG]: 1,
  [AttType.SHAN_BI]: 1,
  [AttType.BAO_JI]: 1,
  [AttType.KANG_BAO]: 1,
  [AttType.SOLDIER_STRONG]: 1,
};

/** The text id before the name of a city's first attribute. */
const CITY_NAMES = 33139;
const CITY_ATTRIBUTES: readonly number[] = Object.values(OtherAttType);
/** Attributes of cities whose values are plain amounts. The others are hundredths of a percent. */
const CITY_AMOUNTS: readonly number[] = [
  OtherAttType.DUI_LIE_MU_BING_SHANG_XIAN,
  OtherAttType.BING_YING_RONG_LIANG,
  OtherAttType.CHENG_QIANG_SHU_XING,
  OtherAttType.JIANG_DI_CHENG_QIANG_FANG_YU,
  OtherAttType.JIANG_DI_CHENG_QIANG_BING_LI,
  OtherAttType.JIANG_DI_CHENG_QIANG_GONG_JI,
  OtherAttType.DUI_YE_GUAI_GONG_JI,
  OtherAttType.XING_JUN_DUI_LIE_JIE_SUO_SHU_LIANG,
];

const written = (value: number, percent: boolean) => (percent ? `${value / 100}%` : `${value}`);

type LineLook = [
  nameColor?: string,
  nameSize?: number,
  valueColor?: string,
  valueSize?: number,
  separator?: string,
  sign?: string,
];

function lineOf(name: string, { type, value }: Attribute, ...look: LineLook): string {
  const [nameColor = '#9d8b71', nameSize = 27, valueColor = '#EFEFF1', valueSize = 27, separator = '：', sign] = look;
  const caption = HtmlUtil.sizeColor(name + separator, nameColor, nameSize);
  return caption + AttConst.getAttValue(type, value, valueColor, valueSize, sign);
}

/** The names of attributes, their values as text, and their order. */
export class AttConst {
  static readonly ATT_SORT_LIST: readonly number[] = [
    AttType.GONG_JI_ZI_ZHI,
    AttType.FANG_YU_ZI_ZHI,
    AttType.BING_LI_ZI_ZHI,
    AttType.GONG_JI,
    AttType.FANG_YU,
    AttType.DAI_BING_SHU,
    AttType.MING_ZHONG,
    AttType.SHAN_BI,
    AttType.BAO_JI,
    AttType.KANG_BAO,
    AttType.SHANG_HAI_ZENG_JIA,
    AttType.SHANG_HAI_JIAN_MIAN,
  ];

  /** Empty if the attribute has no name. */
  static getAttName(type: number): string {
    const text = ATTRIBUTES[type]?.name;
    return text ? LanguageUtil.getLanguage(text) : '';
  }

  /** The name in tips. An attribute without a name gives its number. */
  static getAttTipsName(type: number, long = true): string {
    const { tip, shortTip = tip } = ATTRIBUTES[type] ?? {};
    const text = long ? tip : shortTip;
    return text ? LanguageUtil.getLanguage(text) : String(type);
  }

  /** A line with the attribute's name in tips and its value, as markup. */
  static getAttNameAndValue(type: number, value: number, ...look: LineLook): string {
    return lineOf(AttConst.getAttTipsName(type), { type, value }, ...look);
  }

  /** A line with the attribute's name in lists and its value, as markup. */
  static getAttNameAndValue2(type: number, value: number, ...look: LineLook): string {
    return lineOf(AttConst.getAttName(type), { type, value }, ...look);
  }

  /** The value as markup. With `color` null it keeps the label's colour. */
  static getAttValue(type: number, value: number, color: string | null = '#ffffff', size = 20, sign = '+'): string {
    return HtmlUtil.sizeColor(sign + written(value, ATTRIBUTES[type]?.percent ?? false), color, size);
  }

  static getFightByAttVoList(list: readonly Attribute[]): number {
    return list.reduce((fight, { type, value }) => fight + value * (FIGHT[type] ?? 0), 0);
  }

  static sortAtt(first: Attribute, second: Attribute): number {
    return first.type - second.type;
  }

  /** The attribute's place in `ATT_SORT_LIST`; −1 if it isn't there. */
  static getSortId(type: number): number {
    return AttConst.ATT_SORT_LIST.indexOf(type);
  }

  /** The name of a city's attribute (`OtherAttType`); empty for other numbers. */
  static getOtherAttName(type: number): string {
    return CITY_ATTRIBUTES.includes(type) ? LanguageUtil.getLanguage(CITY_NAMES + type) : '';
  }

  static getOtherAttValue(type: number, value: number): string {
    return `+${written(value, CITY_ATTRIBUTES.includes(type) && !CITY_AMOUNTS.includes(type))}`;
  }
}
