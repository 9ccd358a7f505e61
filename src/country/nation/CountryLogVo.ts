/*
 * Turns a log message into text ready for display. Each attribute becomes coloured words or a
 * link, and these fill the gaps of the message's content in their order.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LinkTextManager } from '#core/link/LinkTextManager';
import { StringUtil } from '#core/text/StringUtil';
import { escapeMarkup } from '#engine/text/markup';
import { PropManager } from '#items/prop/PropManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { LOG_SEPARATOR, LogAttrType } from './constants';
import type { CountryLogAttrMsgVo, CountryLogMsgVo } from './messages';

const HIGHLIGHT = '#E0E088';

function wordsOf({ type, params }: CountryLogAttrMsgVo): string[] {
  // Only items and places use these numbers: item id and count, or x and y.
  const [first, second] = params.split(LOG_SEPARATOR).map(Number);
  switch (type) {
    case LogAttrType.TEXT:
      // The text is escaped because the result is read as markup. It uses `params` whole, so a
      // separator inside it survives.
      return [HtmlUtil.color(escapeMarkup(params), HIGHLIGHT)];
    case LogAttrType.BLANK:
      return [HtmlUtil.color('', HIGHLIGHT)];
    case LogAttrType.ITEM: {
      const item = PropManager.getInstance().getPropConfigData(first);
      // An unknown item still gives an empty word; with none, the later words would move into the
      // wrong gaps.
      return item ? [HtmlUtil.color(`${item.name}×${second}`, ColorUtil.getPropColorStr(item.color))] : [''];
    }
    case LogAttrType.PLACE:
      return [LinkTextManager.getMapMoveToPointLinkStr(StringUtil.getPosStr(first, second), first, second)];
    default:
      return [];
  }
}

export class CountryLogVo {
  private gTime = 0;
  private gContent = '';

  setData({ time, content, logAttrMsgArray }: CountryLogMsgVo): this {
    this.gTime = time;
    this.gContent = StringUtil.substituteArr(content, logAttrMsgArray.flatMap(wordsOf));
    return this;
  }

  getTime(): number {
    return this.gTime;
  }

  /** The text is markup with links. */
  getContent(): string {
    return this.gContent;
  }
}
