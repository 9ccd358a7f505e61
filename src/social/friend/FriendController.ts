/*
 * Connects the server's messages about friends, blocked players and private chats with
 * `FriendManager`, and the windows' events with commands to the server. Messages are unpacked here
 * and handed to the manager, which keeps the data and sends the events that redraw the views.
 * Commands that need an answer wait for it as an attempt, while the lists themselves change in the
 * message handlers. Data about a speaker is stored before his line, since the rows look up his
 * name and head by id.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { M_PING } from '#core/wire/messages';
import { Pings } from '#core/wire/Pings';
import { escapeMarkup } from '#engine/text/markup';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FriendChatCacheVo } from './FriendChatCacheVo';
import { FriendManager, FriendTabType } from './FriendManager';
import { FriendBaseVo, type SpeakerMsg } from './FriendVo';
import {
  C_BLACK_ADD,
  C_BLACK_DEL,
  C_FRIEND_ADD_REQUEST,
  C_FRIEND_DEL,
  C_FRIEND_LIST,
  C_FRIEND_REPLY,
  C_PRIVATE_CHAT,
  C_PRIVATE_CHAT_CACHE,
  C_PRIVATE_CHAT_CACHE_DEL,
  FriendReply,
  M_BLACK_DEL,
  M_BLACK_INFO,
  M_BLACK_LIST,
  M_FRIEND_ADD_REQUEST,
  M_FRIEND_ADD_REQUEST_LIST,
  M_FRIEND_ADD_REQUEST_RES,
  M_FRIEND_DEL,
  M_FRIEND_INFO,
  M_FRIEND_LIST,
  M_FRIEND_ON_OFF,
  M_FRIEND_REPLY,
  M_FRIEND_RESPONESE,
  M_PRIVATE_CHAT,
  M_PRIVATE_CHAT_CACHE,
  M_PRIVATE_CHAT_CACHE_NUM,
  M_PRIVATE_CHAT_INFO,
} from './messages';

const TEXT_REQUEST_GONE = 1000234;
const TEXT_REQUEST_SENT = 7606100;
const TEXT_ACCEPTED = 7606101;
const TEXT_REFUSED = 7606102;
const TEXT_DELETED = 7606103;
const TEXT_LISTED = 7606104;
const TEXT_UNLISTED = 7606105;

const friends = () => FriendManager.getInstance();
/**
 * The name is escaped because the texts are shown with markup, and characters in a name must not
 * be read as part of it.
 */
const tell = (textId: number, name = '') => Message.say(textId, escapeMarkup(name));

