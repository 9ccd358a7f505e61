import { Manager } from '#core/state/Manager';
import type { GmCommandVo } from './GmCommandVo';
import type { GmCommandMsgVo } from './messages';

/** The server's commands for game masters. */
export class GmManager extends Manager {
  /** The commands of each module, in the server's order. */
  cmdDic: ReadonlyMap<string, readonly GmCommandVo[]> = new Map();

  parseCmdData(list: readonly GmCommandMsgVo[]): void {
    const modules = new Map<string, GmCommandVo[]>();
    for (const { module, desc, cmd, example } of list) {
      const commands = modules.get(module) ?? [];
      commands.push({ desc, cmd, example });
      modules.set(module, commands);
    }
    this.cmdDic = modules;
  }
}
