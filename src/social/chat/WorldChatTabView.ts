/*
 * Shows the lines of one channel and connects them with the text input, the panel for expressions
 * and heroes, and the hint about new lines. active builds the whole list from ChatManager, and
 * later lines are added one at a time by onAddChatItemHandler. History and blacklist changes build
 * the list again. Whenever the end of the list is in view, noteEnd hides the hint and marks the
 * channel as read.
 */
import { EventName } from '#core/bus/EventName';
import { ChannelType } from '#core/const/ChannelType';
import { attemptFreely } from '#core/wire/Attempt';
import { M_PING } from '#core/wire/messages';
import { Pings } from '#core/wire/Pings';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import type { ChatInputBar } from './ChatInputBar';
import { ChatList } from './ChatList';
import { type ChatLine, ChatManager, followsPause, isWelcome } from './ChatManager';
import { ChatMoreFunctionView } from './ChatMoreFunctionView';
import { EXPRESSION_COUNT } from './expressions';
import { isContestOpen, mayShare, maySpeak } from './maySpeak';
import { isOwnLine } from './PlayerChatItemView';

const TEXT_SILENCE = 7607002;
const TEXT_NO_CONTEST = 7607005;
const LIST_PLACE = { top: 130, bottom: 143 };

const chat = () => ChatManager.getInstance();

/** The page of a channel, with its lines and the text input. */
export class WorldChatTabView extends PopTabView {
  static readonly EXPRESSION_COUNT = EXPRESSION_COUNT;

  gInputBar: ChatInputBar;
  gTxtReadOnly: Label;
  gGroupNews: Group;
  gBtnMsg: SimpleButton;
  gBtnCloseMsg: SimpleButton;
  private gList: ChatList;

  constructor() {
    super('skins.WorldChatTabView');
  }

  private get gChannelType(): number {
    return ChannelType.ALL_TYPE[this.tabIndex];
  }

  protected override configUI(): void {
    this.gList = this.addChildAt(new ChatList(640), 0);
    this.gList.anchors = LIST_PLACE;
    // Scrolling down to the end by hand counts as reading, just like a tap on the button.
    this.gList.addEventListener(EngineEvent.CHANGE, this.noteEnd, this);
    // The channel is looked up at each call, because the tab index isn't fixed when the page is
    // configured.
    this.gInputBar.maySend = () => maySpeak(this.gChannelType);
    this.gInputBar.onSend = (content) => this.say(content);
    this.onTap(this.gInputBar.gBtnExpression, this.showMore);
    this.onTap(this.gBtnMsg, this.showNewest);
    this.onTap(this.gBtnCloseMsg, () => (this.gGroupNews.visible = false));
  }

  protected override registerGlobalEventHandler(): void {
    // Each of these events carries a line of its own, so none may be skipped. The two rebuilds
    // below read everything anew, and once per frame is enough for them.
    this.listen(chat(), EventName.ADD_CHAT_MSG, ({ data }) => this.onAddChatItemHandler(data));
    this.listen(EventName.CHAT_SELECT_EXPRESSION, ({ data }) => this.gInputBar.addExpression(data));
    this.listen(EventName.CHAT_SELECT_SHARE_HERO, ({ data }) => this.onChatSelectShareHeroHandler(data.heroId));
    this.listenPerFrame(EventName.CHAT_HISTORY_UPDATE, this.createChatList);
    this.listenPerFrame(EventName.UPDATE_BLACKLIST_VIEW, this.createChatList);
  }

  override active(): void {
    super.active();
    this.gTxtReadOnly.visible = this.gChannelType === ChannelType.SYSTEM;
    this.gInputBar.visible = !this.gTxtReadOnly.visible;
    this.gInputBar.showHint();
    this.createChatList();
  }

  override deActive(): void {
    super.deActive();
    this.gList.empty();
    ChatMoreFunctionView.hideOn(this);
  }

  /** The server only answers a line if it refuses it. The line then comes back, so that the player can try again. */
  private say(content: string): void {
    attemptFreely(EventName.SEND_CHAT_MSG, { channel: this.gChannelType, content })
      .until(M_PING, Pings.getInstance().mark())
      .failed(() => {
        // The text comes back only if the input is empty, so that anything typed in the meantime
        // isn't lost.
        this.gInputBar.gInputTxt.text ||= content;
      });
  }

  private createChatList(): void {
    const lines = chat().getMsgItemsByChannel(this.gChannelType).filter(isWelcome);
    // Pauses are measured between the lines that remain after filtering. The first has no
    // predecessor, so followsPause gets undefined for it.
    this.gList.showAll(lines.map((line, at) => [line, followsPause(line, lines[at - 1])]));
    this.noteEnd();
    const isClosed = this.gChannelType === ChannelType.ZHENGBA && !isContestOpen();
    BeautyTipsManager.showIfNone(this, lines.length, isClosed ? TEXT_NO_CONTEST : TEXT_SILENCE);
  }

  private onAddChatItemHandler(line: ChatLine): void {
    const { gList, gChannelType: channel } = this;
    if (line.channel !== channel || !isWelcome(line)) return;
    // This has to be decided before the line is added, because the new line itself moves the end
    // of the list. A player who is reading older lines is not pulled away, except by a line of his
    // own.
    const follows = gList.isAtEnd || isOwnLine(line);
    BeautyTipsManager.hiddenTips(this);
    gList.add(line, chat().isChatItemVoPass5Minutes(channel, line));
    // With a limit of 100, the line that makes it 101 pushes out the oldest.
    if (gList.lineCount > ChannelType.getChannelMaxShow(channel)) gList.dropOldest();
    if (follows) this.showNewest();
    else this.gGroupNews.visible = true;
  }

  private showNewest(): void {
    this.gList.toEnd();
    this.noteEnd();
  }

  private noteEnd(): void {
    // Lines can arrive before the page has been shown, and these must not count as read.
    if (!this.gAlreadyShowed || !this.gList.isAtEnd) return;
    this.gGroupNews.visible = false;
    chat().setChatMsgIsRead(this.gChannelType, true);
  }

  private showMore(): void {
    const more = ChatMoreFunctionView.getInstance();
    // Puts the panel's lower edge where the list ends. On a page 1000 high, a panel of 300 gets y
    // = 1000 - 143 - 300 = 557.
    more.show(this, 0, this.height - LIST_PLACE.bottom - more.height);
  }

  private onChatSelectShareHeroHandler(heroId: number): void {
    const [playerId, channel] = [RoleManager.selfPlayerVo.userId, this.gChannelType];
    // The hero goes to the channel of this page, and nothing is sent if mayShare refuses it.
    if (mayShare(channel)) this.appDispatcher(EventName.SHARE_HERO, { playerId, heroId, channel });
  }
}