export class FriendController extends Controller {
  override listNotification(): void {
    this.listenForWindows();
    this.listenForRequests();
    // The dot has to be set again when the icon appears, and at the level from which unread lines count.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, () => friends().updateBubble());
    // The icon's listener has a priority below the default, so that listeners which react to the
    // icon's arrival run first. It returns without doing anything for other icons.
    this.addEventListener(
      EventName.ADD_BOTTOM_ICON,
      ({ data }) => data === SystemIconID.FRIEND_ICON && friends().updateBubble(),
      this,
      false,
      -1,
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    // The `true` makes the manager drop its old list first. `M_FRIEND_INFO` passes a single record
    // without it, and so adds or replaces just that friend.
    socket.addMsgListener(M_FRIEND_LIST, ({ list }) => friends().updateFriendList(list, true));
    socket.addMsgListener(M_FRIEND_INFO, ({ friend }) => friends().updateFriendList([friend]));
    socket.addMsgListener(M_FRIEND_DEL, ({ playerId }) => friends().delFriend(playerId.toString()));
    socket.addMsgListener(M_FRIEND_ON_OFF, ({ playerId, isOnline, time }) =>
      friends().setOnline(playerId.toString(), isOnline.value, time),
    );
    socket.addMsgListener(M_FRIEND_ADD_REQUEST_LIST, ({ list }) => friends().initApplyList(list));
    socket.addMsgListener(M_FRIEND_ADD_REQUEST, (request) => friends().updateFriendApplyList(request));
    socket.addMsgListener(M_FRIEND_ADD_REQUEST_RES, () => tell(TEXT_REQUEST_SENT));
    // This is the other player's answer to a request of this player. It only leads to a text, and
    // the list of friends isn't touched here.
    socket.addMsgListener(M_FRIEND_RESPONESE, ({ playerName, reply }) =>
      tell(reply.value === FriendReply.ACCEPT ? TEXT_ACCEPTED : TEXT_REFUSED, playerName),
    );
    socket.addMsgListener(M_FRIEND_REPLY, this.onReplyTaken, this);
    socket.addMsgListener(M_BLACK_LIST, ({ list }) => friends().updateBlackList(list, true));
    socket.addMsgListener(M_BLACK_INFO, this.onUpdateBlackListMsgHandler, this);
    socket.addMsgListener(M_BLACK_DEL, ({ playerId }) => friends().delBlack(playerId.toString()));
    socket.addMsgListener(M_PRIVATE_CHAT, this.onAddPrivateChatMsgHandler, this);
    // Arguments are evaluated from left to right, so the speaker's data is in the manager before
    // the lines are added and the view is told to redraw.
    socket.addMsgListener(M_PRIVATE_CHAT_CACHE, (held) =>
      friends().initChatCacheList(this.noteSpeaker(held), held.cacheMsgVo),
    );
    socket.addMsgListener(M_PRIVATE_CHAT_CACHE_NUM, ({ list }) => friends().setUnread(list));
    socket.addMsgListener(M_PRIVATE_CHAT_INFO, this.onPrivateBriefCacheMsgHandler, this);
  }

  override gameStartCallBack(): void {
    friends().updateBubble();
  }

  isOpenFriendPanel(): boolean {
    return !!PopPanelManager.getPanel('newFriend.FriendPanel')?.isPop;
  }

  /**
   * The server only answers a line if it refuses it. As it handles messages in order, a line has been accepted when the
   * answer to a later ping arrives.
   */
  sendPrivateChatCmdHandler(playerId: string, content: string): Attempt<unknown> {
    // The mark is taken after `attemptFreely` has been called, because the arguments of `until`
    // are evaluated only then. A mark from before the call could belong to a ping that is answered
    // without regard to this line.
    return attemptFreely(C_PRIVATE_CHAT, { playerId, content }).until(M_PING, Pings.getInstance().mark());
  }

  sendPrivateChatCacheCmdHandler(playerId: string): void {
    this.socket.request(C_PRIVATE_CHAT_CACHE, { playerId });
  }

  sendPrivateDelChatCacheCmdHandler(playerId: string, sendTime: number): void {
    // A held line is named by the other player's id together with its `sendTime`, so the time has
    // to be passed on exactly as the server gave it.
    this.socket.request(C_PRIVATE_CHAT_CACHE_DEL, { playerId, sendTime });
  }

  private listenForWindows(): void {
    const { creatPanel } = PopPanelManager;
    const show = (tab: number = FriendTabType.FriendContact) => creatPanel('newFriend.FriendPanel')?.showPanel(tab);
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => data === SystemIconID.FRIEND_ICON && show());
    // The default tab of `show` only applies to undefined. A null in the event is therefore turned
    // into undefined, and opens the contacts.
    this.addEventListener(EventName.OPEN_FRIEND_VIEW, ({ data }) => show(data ?? undefined));
    this.addEventListener(EventName.OPEN_ADDFRIEND_VIEW, () => creatPanel('newFriend.FriendAddPanel', true));
    this.addEventListener(EventName.OPEN_FRIENDAPPLY_VIEW, () => creatPanel('newFriend.FriendApplyPanel', true));
    this.addEventListener(EventName.OPEN_BLACKLIST_VIEW, () => creatPanel('newFriend.FriendBlackListPanel', true));
    this.addEventListener(EventName.OPEN_PRIVATECHAT_VIEW, ({ data: { playerId, playerName } }) => {
      const frame = creatPanel('newFriend.FriendPrivateChatFrame');
      // The player has to be set before `open`, as the panel asks the server for his lines when it
      // appears. `open` is told whether the friends' window is there, which decides the panel's
      // place and whether the background is masked.
      frame?.setData(playerId, playerName);
      frame?.open(this.isOpenFriendPanel());
    });
    this.addEventListener(EventName.PLAYER_PRIVATE_CHAT, ({ data }) => this.onPlayerPrivateChatHandler(data));
  }

  private listenForRequests(): void {
    this.addEventListener(EventName.SEND_FRIEND_LIST, () => this.socket.request(C_FRIEND_LIST));
    this.addEventListener(EventName.SEND_FRIEND_ADD, ({ data: playerName }) =>
      attempt(C_FRIEND_ADD_REQUEST, { playerName }).until(M_FRIEND_ADD_REQUEST_RES),
    );
    this.addEventListener(EventName.REPLY_FRIENDAPPLY_DATA, ({ data }) =>
      attempt(C_FRIEND_REPLY, data).until(M_FRIEND_REPLY),
    );
    // Both deletions work alike. The answer that ends the attempt also reaches its listener in
    // `registerMsgHandler`, which takes the player out of the list, so that `done` only has to
    // show the text.
    for (const [request, Command, Answer, text] of [
      [EventName.SEND_FRIEND_DEL, C_FRIEND_DEL, M_FRIEND_DEL, TEXT_DELETED],
      [EventName.SEND_BLACKLIST_DEL, C_BLACK_DEL, M_BLACK_DEL, TEXT_UNLISTED],
    ] as const) {
      this.addEventListener(request, ({ data: playerId }) =>
        attempt(Command, { playerId })
          .until(Answer)
          .done(() => tell(text)),
      );
    }
    this.addEventListener(EventName.SEND_BLACKLIST_ADD, ({ data: playerId }) =>
      attempt(C_BLACK_ADD, { playerId })
        .until(M_BLACK_INFO)
        .done(() => tell(TEXT_LISTED)),
    );
    this.addEventListener(EventName.SEND_CHATCACHE_REQ, ({ data }) => this.sendPrivateChatCacheCmdHandler(data));
    this.addEventListener(EventName.SEND_FRIEND_CHAT, ({ data }) =>
      this.sendPrivateChatCmdHandler(data.playerId, data.content),
    );
    this.addEventListener(EventName.SEND_CHATCACHE_DEL, ({ data }) =>
      this.sendPrivateDelChatCacheCmdHandler(data.playerId, data.sendTime),
    );
  }

