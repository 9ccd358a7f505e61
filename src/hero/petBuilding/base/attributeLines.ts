/*
 * Formats attributes for a text field: a coloured name, then the value, at one shared size.
 */
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { AttConst } from '../../att/AttConst';
import type { Attribute } from '../../att/AttVo';

const MOST = 4;
const SIZE = 22;

/** The attributes as markup, one line each. */
export function attributeLines(list: readonly Attribute[], sign: string, before = ''): string {
  const lineOf = ({ type, value }: Attribute) =>
    HtmlUtil.sizeColor(`${before}${AttConst.getAttTipsName(type)}：`, '#d6cead', SIZE) +
    AttConst.getAttValue(type, value, '#f0f0f1', SIZE, sign);
  // Attributes after the fourth are dropped silently; an empty list gives an empty string.
  return list.slice(0, MOST).map(lineOf).join('\n');
}
