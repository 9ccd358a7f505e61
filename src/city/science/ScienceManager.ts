/*
 * Keeps one record for each row of the science table, carrying the level and the queue that the
 * server has reported. Messages find their record by science id and are read into it in place, so
 * a holder of the record sees the new values. Queues find theirs by queue id instead. Changes from
 * the server end in `countWorkItem`, which derives the bars over the academy afresh from the
 * records. The lists for the windows are new arrays, but they hold these same records.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { Manager } from '#core/state/Manager';
import { type BuildWorkVo, MainCityManager } from '#maincity/city/MainCityManager';
import { QueueManager } from '../queue/QueueManager';
import type { QueueVo } from '../queue/QueueVo';
import type { ScienceInfoMsgVo } from './messages';
import { ScienceConfigVo, type ScienceRow } from './ScienceConfigVo';
import { ScienceInfoVo } from './ScienceInfoVo';

/** The academy's sciences, and the player's level in each. */
export class ScienceManager extends Manager {
  static readonly SCIENCE_MAX_QUEUE_COUNT = 'SCIENCE_MAX_QUEUE_COUNT';

  /**
   * The table belongs to the game and not to the player, so it outlives a logout, while `made` is
   * dropped.
   */
  private rows = this.kept<Readonly<Record<string, ScienceRow>>>({});
  /** Created on first use. After a logout they are created again, so that the next player doesn't see old levels. */
  private made: ScienceInfoVo[] | null = null;
  private isCanUpgrade = true;
  private queueCount = 0;

  /**
   * The records are dropped along with the old table, because they were filled from its rows.
   * Levels and queues are gone with them until the server reports them again.
   */
  parseScienceData(table: Readonly<Record<string, ScienceRow>>): void {
    this.rows = table;
    this.made = null;
  }

  /** Sorted by id. */
  get sciences(): readonly ScienceInfoVo[] {
    // JavaScript lists integer keys in ascending order, whatever the order of insertion: rows
    // added as 201, 101 come out as 101, 201. That gives the sorting without a sort.
    this.made ??= Object.keys(this.rows).map((id) => this.fill(new ScienceInfoVo(), Number(id)));
    return this.made;
  }

  get maxScienceQueueCount(): number {
    return this.queueCount;
  }

  set maxScienceQueueCount(count: number) {
    this.queueCount = count;
    this.dispatchEventWith(ScienceManager.SCIENCE_MAX_QUEUE_COUNT);
  }

  /**
   * Makes a new record at each call, without the player's level, so changes to it don't reach
   * `sciences`. An id without a row gives null.
   */
  getScienceConfigVo(id: number): ScienceConfigVo | null {
    return this.rows[id] ? this.fill(new ScienceConfigVo(), id) : null;
  }

  getScienceInfoVoById(id: number): ScienceInfoVo | null {
    return this.sciences.find((science) => science.id === id) ?? null;
  }

  /**
   * Expects the id of a real queue. Sciences without a research carry 0, so 0 would match the
   * first of those.
   */
  getScienceInfoVoQueueID(queueId: number): ScienceInfoVo | null {
    return this.sciences.find(({ queueID }) => queueID === queueId) ?? null;
  }

  setScienceInfoVoArr(list: readonly ScienceInfoMsgVo[]): void {
    for (const message of list) this.recordOf(message)?.parseMsgVo(message);
    this.countWorkItem();
  }

  updateScienceInfoVo(message: ScienceInfoMsgVo): void {
    const science = this.recordOf(message);
    if (!science) return;
    // The old values are taken out before `parseMsgVo` overwrites them. Going from 3 to 4 sends
    // `curLv` 3 and `nextLv` 4; after the parsing, both would read 4 and no notice would open. A
    // record that isn't known yet has no old level to compare, so it is filled silently.
    const { iconUrl, name, level: curLv, isKnown } = science;
    const nextLv = message.level.value;
    if (isKnown && curLv < nextLv) {
      GameDispatcher.send(EventName.OPEN_UPLV_SUCCESS_VIEW, { iconUrl, name, curLv, nextLv });
    }
    science.parseMsgVo(message);
    this.countWorkItem();
    GameDispatcher.send(EventName.UPDATE_SCIENCE_STUDY);
    this.isCanUpgrade = true;
  }

