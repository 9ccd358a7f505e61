import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';

/** The card that opens a chapter of the story. */
export class ChapterNotifyCfgVo {
  /** The main task that ends the chapter before. */
  taskId = 0;
  /** The picture of its name. */
  name = '';
  /** Ids of texts: its title, and what it asks of the player. */
  nameDesc = 0;
  needDesc: readonly number[] = [];
  /** What it unlocks: pictures, and the ids of their names. */
  unlockIcon: readonly string[] = [];
  unlockDesc: readonly number[] = [];
}

export class ChapterNotifyManager extends Manager {
  private readonly notices = new ConfigTable(ChapterNotifyCfgVo);

  parseConfig(table: Readonly<Record<string, ChapterNotifyCfgVo>>): void {
    this.notices.parse(Object.fromEntries(Object.values(table).map((row) => [row.taskId, row])));
  }

  getCfgVoByTaskId(taskId: number): ChapterNotifyCfgVo | null {
    return this.notices.get(taskId);
  }
}
