/*
 * Connects server messages about battle and scouting logs with the shared `WarfareManager`, and
 * the game's own events with requests to the server. Deleting takes two stages: an event sends the
 * request, and local data goes only when the server's message arrives. For battle logs the tab is
 * remembered in between. A log opened through a share is not stored here, but goes straight to the
 * panel that suits its kind.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { isNormalResPoint, MapType } from '#core/const/MapType';
import { Int64 } from '#core/wire/Int64';
import { Message } from '#ui/message/Message';
import { WarfareManager } from '../army/WarfareManager';
import {
  C_MAP_DETECT_LOG_DELETE,
  InvestigateMsgVo,
  M_MAP_DETECT,
  M_MAP_DETECT_LOG,
  M_MAP_DETECT_LOG_ADD,
  M_MAP_DETECT_LOG_DELETE,
} from '../scout/messages';
import { MapConst } from '../tile/MapConst';
import { MapFightReportVo } from './MapFightReportVo';
import { readMarkOf } from './MapLogs';
import {
  C_MAP_BATTLE_LOG_BUBBLE,
  C_MAP_BATTLE_LOG_BUBBLE_DELETE,
  C_MAP_BATTLE_LOG_DELETE,
  M_BATTLE_LOG_SHARE,
  M_BATTLE_LOG_SHARE_COUNT,
  M_GET_MAP_BATTLE_LOG,
  M_MAP_BATTLE_LOG,
  M_MAP_BATTLE_LOG_BUBBLE,
  M_MAP_BATTLE_LOG_CACHE_UPDATE,
  M_MAP_BATTLE_LOG_DELETE,
} from './messages';

const TEXT_LOG_GONE = 44233;
/**
 * Indexed by the `ret` value of the answer: 0 picks 44221, 3 picks 1000274.
 */
const TEXT_SHARE_RESULTS = [44221, 1000272, 1000273, 1000274, 1000275];

/** The event that opens a report's details; null for kinds of reports without details. */
function reportEventOf({ type, targetName, isFieldBossType }: MapFightReportVo) {
  // A village counts as wild only without a `targetName`. With a name it passes this test and
  // reaches the details panel for players further down.
  const isWild = type === MapType.MONSTER || type === MapType.NANBAN || (type === MapType.VILLAGE && !targetName);
  // Tested before the single kinds, so a field boss gets its own panel whatever its `type` is.
  if (isFieldBossType) return EventName.OPEN_FIELD_BOSS_REPORT_PANEL;
  if (type === MapType.FAMOUS_BOSS) return EventName.OPEN_MAP_FAMOUS_BOSS_REPORT_PANEL;
  if (isWild) return EventName.OPEN_FIGHT_MONSTER_DETAIL_PANEL;
  if (type === MapType.CITY_RES) return EventName.OPEN_FIGHT_COUNTRY_DETAILS_PANEL;
  if (type === MapType.ROYAL_RES) return EventName.OPEN_ROYAL_BATTLE_REPORT_PANEL;
  const isOfPlayers = type === MapType.PLAYER || type === MapType.VILLAGE || isNormalResPoint(type);
  return isOfPlayers ? EventName.OPEN_FIGHT_DETAILS_PANEL : null;
}

