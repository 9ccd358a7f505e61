/*
 * Draws one chat line, either as speech with head, name, title and bubble or as a notice. setData
 * chooses by the class of the line, shows the matching group and takes the view's height from what
 * showSpeech or showNotice has measured. The views are pooled, so getItem is followed by setData,
 * and reset gives the view back. Taps on links go to followChatLink, and a tap on another player's
 * head asks for that player's information panel.
 */
import { EventName } from '#core/bus/EventName';
import { Pool } from '#core/pool/Pool';
import { UrlManager } from '#core/url/UrlManager';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { EngineImage } from '#engine/ui/EngineImage';
import { PLAIN_LOOK, RoleMsgManager } from '#player/looks/RoleMsgManager';
import { TitleView } from '#player/looks/TitleView';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeadGrid } from '#ui/head/HeadGrid';
import { LinkText } from '#ui/link/LinkText';
import type { Label } from '#ui/text/Label';
import { ChatItemVo } from './ChatItemVo';
import type { ChatLine } from './ChatManager';
import { followChatLink } from './followChatLink';
import type { SystemTipVo } from './SystemTipVo';

const WIDTH = 640;
const HEAD = { x: 22, width: 82 };
const BUBBLE = { x: 114, y: 42, tail: 10, padX: 18, padY: 14 };
const LINE_WIDTH = 380;
const NOTICE = { x: 104, y: 22, width: 496 };
const TITLE = { scale: 0.5, width: 128, y: 24 };
/** By how many pixels the ornaments of a chat frame reach beyond the bubble. */
const FRAME_REACH = 6;
const PLAIN_INK = 0xf5ead0;
const LEAST_HEIGHT = 116;

/**
 * Notices have no speaker, so this is false for them.
 */
export const isOwnLine = (line: ChatLine): boolean =>
  line instanceof ChatItemVo && line.userId === RoleManager.selfPlayerVo.userId;

const followLink = ({ data }: EngineEvent) => followChatLink(data as string);

/**
 * A line in the chat. Other players' lines are on the left, the player's own on the right, and notices take the whole
 * width.
 */
export class PlayerChatItemView extends BaseContainer {
  static readonly ITEM_LIST = new Pool(() => new PlayerChatItemView());

  gGroupSpeech: Group;
  gGroupHead: Group;
  gTxtName: Label;
  gImgBubble: EngineImage;
  gImgFrame: EngineImage;
  gTxtContent: Label;
  gGroupNotice: Group;
  gImgNotice: EngineImage;
  chatVo: ChatLine | null;
  private gHead: HeadGrid;
  private gTitle: TitleView;
  private gNotice?: LinkText;

  constructor() {
    super('skins.playerChatItemView');
  }

  static getItem(): PlayerChatItemView {
    return PlayerChatItemView.ITEM_LIST.take();
  }

  protected override configUI(): void {
    this.gHead = this.gGroupHead.addChild(new HeadGrid());
    this.gTitle = this.gGroupSpeech.addChild(new TitleView());
    this.gTitle.scale.set(TITLE.scale);
    this.onTap(this.gGroupHead, this.onHeadImgTouchHandler);
    this.gTxtContent.addEventListener(EngineEvent.LINK, followLink);
  }

  setData(line: ChatLine): void {
    this.chatVo = line;
    this.gGroupSpeech.visible = line instanceof ChatItemVo;
    this.gGroupNotice.visible = !this.gGroupSpeech.visible;
    this.height = line instanceof ChatItemVo ? this.showSpeech(line) : this.showNotice(line);
  }

  reset(): void {
    this.chatVo = null;
    // A notice doesn't touch the title, so without this a reused view would keep the title of its
    // last speaker.
    this.gTitle.titleId = 0;
    this.removeFromParent();
    PlayerChatItemView.ITEM_LIST.giveBack(this);
  }

