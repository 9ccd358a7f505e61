import { single } from '#engine/base/single';
import type { BaseCmd, CommandClass } from './BaseCmd';
import type { BaseMsg, MessageClass } from './BaseMsg';

/** The classes of all messages that have a listener. */
export class CommandMap {
  private readonly messages = new Map<number, MessageClass>();
  private readonly commands = new Map<number, BaseCmd>();

  static getInstance(): CommandMap {
    return single(CommandMap);
  }

  registerMsg(id: number, Class: MessageClass): void {
    const before = this.messages.get(id);
    if (before && before !== Class)
      console.error(`two message classes have the id ${id}: ${before.name}, ${Class.name}`);
    this.messages.set(id, Class);
  }

  /** Makes a new message for this id; null if it has no listener. */
  getMsg(id: number): BaseMsg | null {
    const Class = this.messages.get(id);
    return Class ? new Class() : null;
  }

  /** The shared command object of a class, for code that doesn't make its own. */
  getCmd<Command extends BaseCmd>(Class: CommandClass<Command>): Command {
    let command = this.commands.get(Class.CMD);
    if (!command) {
      command = new Class();
      this.commands.set(Class.CMD, command);
    }
    return command as Command;
  }
}
