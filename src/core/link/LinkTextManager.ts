import { HandlerType } from '../const/HandlerType';
import { LinkTextVo } from './LinkTextVo';

/** Links in texts. "{12$(305,118)$305$118}" has the number of a jump, the visible text, and the jump's parameters. */
export class LinkTextManager {
  static readonly COLOUR = '#8BFF00';
  /** Finds the links in a text. The first group is the content of the braces. */
  static readonly PATTERN = /\{(\d{1,2}\$[^}]*)\}/g;

  /** Reads the content of a link's braces; null if it is empty. */
  static parseLinkVo(inner: string): LinkTextVo | null {
    if (!inner) return null;
    const [type, descript = '', ...params] = inner.split('$');
    return Object.assign(new LinkTextVo(), { handlerType: Number(type), descript, params });
  }

  /** The text as markup, in which links look like links but can't be tapped. */
  static getSysNoParamStr(text: string): string {
    return text.replace(LinkTextManager.PATTERN, (_, inner: string) => {
      return `<u><font color='${LinkTextManager.COLOUR}'>${LinkTextManager.parseLinkVo(inner)?.descript}</font></u>`;
    });
  }

  /** A link to a tile of the world map. */
  static getMapMoveToPointLinkStr(descript: string, x: number, y: number): string {
    return `{${HandlerType.OPEN_WORLDWAR}$${descript}$${x}$${y}}`;
  }
}
