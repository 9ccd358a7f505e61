/*
 * Keeps the player's social state in memory: friends, requests, blocked players, private chats and
 * counts of unread lines. `FriendController` and the chat's panel call the methods that change it,
 * and these send events through `GameDispatcher` so that the views read it again. Players in the
 * lists share their record with a dictionary by id, which also knows people who are in no list. A
 * new line is either kept for the open chat or left to the server and counted, which depends on
 * the visibility and the current player set by the panel.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { cityLevel } from '#maincity/level/cityLevel';
import { FriendBriefCacheVo, FriendChatCacheVo } from './FriendChatCacheVo';
import { FriendApplyVo, type FriendBaseVo, FriendBlackVo, FriendVo, type PlayerMsg } from './FriendVo';
import type { FriendChatCacheMsgVo, FriendMsgVo, PrivateBriefCacheMsgVo, UnreadMsgVo } from './messages';

export const FriendTabType = { FriendContact: 0, FriendChat: 1 } as const;
export const FriendBubbleType = { FriendApply: 1, FriendChat: 2 } as const;
/** The id of the parameter with the level from which private chats are open. */
export const PARAM_PRIVATE_CHAT_LEVEL = 881;

/**
 * Removes the entry from the list itself and returns it, or returns null and leaves the list as it
 * was. It stops at the first match, which is enough for lists filled through `put`, as these hold
 * a player once.
 */
function takeOut<Entry extends { playerId: string }>(list: Entry[], playerId: string): Entry | null {
  const index = list.findIndex((entry) => entry.playerId === playerId);
  return index < 0 ? null : list.splice(index, 1)[0];
}

/** The player's friends, the requests of others, the players whom he has blocked, and his private chats. */
export class FriendManager extends Manager {
  /**
   * The lists are emptied and refilled in place and never replaced, so a reference to one of them
   * stays valid.
   */
  readonly friendList: FriendVo[] = [];
  readonly applyList: FriendApplyVo[] = [];
  readonly blackList: FriendBlackVo[] = [];
  readonly briefCacheList: FriendBriefCacheVo[] = [];
  /**
   * These counts are copies for the views. They are only as fresh as the last call of
   * `updateBubble`, so a change of the requests or of the unread lines has to be followed by it.
   */
  readonly bubbleDic: Record<number, number> = { [FriendBubbleType.FriendApply]: 0, [FriendBubbleType.FriendChat]: 0 };
  /** For each private chat the number of unread lines. */
  readonly gBubbleDicByPlayerId = new Map<string, number>();
  /** The player with whom the last opened private chat is. */
  gCurPrivateChatFriendId = '';
  friendApplyVisible = false;
  /**
   * The chat's panel sets this when it appears and clears it when it goes. `addChatCache` depends
   * on it.
   */
  privateChatVisible = false;
  /**
   * Removing a player from a list leaves his record here, so a chat with a former friend still has
   * a name and a head.
   */
  private readonly gPlayerDataDic = new Map<string, FriendBaseVo>();
  /**
   * `takeBack` and `delChatCache` replace or drop a player's array, so it should be fetched again
   * rather than kept.
   */
  private readonly gFriendChatCacheList = new Map<string, FriendChatCacheVo[]>();

  get gUnreadMsgNum(): number {
    // With 2 unread lines from one player and 3 from another this gives 5, and without entries 0.
    return [...this.gBubbleDicByPlayerId.values()].reduce((sum, count) => sum + count, 0);
  }

  get isPrivateChatOpen(): boolean {
    return cityLevel() >= param(PARAM_PRIVATE_CHAT_LEVEL);
  }

  isFriend(playerId: string): boolean {
    return this.friendList.some((friend) => friend.playerId === playerId);
  }

  isInBlackList(playerId: string): boolean {
    return this.blackList.some((player) => player.playerId === playerId);
  }

  getPlayerDataDic(playerId: string): FriendBaseVo | null {
    return this.gPlayerDataDic.get(playerId) ?? null;
  }

  addPlayerDataDic(player: FriendBaseVo): void {
    this.gPlayerDataDic.set(player.playerId, player);
  }

  /** With `isWhole` the list is replaced. Friends who left while the connection was lost then disappear. */
  updateFriendList(records: readonly FriendMsgVo[], isWhole = false): void {
    if (isWhole) this.friendList.length = 0;
    for (const record of records) this.put(this.friendList, new FriendVo().setData(record));
    GameDispatcher.send(EventName.UPDATE_FRIEND_CONTACT_VIEW);
  }