  getScieceInfoArr(type: number): ScienceInfoVo[] {
    return this.sciences.filter((science) => science.type === type);
  }

  /**
   * If `showAll` is false, the list has only sciences that can be researched now, or after the academy's next upgrade.
   */
  getScieceInfoArrByPar(type: number, showAll: boolean, includeSoonUnlocked = true): ScienceInfoVo[] {
    const academy = MainCityManager.getInstance().getBuildLvById(MainCityMapId.SCIENCE);
    if (!academy) return [];
    // With the academy at level 3, a locked science that needs level 4 is listed, and one that
    // needs 5 isn't. Unlocked sciences drop out at their top level.
    const isAhead = ({ isUnlocked, isAtTop, buildLv }: ScienceInfoVo) =>
      isUnlocked ? !isAtTop : includeSoonUnlocked && buildLv <= academy.level + 1;
    return this.getScieceInfoArr(type)
      .filter((science) => showAll || isAhead(science))
      .sort(this.sortScienceInfoVo);
  }

  /**
   * A difference of 0 passes the decision on to the next criterion: running researches first, as
   * their queue id is above 0, then unlocked before locked, then the lower academy level, then the
   * lower id.
   */
  sortScienceInfoVo(a: ScienceInfoVo, b: ScienceInfoVo): number {
    return b.queueID - a.queueID || b.status - a.status || a.buildLv - b.buildLv || a.id - b.id;
  }

  /**
   * Finds the science by its `queueID`, so that has to be set already. If no science carries the
   * id, nothing is linked, but the bars are still updated.
   */
  setScienceQueue(attach: boolean, queue: QueueVo): void {
    const science = this.getScienceInfoVoQueueID(queue.queueId);
    if (science) science.queueVo = attach ? queue : null;
    this.countWorkItem();
  }

  /**
   * Call this when the server has sent a new list of queues. Its records are new, and queues that have ended are
   * missing.
   */
  relinkQueues(): void {
    // The list is a filtered copy, so clearing a `queueVo` on the way doesn't make the loop skip a
    // science.
    for (const science of this.getScienceQueueVoList()) {
      science.queueVo = QueueManager.getInstance().getQueueVo(science.queueID);
    }
    this.countWorkItem();
  }

  /** Updates the progress bars over the academy. */
  countWorkItem(): void {
    const id = MainCityMapId.SCIENCE;
    const work = this.sciences.flatMap(({ queueVo }): BuildWorkVo[] => {
      if (!queueVo) return [];
      const { queueId, startTime, endTime } = queueVo;
      return [{ id, isWoorking: true, queueId, startTime, endTime }];
    });
    // An empty list is sent too. Without it, the bar of the last finished research would stay.
    GameDispatcher.send(EventName.BUILD_WORK_UPDATE, { [id]: work });
  }

  get hasScienceStudying(): boolean {
    return this.sciences.some(({ isStudying }) => isStudying);
  }

  /**
   * With several researches running, this is the one with the lowest science id, not the one that
   * ends first.
   */
  getScienceQueueVo(): ScienceInfoVo | null {
    return this.getScienceQueueVoList()[0] ?? null;
  }

  /** The sciences that have a queue. */
  getScienceQueueVoList(): ScienceInfoVo[] {
    return this.sciences.filter(({ queueVo }) => queueVo);
  }

  /** False while the server finishes a research for gold. */
  getIsCanUpgrade(): boolean {
    return this.isCanUpgrade;
  }

  setIsCanUpgrade(flag: boolean): void {
    this.isCanUpgrade = flag;
  }

  private fill<Record extends ScienceConfigVo>(record: Record, id: number): Record {
    record.parseData(id, this.rows[id]);
    return record;
  }

  private recordOf({ id }: ScienceInfoMsgVo): ScienceInfoVo | null {
    const science = this.getScienceInfoVoById(id.value);
    if (!science) console.warn(`The server knows science ${id.value}, and the configuration doesn't`);
    return science;
  }
}
