/*
 * Keeps the configured entrances and hands out those whose id has a registered mode, so a
 * configured row without a mode is left out.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { pvpModeOf } from './pvpModes';

export class ArenaEntranceConfigVo {
  id = 0;
  funId = 0;
  pic = 0;
  awardList: readonly number[] = [];
  /** The description, as markup. */
  desc = '';
}

export class ArenaEntranceManager extends Manager {
  readonly entries = new ConfigTable(ArenaEntranceConfigVo, 'id');

  getConfigList(): ArenaEntranceConfigVo[] {
    return this.entries.all().filter(({ id }) => pvpModeOf(id));
  }
}