  private onPlayerPrivateChatHandler(playerId: string): void {
    // If the player is already known, the chat opens at once. Otherwise his data is requested, and
    // the chat opens when it arrives.
    const known = friends().getPlayerDataDic(playerId);
    if (known) {
      this.openConversation(known);
      return;
    }
    attempt(EventName.REQUEST_OTHER_PLAYER_DATA, playerId)
      .until(EventName.UPDATE_OTHER_PLAYER_INFO, ({ data }) => data.playerId === playerId)
      .done(({ data: { playerName, fight, headId, level, vipLv } }) => {
        // The event calls the levels `level` and `vipLv`, the record `lvl` and `vipLvl`. Fields
        // that aren't listed keep the defaults of `FriendBaseVo`.
        const player = Object.assign(new FriendBaseVo(), {
          playerId,
          playerName,
          fight,
          headId,
          lvl: level,
          vipLvl: vipLv,
        });
        // The record is stored before the chat opens, so that the heads of the rows can find it.
        // The next call for this player then needs no request.
        friends().addPlayerDataDic(player);
        this.openConversation(player);
      });
  }

  /**
   * The friends' window is asked for first, so that the listener that opens the private chat finds
   * it open and places the chat over it.
   */
  private openConversation({ playerId, playerName }: FriendBaseVo): void {
    // The player can write to the master of a city at any level, but the friends' page only opens later.
    if (friends().isPrivateChatOpen) this.dispatcherEvent(EventName.OPEN_FRIEND_VIEW, FriendTabType.FriendChat);
    this.dispatcherEvent(EventName.OPEN_PRIVATECHAT_VIEW, { playerId, playerName });
  }

  /**
   * Every reply other than `REFUSE` is taken as an acceptance. The text about a missing request
   * appears if the request is no longer in the list when the answer arrives.
   */
  private onReplyTaken({ playerId, reply }: M_FRIEND_REPLY): void {
    if (reply.value === FriendReply.REFUSE) friends().delApply(playerId.toString());
    else if (!friends().addFriendFromApplyList(playerId.toString())) tell(TEXT_REQUEST_GONE);
  }

  /**
   * The chat is closed before its lines are deleted. A friend is first moved to the blocked
   * players with the data at hand, then `updateBlackList` replaces that entry with the server's
   * record, so the player is listed once. For a player who wasn't a friend, only the last call
   * adds him.
   */
  private onUpdateBlackListMsgHandler({ player }: M_BLACK_INFO): void {
    const playerId = player.playerId.toString();
    if (playerId === friends().gCurPrivateChatFriendId) this.dispatcherEvent(EventName.CLOSE_PRIVATECHAT_VIEW);
    friends().delApply(playerId);
    friends().addBlackListFromFriendList(playerId);
    friends().updateBlackList([player]);
  }

  private onAddPrivateChatMsgHandler(message: M_PRIVATE_CHAT): void {
    const line = new FriendChatCacheVo().setData(this.noteSpeaker(message), message.chatMsg);
    friends().addChatCache(line);
    friends().addBriefCacheList(line);
  }

  private onPrivateBriefCacheMsgHandler({ briefCacheMsgVo }: M_PRIVATE_CHAT_INFO): void {
    // The brief record is only used for players who aren't known yet, so that it doesn't replace
    // data which is already there, such as a friend's record.
    for (const brief of briefCacheMsgVo)
      if (!friends().getPlayerDataDic(brief.playerId.toString())) this.noteSpeaker(brief);
    friends().initBriefCacheList(briefCacheMsgVo);
  }

  /** Returns the speaker's id. */
  private noteSpeaker(record: SpeakerMsg): string {
    // The new record replaces the one in the manager's dictionary. An object in the list of
    // friends isn't changed by this.
    const speaker = new FriendBaseVo().setSpeaker(record);
    friends().addPlayerDataDic(speaker);
    return speaker.playerId;
  }
}
