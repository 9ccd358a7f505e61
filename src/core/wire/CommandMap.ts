import { single } from '#engine/base/single';
import type { BaseCmd, CommandClass } from './BaseCmd';
import type { BaseMsg, MessageClass } from './BaseMsg';

/** Knows the class of every message that somebody waits for. */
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

  /** A new message of the class with that id, or null when nobody waits for it. */
  getMsg(id: number): BaseMsg | null {
    const Class = this.messages.get(id);
    return Class ? new Class() : null;
  }

  /** The one shared command of a class, for senders that don't make their own. */
  getCmd<Command extends BaseCmd>(Class: CommandClass<Command>): Command {
    let command = this.commands.get(Class.CMD);
    if (!command) {
      command = new Class();
      this.commands.set(Class.CMD, command);
    }
    return command as Command;
  }
}