  setOnline(playerId: string, isOnline: number, time: number): void {
    // The record found here is usually also the one in the dictionary, so the change is seen
    // through both. News about a player who isn't a friend is dropped without an event.
    const friend = this.friendList.find((each) => each.playerId === playerId);
    if (!friend) return;
    Object.assign(friend, { isOnline, time });
    GameDispatcher.send(EventName.UPDATE_FRIEND_CONTACT_VIEW);
  }

  delFriend(playerId: string): void {
    // Only the friendship ends. The private chat and the unread count stay, unlike in
    // `addBlackListFromFriendList`.
    takeOut(this.friendList, playerId);
    GameDispatcher.send(EventName.UPDATE_FRIEND_CONTACT_VIEW);
  }

  initApplyList(records: readonly PlayerMsg[]): void {
    this.applyList.length = 0;
    for (const record of records) this.put(this.applyList, new FriendApplyVo().setData(record));
    this.tellApplyList();
  }

  updateFriendApplyList(record: PlayerMsg): void {
    this.put(this.applyList, new FriendApplyVo().setData(record));
    this.tellApplyList();
  }

  delApply(playerId: string): void {
    // Nothing is sent if there was no request, since this is also called for each player who gets
    // blocked.
    if (takeOut(this.applyList, playerId)) this.tellApplyList();
  }

  /** Returns false if the request doesn't exist any more. */
  addFriendFromApplyList(playerId: string): boolean {
    const request = takeOut(this.applyList, playerId);
    if (!request) return false;
    const time = GameManager.getInstance().serverSec;
    // The request's fields are copied into a new friend, then the two fields about presence are
    // set. He counts as online from now on until the server sends something else about him.
    this.put(this.friendList, Object.assign(new FriendVo(), request, { isOnline: 1, time }));
    GameDispatcher.send(EventName.UPDATE_FRIEND_CONTACT_VIEW);
    this.tellApplyList();
    return true;
  }

  updateBlackList(records: readonly PlayerMsg[], isWhole = false): void {
    if (isWhole) this.blackList.length = 0;
    for (const record of records) this.put(this.blackList, new FriendBlackVo().setData(record));
    GameDispatcher.send(EventName.UPDATE_BLACKLIST_VIEW);
  }

  /** Ends the friendship if there is one, and always deletes the private chat. */
  addBlackListFromFriendList(playerId: string): void {
    const friend = takeOut(this.friendList, playerId);
    // The friend's data is enough for an entry among the blocked players. Without a friend there
    // is nothing to copy, and the entry has to come from `updateBlackList`.
    if (friend) this.put(this.blackList, Object.assign(new FriendBlackVo(), friend));
    this.delChatCache(playerId);
    this.delBriefCache(playerId);
    this.markRead(playerId);
    GameDispatcher.send(EventName.UPDATE_FRIEND_CONTACT_VIEW);
    GameDispatcher.send(EventName.UPDATE_BLACKLIST_VIEW);
  }

  delBlack(playerId: string): void {
    takeOut(this.blackList, playerId);
    GameDispatcher.send(EventName.UPDATE_BLACKLIST_VIEW);
  }

  initBriefCacheList(records: readonly PrivateBriefCacheMsgVo[]): void {
    this.briefCacheList.length = 0;
    for (const record of records) this.briefCacheList.push(new FriendBriefCacheVo().setData2(record));
    GameDispatcher.send(EventName.UPDATE_FRIEND_BRIEF_VIEW);
  }

  /** Private chats keep their order when new lines arrive. */
  addBriefCacheList(line: FriendChatCacheVo): void {
    const brief = this.briefCacheList.find(({ playerId }) => playerId === line.playerId);
    // An existing entry is changed in place, which keeps its position. The first line of a new
    // chat puts that chat at the end.
    if (brief) brief.setData(line);
    else this.briefCacheList.push(new FriendBriefCacheVo().setData(line));
    GameDispatcher.send(EventName.UPDATE_FRIEND_BRIEF_VIEW);
  }

  delBriefCache(playerId: string): void {
    if (takeOut(this.briefCacheList, playerId)) GameDispatcher.send(EventName.UPDATE_FRIEND_BRIEF_VIEW);
  }

  getChatCacheByPlayerId(playerId: string): readonly FriendChatCacheVo[] | null {
    return this.gFriendChatCacheList.get(playerId) ?? null;
  }

