/*
 * Runs the private chat with one player: it shows the lines kept by `FriendManager`, fetches those
 * that the server holds, and sends new ones. `setData` chooses the player, and `active` then draws
 * the known lines and asks for the rest. Received lines are deleted on the server once they have
 * been shown, as the manager has them by then. The player's own line appears at once and is only
 * taken back if sending it fails.
 */
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import { TextInput } from '#engine/text/TextInput';
import { Clock } from '#engine/time/Clock';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { offerPaste } from '#player/profile/PasteBubble';
import { RoleMesController } from '#player/profile/RoleMesController';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { addInput } from '#ui/text/addInput';
import type { Label } from '#ui/text/Label';
import { FriendChatCacheVo } from './FriendChatCacheVo';
import { FriendController } from './FriendController';
import { FriendManager } from './FriendManager';
import { FriendPrivateChatItem } from './FriendPrivateChatItem';

const TEXT_PASTE_HINT = 60019;
const TEXT_TITLE = 60041;
const TEXT_WAIT = 61005;
const TEXT_EMPTY = 61006;
const TEXT_HINT = 61013;
const MOST_CHARACTERS = 36;
/**
 * The least time between two lines in milliseconds, counted from the moment of sending.
 */
const PAUSE = 3000;

const friends = () => FriendManager.getInstance();
const server = () => FriendController.getInstance();

/** The private chat with one player. */
export class FriendPrivateChatPanel extends BaseContainer {
  gTxtTitle: Label;
  gTxtEmpty: Label;
  gListPlace: Group;
  gField: Group;
  gBtnSend: SimpleButton;
  gBtnClose: SimpleButton;
  private gList: LumScroller;
  private gInput: TextInput;
  private gPlayerId: string;
  /** When the player can send the next line, by the engine's clock. */
  private gNextAllowed: number;

  constructor() {
    super('skins.friendPrivateChatView');
  }

  protected override configUI(): void {
    const { gListPlace } = this;
    this.gList = gListPlace.addChild(new LumScroller(FriendPrivateChatItem, gListPlace.width, gListPlace.height));
    this.gList.anchors = { top: 0, bottom: 0 };
    this.gList.bounces = false;
    this.gInput = addInput(this.gField, { maxChars: MOST_CHARACTERS });
    this.gInput.addEventListener(TextInput.SUBMIT, this.send, this);
    this.gNextAllowed = 0;
    offerPaste(this.gInput);
    this.onTap(this.gBtnSend, this.send);
    // The button only sends the event. The frame around this panel listens for it and slides the
    // panel out before it closes.
    this.onTap(this.gBtnClose, () => this.appDispatcher(EventName.CLOSE_PRIVATECHAT_VIEW));
  }

  /** Call this before the panel is shown, as it asks for the lines when it appears. */
  setData(playerId: string, playerName = ''): void {
    // A text that was begun for one player must not go to another. It stays if the same chat is
    // opened again.
    if (playerId !== this.gPlayerId) this.gInput.text = '';
    this.gPlayerId = playerId;
    // This has to be set before lines arrive, since the manager compares their player with it to
    // decide whether to keep them.
    friends().gCurPrivateChatFriendId = playerId;
    const name = playerName || friends().getPlayerDataDic(playerId)?.playerName;
    this.gTxtTitle.htmlText = name ? LanguageUtil.getLanguage(TEXT_TITLE, escapeMarkup(name)) : '';
    // If the panel is already on the screen, `active` won't run for the new player, so the lines
    // are requested here.
    if (this.gAlreadyShowed) this.begin();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CHATCACHE_VIEW, () => this.showNew(this.lines));
    this.listen(EventName.ADD_FRIEND_CHAT, ({ data }) => this.showNew([data]));
    this.listen(EventName.COPY_OTHER_PLAYER_NAME, this.showHint);
    // This event also follows a reconnection. The server still has the lines that were written meanwhile.
    this.listen(EventName.GAME_START, this.begin);
    // From here on the manager keeps lines of this chat instead of counting them as unread, so
    // this comes before the request in `begin`.
    friends().privateChatVisible = true;
    this.showHint();
    this.begin();
  }

  override deActive(): void {
    super.deActive();
    // Only the list on the screen is emptied. The lines stay in the manager, and are drawn again
    // at the next opening.
    this.gList.dataProvider = [];
    friends().privateChatVisible = false;
  }

  private get lines(): readonly FriendChatCacheVo[] {
    return friends().getChatCacheByPlayerId(this.gPlayerId) ?? [];
  }

  private begin(): void {
    // The lines at hand are shown without waiting. The server's answer arrives later as
    // `UPDATE_CHATCACHE_VIEW`, which draws the list again.
    this.createChatList();
    server().sendPrivateChatCacheCmdHandler(this.gPlayerId);
  }

  private showHint(): void {
    this.gInput.prompt = LanguageUtil.getLanguage(
      RoleMesController.getInstance().otherName ? TEXT_PASTE_HINT : TEXT_HINT,
    );
  }

  private showNew(lines: readonly FriendChatCacheVo[]): void {
    this.createChatList();
    friends().markRead(this.gPlayerId);
    // Each received line is deleted on the server, or it would be sent again at the next request.
    // The player's own lines are skipped.
    for (const { playerId, sendTime, isSelf } of lines)
      if (!isSelf) server().sendPrivateDelChatCacheCmdHandler(playerId, sendTime);
  }

  private createChatList(): void {
    const { gList, lines } = this;
    this.gTxtEmpty.visible = !lines.length;
    // The list gets a copy, because the manager changes its array in place when lines are added or
    // sorted.
    gList.updateData([...lines]);
    // With 5 lines this scrolls to index 4. Without lines the index would be -1, so it is raised
    // to 0.
    gList.scrollToIndex(Math.max(0, lines.length - 1));
  }

  private send(): void {
    const content = this.gInput.text;
    const { now } = Clock.getInstance();
    // An empty input is reported first and doesn't start a pause. If the next line is allowed at
    // 13000 and it is 10500 now, 2.5 seconds remain and the text says 3.
    if (!content) Message.say(TEXT_EMPTY);
    else if (now < this.gNextAllowed) Message.say(TEXT_WAIT, Math.ceil((this.gNextAllowed - now) / 1000));
    else {
      this.gNextAllowed = now + PAUSE;
      this.gInput.text = '';
      this.say(content);
    }
  }

  private say(content: string): void {
    const line = Object.assign(new FriendChatCacheVo(), {
      playerId: this.gPlayerId,
      content,
      sendTime: GameManager.getInstance().serverSec,
      talkFrameId: RoleMsgManager.getInstance().getUseTalkFrameId(),
      isSelf: 1,
    });
    // The manager keeps this very object, and `takeBack` later finds it by identity, so it must
    // not be copied on the way.
    friends().addChatCache(line);
    friends().addBriefCacheList(line);
    // The manager sends no `ADD_FRIEND_CHAT` for the player's own lines, so the list is drawn
    // here.
    this.createChatList();
    server()
      .sendPrivateChatCmdHandler(line.playerId, content)
      .failed(() => this.takeBack(line));
  }

  /** Removes a line that wasn't sent, and puts it back into the empty input, so that the player can try again. */
  private takeBack(line: FriendChatCacheVo): void {
    // The manager is corrected even if another chat has been opened meanwhile. The input and the
    // list are only touched if they still belong to the line's player.
    friends().takeBack(line);
    if (line.playerId !== this.gPlayerId) return;
    // The text only returns to an empty input, so whatever the player has typed since then isn't
    // lost.
    this.gInput.text ||= line.content;
    if (this.gAlreadyShowed) this.createChatList();
  }
}
