import { ColorUtil } from '../color/ColorUtil';
import { HandlerType } from '../const/HandlerType';
import { LinkTextVo } from './LinkTextVo';

/** Links written into texts: "{12$(305,118)$305$118}" is a jump, the words that show it, and its parameters. */
export class LinkTextManager {
  /** Finds the links of a text, each with what stands between its braces. */
  static readonly PATTERN = /\{(\d{1,2}\$[^}]*)\}/g;

  /** Reads a link that has lost its braces; null when nothing is left. */
  static parseLinkVo(inner: string): LinkTextVo | null {
    if (!inner) return null;
    const [type, descript = '', ...params] = inner.split('$');
    return Object.assign(new LinkTextVo(), { handlerType: Number(type), descript, params });
  }

  /** The text as markup that shows its links but doesn't follow them. */
  static getSysNoParamStr(text: string): string {
    return text.replace(LinkTextManager.PATTERN, (_, inner: string) => {
      return `<u><font color='${ColorUtil.GREEN_STR}'>${LinkTextManager.parseLinkVo(inner)?.descript}</font></u>`;
    });
  }

  /** A link to a tile of the world map. */
  static getMapMoveToPointLinkStr(descript: string, x: number, y: number): string {
    return `{${HandlerType.OPEN_WORLDWAR}$${descript}$${x}$${y}}`;
  }
}
