/** A command as the console lists it. */
export interface GmCommand {
  /** The group that it belongs to. */
  readonly module: string;
  readonly desc: string;
  /** Its name in Latin letters, then what its numbers mean: `add prop 物品编号 数量`. */
  readonly cmd: string;
  readonly example: string;
}

/** What is wrong with a line, in words for the player who typed it. */
export class GmMistake extends Error {}

const nameOf = (line: string) => /^[a-z_ ]*/i.exec(line)![0].trim().replace(/ +/g, ' ');

export class GmCommands {
  private readonly byName = new Map<string, { command: GmCommand; run: (...numbers: number[]) => void }>();

  get list(): GmCommand[] {
    return [...this.byName.values()].map(({ command }) => command);
  }

  add(command: GmCommand, run: (...numbers: number[]) => void): void {
    const name = nameOf(command.cmd);
    if (this.byName.has(name)) throw new Error(`there is a GM command "${name}" already`);
    this.byName.set(name, { command, run });
  }

  run(line: string): void {
    const name = nameOf(line);
    const known = this.byName.get(name);
    if (!known) throw new GmMistake(`没有这个命令：${line}`);
    const numbers = line.trim().split(/\s+/).slice(name.split(' ').length).map(Number);
    // A function's length leaves out the parameters that have a default.
    if (numbers.length < known.run.length || !numbers.every((number) => Number.isInteger(number) && number >= 0)) {
      throw new GmMistake(`用法：${known.command.cmd}`);
    }
    known.run(...numbers);
  }
}
