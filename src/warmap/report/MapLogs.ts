import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MailPanelTabType as Tab } from '#core/const/MailPanelTabType';
import { isNormalResPoint, MapType } from '#core/const/MapType';
import type { EventDispatcher } from '#engine/events/EventDispatcher';
import { MailManager } from '#social/mail/MailManager';
import type { InvestigateMsgVo } from '../scout/messages';
import { MapBattleLogType, MapConst } from '../tile/MapConst';
import { MapFightReportVo } from './MapFightReportVo';
import type { M_MAP_BATTLE_LOG_BUBBLE, MapReportMsgVo } from './messages';
import { isDecided } from './viewer';

const NO_TAB = -1;
const LOG_TABS = [Tab.MONSTER, Tab.COLLECT, Tab.FIGHT, Tab.INVESTIGATE];
const WILD: readonly number[] = [MapType.MONSTER, MapType.NANBAN, MapType.FAMOUS_BOSS];
const CONTESTED: readonly number[] = [MapType.PLAYER, MapType.CITY_RES, MapType.ROYAL_RES, MapType.SEIZE];

/** The text with which the server remembers that a log has been read. */
export const readMarkOf = (tab: number, id: string | number): string => `${tab}|${id}`;

/** The logs of battles and scouts, and which of them have been read. */
export class MapLogs {
  battleLogShareCount = 0;
  /** True until the first list of battle logs has come. */
  isFirst = true;

  private readonly logs = new Map<string, MapFightReportVo>();
  private scoutLogs: readonly InvestigateMsgVo[] = [];
  /** The marks of read logs for each `MapBattleLogType`. */
  private readonly readMarks = new Map<number, Set<string>>();

  constructor(private readonly manager: EventDispatcher) {}

  /**
   * After a reconnection the server sends all logs again. Only a log that the client doesn't know yet is reported as
   * new.
   */
  updateFightLog(list: readonly MapReportMsgVo[]): void {
    const logs = list.map((log) => new MapFightReportVo(log));
    const isNews = !this.isFirst && logs.length === 1 && !this.logs.has(logs[0].fightId);
    for (const log of logs) this.logs.set(log.fightId, log);
    this.isFirst = false;
    if (isNews) this.manager.dispatchEventWith(EventName.MAP_FIGHT_LOG_ADD, false, logs[0]);
    this.refreshMainUIFightLogBubbleState();
  }

  /** The tab of the mail that lists this log. */
  getFightLogIndex(log: MapFightReportVo): number {
    const { type, targetName, isFieldBossType, wasFought, awards } = log;
    if (isFieldBossType || WILD.includes(type)) return Tab.MONSTER;
    if (CONTESTED.includes(type)) return Tab.FIGHT;
    if (type !== MapType.VILLAGE && !isNormalResPoint(type)) return NO_TAB;
    if (!wasFought && (isDecided(log) || awards.length)) return Tab.COLLECT;
    return type === MapType.VILLAGE && !targetName ? Tab.MONSTER : Tab.FIGHT;
  }

  /** The newest first. */
  getFightLogs(tab: number): MapFightReportVo[] {
    const listed = [...this.logs.values()].filter((log) => this.getFightLogIndex(log) === tab);
    return listed.reverse().sort((a, b) => b.time - a.time);
  }

  deleteLog(fightIds: readonly string[]): void {
    for (const id of fightIds) this.logs.delete(id);
    GameDispatcher.send(EventName.BATTLE_LOG_DELETE_UPDATE);
    this.refreshMainUIFightLogBubbleState();
  }

  updateInvestigatelogData(list: readonly InvestigateMsgVo[]): void {
    this.scoutLogs = [...list].sort((a, b) => b.lookTime - a.lookTime);
    GameDispatcher.send(EventName.UPDATE_INVESTIGATE_LOG);
    this.refreshMainUIFightLogBubbleState();
  }

  addInvestigatelogData(log: InvestigateMsgVo): void {
    this.updateInvestigatelogData([log, ...this.scoutLogs.filter(({ id }) => id !== log.id)]);
  }

  deleteDetectLog({ list }: { readonly list: readonly number[] }): void {
    this.updateInvestigatelogData(this.scoutLogs.filter(({ id }) => !list.includes(id)));
  }

  /** The newest first. */
  getInvestigatelogData(): readonly InvestigateMsgVo[] {
    return this.scoutLogs;
  }

  getInvestigatelogDataById(logId: number): InvestigateMsgVo | null {
    return this.scoutLogs.find(({ id }) => id === logId) ?? null;
  }

  updateFightLogBubbleMap(message: Pick<M_MAP_BATTLE_LOG_BUBBLE, 'logs'>): void {
    for (const kind of Object.values(MapBattleLogType)) this.readMarks.set(kind, new Set());
    this.updateFightLogBubbleUpdateMap(message);
  }

  updateFightLogBubbleUpdateMap({ logs }: Pick<M_MAP_BATTLE_LOG_BUBBLE, 'logs'>): void {
    for (const { type, cachelist } of logs) this.readMarks.set(type.value, new Set(cachelist));
    GameDispatcher.send(EventName.UPDATE_BATTLE_LOG_BUBBLE);
    this.refreshMainUIFightLogBubbleState();
  }

  /** Marks the log as read. */
  delFightLogBubble(tab: number, id: string | number): void {
    const marks = this.marksOf(tab) ?? new Set();
    this.readMarks.set(MapConst.getLogTypeByTabIndex(tab), marks.add(readMarkOf(tab, id)));
  }

  /** Forgets the mark of a deleted log. */
  deleteFightLogBubbleData(tab: number, id: string | number): void {
    this.marksOf(tab)?.delete(readMarkOf(tab, id));
  }

  /** Returns 1 if the log is unread, and 0 otherwise. */
  getFightLogBubbleStateByFightId(tab: number, id: string | number): number {
    return Number(!this.marksOf(tab)?.has(readMarkOf(tab, id)));
  }

  /** Whether the tab has an unread log. Until the server has sent the marks, all logs count as unread. */
  getFightLogBubbleStateByIndex(tab: number): boolean {
    const ids: (string | number)[] =
      tab === Tab.INVESTIGATE
        ? this.scoutLogs.map(({ id }) => id)
        : this.getFightLogs(tab).map(({ fightId }) => fightId);
    return !this.marksOf(tab) || ids.some((id) => this.getFightLogBubbleStateByFightId(tab, id));
  }

  getFightLogBubbleState(): number {
    return Number(LOG_TABS.some((tab) => this.getFightLogBubbleStateByIndex(tab)));
  }

  refreshMainUIFightLogBubbleState(): void {
    MailManager.getInstance().updateMailTipsIcon();
  }

  private marksOf(tab: number): Set<string> | undefined {
    return this.readMarks.get(MapConst.getLogTypeByTabIndex(tab));
  }
}
