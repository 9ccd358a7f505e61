import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';

/** The card that is shown at the start of a chapter. */
export class ChapterNotifyCfgVo {
  /** The main task that ends the previous chapter. */
  taskId = 0;
  /** The picture with the chapter's name. */
  name = '';
  /** Ids of texts: the chapter's title, and what the player has to do. */
  nameDesc = 0;
  needDesc: readonly number[] = [];
  /** What the chapter unlocks: pictures, and the ids of the texts with their names. */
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