  initChatCacheList(playerId: string, held: readonly FriendChatCacheMsgVo[]): void {
    const lines = this.linesOf(playerId);
    // If the window was closed before the answer arrived, the server sends the same lines again. These must not be
    // added twice.
    const known = lines.filter(({ isSelf }) => !isSelf);
    for (const line of held) {
      // `known` was made before the loop, so it doesn't grow with the lines added here. Two equal
      // lines within one answer are both kept, while a line from an earlier answer is skipped.
      if (known.some(({ sendTime, content }) => sendTime === line.sendTime && content === line.content)) continue;
      lines.push(new FriendChatCacheVo().setData(playerId, line));
    }
    // Held lines are appended behind lines that may be later, for example one of the player's own.
    // Lines with equal times keep their order, as the sort is stable.
    lines.sort((a, b) => a.sendTime - b.sendTime);
    GameDispatcher.send(EventName.UPDATE_CHATCACHE_VIEW);
  }

  /** A line is only kept if its chat is open. The server saves all others, and sends them again later. */
  addChatCache(line: FriendChatCacheVo): void {
    const lines = this.linesOf(line.playerId);
    if (!this.privateChatVisible) this.setFriendBubbleCount(line.playerId);
    else if (line.playerId === this.gCurPrivateChatFriendId) {
      lines.push(line);
      // The player's own line needs no event, because the panel that wrote it draws its list again
      // itself.
      if (!line.isSelf) GameDispatcher.send(EventName.ADD_FRIEND_CHAT, line);
    }
  }

  /** Removes a line of the player that was shown, but never reached the server or was refused. */
  takeBack(line: FriendChatCacheVo): void {
    // The line is recognised as an object and not by its text, so an equal line that was accepted
    // stays. `filter` makes a new array, which is why it is stored again below.
    const lines = this.linesOf(line.playerId).filter((other) => other !== line);
    const brief = this.briefCacheList.find(({ playerId }) => playerId === line.playerId);
    // The chat's entry falls back to the last remaining line, or to the last received one if no
    // lines are held. If a line received at 100 is followed by a refused one at 120, the entry
    // shows the line of 100 again. With neither, the chat consisted of the refused line alone, and
    // its entry goes.
    const last = lines[lines.length - 1] ?? brief?.received;
    this.gFriendChatCacheList.set(line.playerId, lines);
    if (last) this.addBriefCacheList(last);
    else this.delBriefCache(line.playerId);
  }

  delChatCache(playerId: string): void {
    this.gFriendChatCacheList.delete(playerId);
  }

  setUnread(counts: readonly UnreadMsgVo[]): void {
    // The server's counts are complete, so a player who isn't among them has no unread lines.
    this.gBubbleDicByPlayerId.clear();
    for (const { playerId, count } of counts) this.gBubbleDicByPlayerId.set(playerId.toString(), count);
    this.updateBubble();
  }

  setFriendBubbleCount(playerId: string): void {
    this.gBubbleDicByPlayerId.set(playerId, (this.gBubbleDicByPlayerId.get(playerId) ?? 0) + 1);
    this.updateBubble();
  }

  markRead(playerId: string): void {
    // `delete` returns false if there was no count, so repeated calls while a chat is open don't
    // send events.
    if (this.gBubbleDicByPlayerId.delete(playerId)) this.updateBubble();
  }

  updateBubble(): void {
    const { applyList, gUnreadMsgNum } = this;
    // Both counts are written before the event, as its listeners read them from `bubbleDic`.
    this.bubbleDic[FriendBubbleType.FriendApply] = applyList.length;
    this.bubbleDic[FriendBubbleType.FriendChat] = gUnreadMsgNum;
    GameDispatcher.send(EventName.UPDATE_FRIEND_BUBBLE);
    // Requests mark the icon at any level, unread lines only once private chats are open. With no
    // requests and 3 unread lines below that level, the mark is removed although `bubbleDic` holds
    // the 3.
    if (applyList.length || (gUnreadMsgNum && this.isPrivateChatOpen))
      GameDispatcher.send(EventName.ADD_BOTTOM_ICON_BUBBLE, { id: SystemIconID.FRIEND_ICON });
    else GameDispatcher.send(EventName.REMOVE_BOTTOM_ICON_BUBBLE, SystemIconID.FRIEND_ICON);
  }

  /** Replaces the player's record in the list, and moves it to the end. */
  private put<Entry extends FriendBaseVo>(list: Entry[], player: Entry): void {
    takeOut(list, player.playerId);
    list.push(player);
    this.addPlayerDataDic(player);
  }

  private tellApplyList(): void {
    GameDispatcher.send(EventName.UPDATE_FRIENDAPPLY_VIEW);
    this.updateBubble();
  }

  private linesOf(playerId: string): FriendChatCacheVo[] {
    // A missing array is created and stored at once, so that what callers push into the result
    // ends up in the cache.
    const lines = this.gFriendChatCacheList.get(playerId) ?? [];
    this.gFriendChatCacheList.set(playerId, lines);
    return lines;
  }
}
