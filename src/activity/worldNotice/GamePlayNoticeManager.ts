/*
 * Turns the event table into notices, finds them by type and lists those of today. Before
 * `parseConfig` has run, lookups give null and the list is empty.
 */
import { Manager } from '#core/state/Manager';
import { GamePlayNoticeConfigVo, type NoticeRow, GamePlayNoticeState as State } from './GamePlayNoticeConfigVo';

/** The order in the window: running events come first, finished ones last. */
const GROUPS: readonly (readonly number[])[] = [[State.IN_PROGRESS], [State.NOT_START, State.READY], [State.FINISH]];

export class GamePlayNoticeManager extends Manager {
  private readonly notices = this.kept<GamePlayNoticeConfigVo[]>([]);
  private readonly byType = this.kept(new Map<number, GamePlayNoticeConfigVo>());

  /**
   * Replaces the earlier notices. If two rows share a type, both stay in the list, but the lookup
   * finds the later one.
   */
  parseConfig(rows: Readonly<Record<string, NoticeRow>>): void {
    this.notices.length = 0;
    this.byType.clear();
    for (const row of Object.values(rows)) {
      const notice = new GamePlayNoticeConfigVo();
      notice.setData(row);
      this.notices.push(notice);
      this.byType.set(notice.type, notice);
    }
    this.notices.sort((a, b) => a.sort - b.sort);
  }

  getConfigVoByType(type: number): GamePlayNoticeConfigVo | null {
    return this.byType.get(type) ?? null;
  }

  /** Leaves out events that don't take place today. */
  getCurrentGamePlayTypeList(): GamePlayNoticeConfigVo[] {
    // A state depends on the clock, so it is read once per notice. Otherwise one that changes
    // between two groups could be listed twice or not at all. Within a group the order by `sort`
    // remains.
    const states = new Map(this.notices.map((notice) => [notice, notice.state]));
    return GROUPS.flatMap((group) => this.notices.filter((notice) => group.includes(states.get(notice) as number)));
  }
}
