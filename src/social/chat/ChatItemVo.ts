import { ChannelType } from '#core/const/ChannelType';
import { StringUtil } from '#core/text/StringUtil';
import { fillFrom } from '#core/wire/values';
import { escapeMarkup } from '#engine/text/markup';
import { playerLineMarkup } from './expressions';
import {
  type ChatItemMsgVo,
  FIELD_SEPARATOR,
  SYSTEM_MSG_PLACE_TYPE,
  type SystemItemMsgVoNew,
  type SystemParamMsgVo,
} from './messages';
import { fillWith, LINE_PIECES } from './pieces';

/** A line in the chat that a player has written. */
export class ChatItemVo {
  channel = 0;
  userId = '';
  userName = '';
  level = 0;
  vipLevel = 0;
  headPic = 0;
  headFrameId = 1;
  officeId: number | null = null;
  campId = 0;
  areaId = 0;
  shareType = 0;
  talkFrameId = 0;
  titleId = 0;
  time = 0;
  /** Complete markup, with expressions. */
  content = '';
  /** The parameter from which a union's notice was made. */
  param: SystemParamMsgVo | null = null;

  setData(record: ChatItemMsgVo): this {
    const { content, list } = record;
    fillFrom(this, record);
    this.userName = record.name;
    this.officeId = record.officeId.value;
    const template = this.shareType ? content : playerLineMarkup(content, { keepsPlaceholders: list.length > 0 });
    this.content = fillWith(template, list, LINE_PIECES);
    return this;
  }

  /**
   * A notice about a union that was founded or looks for members. It is shown as a line of the union's leader, whom the
   * last parameter describes.
   */
  setUnionData({ content, list, showPlace, time }: SystemItemMsgVoNew): this {
    const param = list[list.length - 1];
    const fields = param.param.split(FIELD_SEPARATOR);
    const [union = '', userId = '', userName = ''] = [fields[1], fields[6], fields[7]];
    const [level, vipLevel, headPic, campId] = [8, 9, 10, 12].map((at) => Number(fields[at]) || 0);
    const names = showPlace.value === SYSTEM_MSG_PLACE_TYPE.CHAT_CAMP_CREAT_UNION ? [userName, union] : [union];
    param.param += FIELD_SEPARATOR + showPlace.value;
    this.content = StringUtil.substituteArr(content, names.map(escapeMarkup));
    this.channel = ChannelType.CAMP;
    return Object.assign(this, { userId, userName, level, vipLevel, headPic, campId, param, time });
  }
}
