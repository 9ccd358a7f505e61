/*
 * Joins the server's records with the rows of the table and keeps one achievement for each series.
 * The table has to be there before the messages, since a record looks up its row at the moment it
 * is stored. After storing, an event tells the views and the bubble to read the state again.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { type AchievementRow, AchievementVo, achievementId } from './AchievementVo';
import { type AchievementMsgVo, AchievementState, type M_ACHIEVEMENT } from './messages';

const { IN_PROGRESS, REACHED, COMPLETED } = AchievementState;
/**
 * The position in this list is the sort key, so achievements with a waiting award come first,
 * although REACHED is 1 and IN_PROGRESS is 0.
 */
const ORDER: readonly number[] = [REACHED, IN_PROGRESS, COMPLETED];

/** The player's current achievement in each series. */
export class AchievementManager extends Manager {
  private rows: Readonly<Record<string, AchievementRow>> = this.kept({});
  private readonly byType = new Map<number, AchievementVo>();

  parseConfigData(table: Readonly<Record<string, AchievementRow>>): void {
    this.rows = table;
  }

  get tabList(): number[] {
    return [...new Set(Object.values(this.rows).map(({ tab }) => tab))].sort((a, b) => a - b);
  }

  parseAchievementMsg({ achievementList }: M_ACHIEVEMENT): void {
    // Records without a row are skipped here. Series that the message doesn't name keep their
    // entries.
    for (const record of achievementList) if (this.rowOf(record)) this.store(record);
    GameDispatcher.send(EventName.ACHIEVEMENT_UPDATE);
  }

  /**
   * Claims have no answer of their own. A claim has succeeded if a series that was reached moves on to its next
   * achievement.
   */
  parseAchievementUpdateMsg(record: AchievementMsgVo): void {
    // Has to be read before `store` replaces the entry, or the old state would be lost.
    const before = this.byType.get(record.type.value);
    const now = this.store(record);
    // If id 3 was reached, a record with id 4 that isn't COMPLETED proves the claim. The last
    // achievement keeps its id and becomes COMPLETED instead. A repeated record with id 3 and
    // REACHED is no claim and ends in the last branch.
    if (before?.state === REACHED && (now.state === COMPLETED ? now.id === before.id : now.id > before.id)) {
      GameDispatcher.send(EventName.ACHIEVEMENT_GET_AWARD_SUCCESS, before);
    } else if (before && before.state !== REACHED && now.state === REACHED) {
      GameDispatcher.send(EventName.ACHIEVEMENT_REACH, now);
    } else GameDispatcher.send(EventName.ACHIEVEMENT_UPDATE_SINGLE, now);
  }

  /**
   * Contains the series of all tabs, in a new array, so sorting doesn't touch the map.
   */
  getAchievementListByTab(): AchievementVo[] {
    return [...this.byType.values()].sort(this.compare);
  }

  getAchievementVoByType(type: number): AchievementVo | null {
    return this.byType.get(type) ?? null;
  }

  /**
   * Doesn't use `this`, so `sort` can take it unbound. Equal states are ordered by ascending
   * series.
   */
  compare(a: AchievementVo, b: AchievementVo): number {
    return ORDER.indexOf(a.state) - ORDER.indexOf(b.state) || a.type - b.type;
  }

  checkHasAward(): boolean {
    return [...this.byType.values()].some(({ state }) => state === REACHED);
  }

  checkHasAwardByTab(tab: number): boolean {
    return [...this.byType.values()].some((vo) => vo.tab === tab && vo.state === REACHED);
  }

  checkAchievementBubble(): boolean {
    return SystemOpenManager.getInstance().isSystempOpen(SystemIconID.ACHIEVEMENT_ICON) && this.checkHasAward();
  }

  /**
   * Series 3 and place 12 lead to the key 3012.
   */
  private rowOf({ type, id }: AchievementMsgVo): AchievementRow | undefined {
    return this.rows[achievementId(type.value, id.value)];
  }

  private store(record: AchievementMsgVo): AchievementVo {
    const vo = new AchievementVo(record, this.rowOf(record));
    this.byType.set(vo.type, vo);
    return vo;
  }
}
