import { LinkTextManager } from '#core/link/LinkTextManager';
import { StringUtil } from '#core/text/StringUtil';
import type { SystemItemMsgVo, SystemItemMsgVoNew } from './messages';
import { fillWith, NOTICE_PIECES } from './pieces';

/** A notice from the server. */
export class SystemTipVo {
  channel = 0;
  priority = 0;
  showPlace = 0;
  minLv = 0;
  maxLv = 0;
  time = 0;
  /** Markup that contains tokens for links. */
  linkTxt = '';
  /** The same text without links, for places where nothing can be tapped. */
  content = '';

  setData(record: SystemItemMsgVo): this {
    return this.fill(record, StringUtil.substituteArr(record.content, record.list));
  }

  setDataNew(record: SystemItemMsgVoNew): this {
    return this.fill(record, fillWith(record.content, record.list, NOTICE_PIECES));
  }

  private fill(record: SystemItemMsgVo | SystemItemMsgVoNew, linkTxt: string): this {
    this.linkTxt = linkTxt;
    this.content = LinkTextManager.getSysNoParamStr(linkTxt);
    this.priority = record.priority.value;
    this.showPlace = record.showPlace.value;
    this.minLv = record.minLv.value;
    this.maxLv = record.maxLv.value;
    this.time = record.time;
    return this;
  }
}