export class BattleLogController extends Controller {
  private readonly warfare = WarfareManager.getInstance();
  /** The tab in which the player has just deleted reports, until the server answers. */
  private deletingFrom: number | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.SEND_BATTLE_LOG_BUBBLE, ({ data }) => this.markRead(data));
    this.addEventListener(EventName.SEND_BATTLE_LOG_DELETE_CMD, ({ data: [tab, ids] }) => {
      // Noted before the request, because the handler of the answer reads only ids, while read
      // marks also contain the tab.
      this.deletingFrom = tab;
      this.socket.request(C_MAP_BATTLE_LOG_DELETE, { list: ids.map(Int64.of) });
    });
    this.addEventListener(EventName.SEND_INVESTIGATE_LOG_DELETE_CMD, ({ data }) =>
      this.socket.request(C_MAP_DETECT_LOG_DELETE, { list: [...data] }),
    );
  }

  override registerMsgHandler(): void {
    const { socket, warfare } = this;
    socket.addMsgListener(M_MAP_BATTLE_LOG, ({ logs }) => warfare.updateFightLog(logs));
    socket.addMsgListener(M_MAP_BATTLE_LOG_BUBBLE, warfare.updateFightLogBubbleMap, warfare);
    socket.addMsgListener(M_MAP_BATTLE_LOG_CACHE_UPDATE, warfare.updateFightLogBubbleUpdateMap, warfare);
    socket.addMsgListener(M_MAP_BATTLE_LOG_DELETE, this.onDeleted, this);
    socket.addMsgListener(M_BATTLE_LOG_SHARE, ({ ret }) => Message.say(TEXT_SHARE_RESULTS[ret.value]));
    socket.addMsgListener(M_BATTLE_LOG_SHARE_COUNT, ({ count }) => {
      warfare.battleLogShareCount = count;
    });
    socket.addMsgListener(M_GET_MAP_BATTLE_LOG, this.onSharedLog, this);
    socket.addMsgListener(M_MAP_DETECT, ({ errorCode }) => Message.say(errorCode));
    socket.addMsgListener(M_MAP_DETECT_LOG, ({ list }) => warfare.logs.updateInvestigatelogData(list));
    socket.addMsgListener(M_MAP_DETECT_LOG_ADD, (message) => {
      const log = Object.assign(new InvestigateMsgVo(), message);
      // The manager gets the log before the event goes out, and both receive the same object.
      warfare.addInvestigatelogData(log);
      this.dispatcherEvent(EventName.SHOW_INVESTIGATE_LOG_TIPS, log);
    });
    socket.addMsgListener(M_MAP_DETECT_LOG_DELETE, (message) => {
      warfare.deleteDetectLog(message);
      // Scouting logs have a fixed tab, so nothing needs to be remembered between request and
      // answer.
      this.dropMarks(MailPanelTabType.INVESTIGATE, message.list);
    });
  }

  override clear(): void {
    this.deletingFrom = null;
  }

  /**
   * Changes the local marks first, then informs listeners and the mail icon, and finally tells the
   * server, without waiting for an answer.
   */
  private markRead(logs: BusData['SEND_BATTLE_LOG_BUBBLE']): void {
    // The request below takes its type from `logs[0]`, so an empty list has to end here.
    if (!logs.length) return;
    for (const [tab, id] of logs) this.warfare.delFightLogBubble(tab, id);
    this.dispatcherEvent(EventName.UPDATE_BATTLE_LOG_BUBBLE);
    this.warfare.refreshMainUIFightLogBubbleState();
    const list = logs.map(([tab, id]) => readMarkOf(tab, id));
    // One type covers the whole request, so the logs of one call must belong to tabs of the same
    // log type.
    this.socket.request(C_MAP_BATTLE_LOG_BUBBLE, { type: MapConst.getLogTypeByTabIndex(logs[0][0]), list });
  }

  private onDeleted({ list }: M_MAP_BATTLE_LOG_DELETE): void {
    const ids = list.map(String);
    this.warfare.deleteLog(ids);
    // Without a remembered tab only the logs are deleted, since no marks can be built. The
    // comparison with null lets a tab numbered 0 count.
    if (this.deletingFrom !== null) this.dropMarks(this.deletingFrom, ids);
    this.deletingFrom = null;
  }

  /**
   * Removes the marks here and on the server. For tab 3 and the ids 7 and 9 the list sent is `3|7`
   * and `3|9`.
   */
  private dropMarks(tab: number, ids: readonly (string | number)[]): void {
    for (const id of ids) this.warfare.deleteFightLogBubbleData(tab, id);
    const list = ids.map((id) => readMarkOf(tab, id));
    this.socket.request(C_MAP_BATTLE_LOG_BUBBLE_DELETE, { list, type: MapConst.getLogTypeByTabIndex(tab) });
  }

  private onSharedLog({ logs: [first], playerId, campId }: M_GET_MAP_BATTLE_LOG): void {
    // An empty `logs` leaves `first` undefined, and the player is told instead of being shown a
    // panel.
    if (!first) {
      Message.say(TEXT_LOG_GONE);
      return;
    }
    const log = new MapFightReportVo(first);
    log.isShowShare = false;
    // The sharer's ids stand beside the log in the message. They have to be set before the
    // dispatch, so that the opened panel can read them.
    log.belongPlayerId = playerId.toString();
    log.belongCampId = campId.value;
    const opening = reportEventOf(log);
    // Kinds without a details panel yield null, and then nothing opens.
    if (opening) this.dispatcherEvent(opening, log);
  }
}
