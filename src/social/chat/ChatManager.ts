import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { param } from '#core/config/param';
import { ChannelType } from '#core/const/ChannelType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { cityLevel } from '#maincity/level/cityLevel';
import { FriendManager } from '../friend/FriendManager';
import { ChatItemVo } from './ChatItemVo';
import {
  type ChatItemMsgVo,
  type M_CHAT_HISTORY,
  SYSTEM_MSG_PLACE_TYPE as Place,
  type SystemItemMsgVo,
  type SystemItemMsgVoNew,
} from './messages';
import { SystemTipVo } from './SystemTipVo';

export type ChatLine = ChatItemVo | SystemTipVo;

const PARAM_QUIET_SECONDS = 154;
/** A line gets a time above it if nobody has written for this many seconds. */
const PAUSE = 300;
const { WORLD, CAMP, AREA, ZHENGBA, UNION, SYSTEM } = ChannelType;
const BANNER_PLACES: readonly number[] = [Place.BROADCAST_AND_SYSTEM, Place.BROADCAST];
const UNION_PLACES: readonly number[] = [Place.CHAT_CAMP_CREAT_UNION, Place.CHAT_CAMP_UNION_RECRUIT];
const CHANNEL_OF_PLACE: Readonly<Record<number, number | undefined>> = {
  [Place.BROADCAST_AND_SYSTEM]: SYSTEM,
  [Place.CHAT_SYSTEM]: SYSTEM,
  [Place.CHAT_WORLD]: WORLD,
  [Place.CHAT_UNION]: UNION,
  [Place.CHAT_CAMP]: CAMP,
  [Place.CHAT_CAMP_AND_UNION]: CAMP,
  [Place.CHAT_AREA]: AREA,
};

const takesNotices = () => GameManager.getInstance().isCanReceiveServerCmd;

/** False if the player has blocked the line's speaker. */
export const isWelcome = (line: ChatLine): boolean =>
  !(line instanceof ChatItemVo && FriendManager.getInstance().isInBlackList(line.userId));

export const followsPause = (line: ChatLine, before?: ChatLine): boolean => !before || line.time - before.time > PAUSE;

/** The lines of all channels, sorted by time, and the notices that wait for the banner. */
export class ChatManager extends Manager {
  readonly gChatVoList: Record<number, ChatLine[]> = { [WORLD]: [], [CAMP]: [], [AREA]: [], [ZHENGBA]: [] };
  readonly gSysMessages: ChatLine[] = [];
  /** Urgent notices. */
  readonly gSystemTipsArr0: SystemTipVo[] = [];
  readonly gSystemTipsArr: SystemTipVo[] = [];
  readonly gPlayerTipsArr: SystemTipVo[] = [];
  readonly gIsChatMsgRead: Record<number, boolean> = {};
  /** When the player closed the banner; 0 if he hasn't. */
  systemTipCloseTime = 0;
  /** True while old lines are added. Views are informed once at the end, and not for each line. */
  private isInHistory = false;

  updateHistory({ channel: { value: channel }, chatList, systemList, systemListNew }: M_CHAT_HISTORY): void {
    const lines = this.getMsgItemsByChannel(channel);
    lines.length = 0;
    this.isInHistory = true;
    try {
      if (channel !== SYSTEM) for (const record of chatList.sort(this.compareFunc)) this.addChatMsgItem(record);
      for (const record of systemList.sort(this.compareFunc)) this.addSystemMsgItem(record, false);
      for (const record of systemListNew.sort(this.compareFunc)) this.addSystemMsgItemNew(record, false);
    } finally {
      this.isInHistory = false;
    }
    lines.sort(this.compareFunc);
    for (const each of [...ChannelType.ALL_TYPE, UNION]) this.dropOldest(each);
    GameDispatcher.send(EventName.CHAT_HISTORY_UPDATE);
  }

  resetChannel(channel: number): void {
    this.getMsgItemsByChannel(channel).length = 0;
    GameDispatcher.send(EventName.CHAT_HISTORY_UPDATE);
  }

  addChatMsgItem(record: ChatItemMsgVo): void {
    this.addChatMsg(new ChatItemVo().setData(record), record.channel.value);
  }

  addSystemMsgItem(record: SystemItemMsgVo, allowBroadcast = true): void {
    if (takesNotices()) this.route(new SystemTipVo().setData(record), allowBroadcast);
  }

  addSystemMsgItemNew(record: SystemItemMsgVoNew, allowBroadcast = true): void {
    if (!takesNotices()) return;
    if (!UNION_PLACES.includes(record.showPlace.value))
      this.route(new SystemTipVo().setDataNew(record), allowBroadcast);
    else if (record.list.length) this.addChatMsg(new ChatItemVo().setUnionData(record), CAMP);
  }

