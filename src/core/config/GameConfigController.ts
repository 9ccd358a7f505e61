import { reportFault } from '#engine/base/fault';
import { ResourceManager } from '#engine/res/ResourceManager';
import { guarded } from '#engine/time/guarded';
import { Controller } from '../bus/Controller';
import { RESProxy } from '../res/RESProxy';
import { GameManager } from '../state/GameManager';
import { readTables } from './readTables';
import { parserOf, type Table, type TableParser, tableNames } from './tables';
import { TABLES } from './tablesResource';

/** The loading bar's position when the tables are loaded, and how far it moves while they are read. */
const BEGIN = 0.7;
const WAY = 0.29;

/** Gives every feature its configuration tables, once they are loaded. */
export class GameConfigController extends Controller {
  /** Sent on the bus with the loading bar's position, from 0 to 1. */
  static readonly PROGRESS = 'CONFIG_PROGRESS';
  /** Sent on the bus if the tables are damaged. The game can't start before they are loaded again. */
  static readonly DAMAGED = 'CONFIG_DAMAGED';

  /** The reading of the tables, running or done. Null before it has begun. */
  private reading: Promise<void> | null = null;
  private decoding = false;

  override listNotification(): void {
    GameManager.getInstance().addEventListener(GameManager.LOADED_MUST_RES, this.decodeAll, this);
  }

  /**
   * Passes a table to the parser that is registered for it. If the parser can't read some rows, only those are left
   * out.
   */
  decode(name: string, table: Table): void {
    const parser = parserOf(name);
    if (!parser) return;
    try {
      parser(table);
    } catch (error) {
      reportFault(error, `table "${name}"`);
      guarded(parser, null, [readableRows(parser, table)], `table "${name}" without these rows`);
    }
  }

  /** Reads the tables during the login, so that the player waits less after it. */
  readAhead(): void {
    this.reading ??= this.read();
    // An error is ignored here. It is reported when the game needs the tables.
    this.reading.catch(() => {});
  }

  private decodeAll(): void {
    const game = GameManager.getInstance();
    if (this.decoding || game.isDecodedConfig) return;
    this.decoding = true;
    this.reading ??= this.read();
    this.reading
      .finally(() => {
        this.decoding = false;
      })
      .then(
        () => {
          game.isDecodedConfig = true;
        },
        (error) => this.refuse(error),
      );
  }

  private refuse(error: unknown): void {
    reportFault(error, TABLES);
    this.reading = null;
    ResourceManager.getInstance().discard(TABLES);
    GameManager.getInstance().isLoadedMustRes = false;
    this.dispatcherEvent(GameConfigController.DAMAGED);
  }

  private async read(): Promise<void> {
    const packed = RESProxy.getInstance().getRes<Uint8Array<ArrayBuffer>>(TABLES);
    if (!packed) throw new Error('not loaded');
    const tell = (value: number) => this.dispatcherEvent(GameConfigController.PROGRESS, value);
    const names: string[] = [];
    const take = (name: string, table: Table) => {
      names.push(name);
      this.decode(name, table);
    };
    await readTables(packed, take, (part) => tell(BEGIN + WAY * part));
    if (!names.length) tell(1);
    tellStrays(names);
  }
}

/** Finds the rows that the parser can read. Each row is tested as a table of its own. */
function readableRows(parser: TableParser, table: Table): Table {
  const unreadable: string[] = [];
  const rows = Object.entries(table).filter(([id, row]) => {
    try {
      parser({ [id]: row });
      return true;
    } catch {
      unreadable.push(id);
      return false;
    }
  });
  console.log('rows that cannot be read:', unreadable.join(', '));
  return Object.fromEntries(rows);
}

/**
 * Logs tables without a parser, and parsers without a table. Without this, a misspelt name would only be noticed when a
 * feature has no data.
 */
function tellStrays(names: readonly string[]): void {
  const unread = names.filter((name) => !parserOf(name));
  const missing = tableNames().filter((name) => !names.includes(name));
  if (unread.length) console.log('tables that nobody reads:', unread.join(', '));
  if (missing.length) console.log('tables that are missing:', missing.join(', '));
}