  private showSpeech(line: ChatItemVo): number {
    const { gTxtName: name, gTxtContent: content, gImgBubble: bubble } = this;
    const isOwn = isOwnLine(line);
    // Mirrors a place for the player's own lines. The head at x = 22 with width 82 moves to 640 -
    // 22 - 82 = 536, which leaves the same 22 pixels on the right.
    const onSide = (x: number, width: number) => (isOwn ? WIDTH - x - width : x);
    this.gHead.setData(line.headPic || 1, line.vipLevel, line.campId, line.headFrameId, line.level);
    this.gGroupHead.x = onSide(HEAD.x, HEAD.width);
    name.text = line.userName;
    // The text is set before this line because the mirrored place depends on the width of the
    // name.
    name.x = onSide(BUBBLE.x + BUBBLE.tail, name.width);
    this.gTitle.titleId = line.titleId;
    // The title is placed by a point half its width past the name, so it is mirrored with width 0.
    // With a name of 100 pixels that is 114 + 10 + 100 + 64 = 288, or 640 - 288 = 352 for an own
    // line.
    this.gTitle.position.set(onSide(BUBBLE.x + BUBBLE.tail + name.width + TITLE.width / 2, 0), TITLE.y);
    content.htmlText = line.content;
    const width = Math.min(LINE_WIDTH, Math.ceil(content.textWidth));
    content.position.set(onSide(BUBBLE.x + BUBBLE.tail + BUBBLE.padX, width), BUBBLE.y + BUBBLE.padY);
    bubble.source = isOwn ? 'chat_json.chat_bubble_own_png' : 'chat_json.chat_bubble_other_png';
    // A text 100 pixels wide gives 100 + 36 + 10 = 146. Very short texts count as 24, so the
    // bubble is never narrower than 70.
    bubble.width = Math.max(width, 24) + 2 * BUBBLE.padX + BUBBLE.tail;
    // The font size is the least text height, so a line without any text still gets a bubble of
    // normal height.
    bubble.height = Math.max(content.textHeight, content.size) + 2 * BUBBLE.padY;
    bubble.position.set(onSide(BUBBLE.x, bubble.width), BUBBLE.y);
    // The frame is fitted around the bubble and looks at the runs of the text, so both must be
    // finished by now.
    this.showFrame(line.talkFrameId, isOwn);
    // A bubble 60 pixels high gives 42 + 60 + 14 = 116, exactly the least height. Higher bubbles
    // make the view grow.
    return Math.max(LEAST_HEIGHT, Math.ceil(BUBBLE.y + bubble.height) + 14);
  }

  /** Links and coloured names need a dark background, so lines with them keep the standard bubble. */
  private showFrame(id: number, isOwn: boolean): void {
    const { gImgFrame: picture, gImgBubble: bubble, gTxtContent: content } = this;
    // A single run with a colour of its own is enough to rule out the frame.
    const wearsOne = id > PLAIN_LOOK && content.runs.every(({ color }) => color === undefined);
    const frame = wearsOne ? RoleMsgManager.getInstance().getTalkFrameVo(id) : null;
    picture.visible = frame !== null;
    bubble.visible = frame === null;
    content.textColor = frame?.textColor ?? PLAIN_INK;
    if (!frame) return;
    picture.source = UrlManager.getTalkFrameUrl(id);
    // The frame surrounds the bubble without its tail. A bubble of 146 gets a frame of 146 - 10 +
    // 12 = 148.
    picture.width = bubble.width - BUBBLE.tail + 2 * FRAME_REACH;
    picture.height = bubble.height + 2 * FRAME_REACH;
    // The tail is on the left for other players, so their frame starts 10 pixels further in. On
    // own lines it is on the right and the left edge needs no correction.
    picture.position.set(bubble.x + (isOwn ? 0 : BUBBLE.tail) - FRAME_REACH, bubble.y - FRAME_REACH);
  }

  private showNotice({ linkTxt }: SystemTipVo): number {
    // The text is created with the first notice this view shows and is kept for later ones.
    this.gNotice ??= this.addNotice();
    this.gNotice.setText(linkTxt);
    const height = Math.ceil(this.gNotice.textHeight) + 2 * NOTICE.y;
    // The picture's y from the skin serves as its margin at the top and at the bottom.
    this.gImgNotice.height = height - 2 * this.gImgNotice.y;
    return height;
  }

  private addNotice(): LinkText {
    const notice = this.gGroupNotice.addChild(new LinkText(NOTICE.width));
    notice.position.set(NOTICE.x, NOTICE.y);
    notice.size = 22;
    notice.textColor = 0xede2d1;
    notice.addEventListener(EngineEvent.LINK, followLink);
    return notice;
  }

  private onHeadImgTouchHandler(): void {
    const line = this.chatVo;
    if (line instanceof ChatItemVo && line.userId && !isOwnLine(line)) {
      this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, line.userId);
    }
  }
}