  addChatMsg(line: ChatLine, channel: number): void {
    line.channel = channel;
    this.getMsgItemsByChannel(channel).push(line);
    this.setChatMsgIsRead(channel, false);
    // The history arrives in three lists, so it is only known at the end which lines are the oldest.
    if (this.isInHistory) return;
    this.dropOldest(channel);
    this.dispatchEvent(new LumEvent(EventName.ADD_CHAT_MSG, line));
  }

  addSystemMsg(tip: SystemTipVo): void {
    this.addChatMsg(tip, SYSTEM);
  }

  addBroadcastMsg(tip: SystemTipVo): void {
    const { priority, minLv, maxLv } = tip;
    if (!takesNotices()) return;
    if (priority === 0) this.gSystemTipsArr0.push(tip);
    else if (minLv > 0 && minLv <= cityLevel() && cityLevel() <= maxLv && !this.isQuiet) this.gSystemTipsArr.push(tip);
    else return;
    this.dispatchEventWith(EventName.OPEN_BIG_SYSTEMTIP_VIEW);
  }

  getMsgItemsByChannel(channel: number): ChatLine[] {
    if (channel === SYSTEM) return this.gSysMessages;
    this.gChatVoList[channel] ??= [];
    return this.gChatVoList[channel];
  }

  setChatMsgIsRead(channel: number, isRead: boolean): void {
    this.gIsChatMsgRead[channel] = isRead;
  }

  getChatMsgIsRead(channel: number): boolean {
    return this.gIsChatMsgRead[channel] === true;
  }

  /** Lines that the player doesn't see, because he has blocked the speaker, don't count. */
  isChatItemVoPass5Minutes(channel: number, line: ChatLine): boolean {
    const shown = this.getMsgItemsByChannel(channel).filter(isWelcome);
    return followsPause(line, shown[shown.indexOf(line) - 1]);
  }

  compareFunc(a: { time: number }, b: { time: number }): number {
    return a.time - b.time;
  }

  /** With `SYSTEM`, the newest line of all channels is returned. */
  getLastestChatVo(channel: number): ChatLine | null {
    const lists =
      channel === SYSTEM
        ? [...Object.values(this.gChatVoList), this.gSysMessages.slice(-1)]
        : [this.getMsgItemsByChannel(channel)];
    let newest: ChatLine | null = null;
    for (const lines of lists) {
      for (let at = lines.length - 1; at >= 0; at--) {
        if ((!newest || lines[at].time > newest.time) && isWelcome(lines[at])) newest = lines[at];
      }
    }
    return newest;
  }

  /** True for a while after the player has closed the banner. During this time only urgent notices open it again. */
  get isQuiet(): boolean {
    const closed = this.systemTipCloseTime;
    return closed > 0 && GameManager.getInstance().serverSec - closed < param(PARAM_QUIET_SECONDS);
  }

  get hasSystemTips0(): boolean {
    return this.gSystemTipsArr0.length > 0;
  }

  get hasSystemTips(): boolean {
    return this.gSystemTipsArr.length > 0;
  }

  /** Removes the next notice from the queues and returns it; urgent ones come first. */
  get systemTips(): SystemTipVo | undefined {
    return this.gSystemTipsArr0.shift() ?? this.gSystemTipsArr.shift();
  }

  get systemTipArr(): SystemTipVo[] {
    return [...this.gSystemTipsArr0, ...this.gSystemTipsArr];
  }

  resetSystemTipArr(): void {
    this.gSystemTipsArr0.length = this.gSystemTipsArr.length = 0;
  }

  get playerTipsArr(): SystemTipVo[] {
    return this.gPlayerTipsArr;
  }

  /** Removes the next tip from its queue and returns it. */
  get playerTipVo(): SystemTipVo | undefined {
    return this.gPlayerTipsArr.shift();
  }

  private route(tip: SystemTipVo, allowBroadcast: boolean): void {
    if (allowBroadcast && BANNER_PLACES.includes(tip.showPlace)) this.addBroadcastMsg(tip);
    const channel = CHANNEL_OF_PLACE[tip.showPlace];
    if (channel === SYSTEM) this.addSystemMsg(tip);
    else if (channel) this.addChatMsg(tip, channel);
  }

  private dropOldest(channel: number): void {
    const lines = this.getMsgItemsByChannel(channel);
    lines.splice(0, Math.max(0, lines.length - ChannelType.getChannelMaxShow(channel)));
  }
}
