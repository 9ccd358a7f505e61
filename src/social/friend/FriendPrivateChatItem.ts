/*
 * Draws one line of a private chat as a head, a bubble with the text, and a time. The same layout
 * serves both speakers: distances are measured from the speaker's edge and mirrored for the
 * player's own lines. The text is set first, since the bubble takes its size from it, and the
 * text's final place depends on the bubble.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { PLAIN_LOOK, RoleMsgManager } from '#player/looks/RoleMsgManager';
import { RoleManager } from '#player/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { Label } from '#ui/text/Label';
import { playerLineMarkup } from '../chat/expressions';
import type { FriendChatCacheVo } from './FriendChatCacheVo';
import { FriendManager } from './FriendManager';

const HEAD_MARGIN = 12;
/** The distance from the row's edge to the bubble, on the speaker's side. */
const BUBBLE_MARGIN = 122;
/**
 * The space between the text and each side of the bubble, which is why it counts twice in the
 * bubble's size.
 */
const PADDING = { x: 26, y: 19 };
const LEAST_BUBBLE = { width: 84, height: 62 };
const EXPRESSION_SIZE = 26;

/** A line in a private chat. The player's own lines are on the right, the other player's on the left. */
export class FriendPrivateChatItem extends BaseItemRenderer<FriendChatCacheVo> {
  gImgBubble: Image;
  gTxtLine: Label;
  gTxtTime: Label;
  private gHead: HeadGrid;

  constructor() {
    super('skins.friendPrivateChatItem');
  }

  protected override configUI(): void {
    this.gHead = this.addChild(new HeadGrid());
    // The tap is bound once for the row. The handler reads the row's current data, so it stays
    // right when the row gets another line.
    this.onTap(this.gHead, this.onHeadImgTouchHandler);
  }

  protected override drawRow(line: FriendChatCacheVo): void {
    const { gHead, gImgBubble, gTxtLine, gTxtTime } = this;
    const looks = RoleMsgManager.getInstance();
    // If the line's frame isn't known, the plain one is used. That can be missing too, so the
    // colour and the picture below have defaults of their own.
    const frame = looks.getTalkFrameVo(line.talkFrameId) ?? looks.getTalkFrameVo(PLAIN_LOOK);
    // In a row 640 wide, a bubble 200 wide starts at 122 for the other player, and at 640 - 122 -
    // 200 = 318 for the player himself.
    const fromEdge = (margin: number, width: number) => (line.isSelf ? this.width - margin - width : margin);
    this.showHead(line);
    gHead.x = fromEdge(HEAD_MARGIN, gHead.width);
    gTxtLine.textColor = frame?.textColor ?? 0;
    gTxtLine.htmlText = playerLineMarkup(line.content, { size: EXPRESSION_SIZE });
    gImgBubble.source = UrlManager.getTalkFrameUrl(frame?.id ?? PLAIN_LOOK);
    // A text 20 wide would need 20 + 52 = 72 and gets the least width of 84, while one 100 wide
    // gets 152.
    gImgBubble.width = Math.max(LEAST_BUBBLE.width, gTxtLine.textWidth + 2 * PADDING.x);
    gImgBubble.height = Math.max(LEAST_BUBBLE.height, gTxtLine.textHeight + 2 * PADDING.y);
    gImgBubble.x = fromEdge(BUBBLE_MARGIN, gImgBubble.width);
    gTxtLine.position.set(gImgBubble.x + PADDING.x, gImgBubble.y + PADDING.y);
    gTxtTime.text = TimeUtil.getTimeStrBySeconds9(line.sendTime);
    gTxtTime.x = fromEdge(BUBBLE_MARGIN + 8, gTxtTime.textWidth);
  }

  private showHead({ isSelf, playerId }: FriendChatCacheVo): void {
    if (isSelf) {
      // The player's own head is taken from his present data and not from the line, so older lines
      // also show his current looks.
      const { sexResId, vipLevel, isShowVIP, campid } = RoleManager.selfPlayerVo;
      this.gHead.setData(sexResId, isShowVIP ? 0 : vipLevel, campid, RoleMsgManager.getInstance().getUseFrameId());
      return;
    }
    const other = FriendManager.getInstance().getPlayerDataDic(playerId);
    if (other) this.gHead.setData(other.headId, other.vipLvl, other.campId, other.headFrameId);
  }

  private onHeadImgTouchHandler(): void {
    if (!this.data.isSelf) this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, this.data.playerId);
  }
}
