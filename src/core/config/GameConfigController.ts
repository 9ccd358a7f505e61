import { reportFault } from '#engine/base/fault';
import { ResourceManager } from '#engine/res/ResourceManager';
import { guarded } from '#engine/time/guarded';
import { Controller } from '../bus/Controller';
import { RESProxy } from '../res/RESProxy';
import { GameManager } from '../state/GameManager';
import { readTables } from './readTables';
import { parserOf, type Table, type TableParser, tableNames } from './tables';
import { TABLES } from './tablesResource';

/** Where the loading bar stands when the tables are loaded, and how far it goes while they are decoded. */
const BEGIN = 0.7;
const WAY = 0.29;

/** Gives every feature its configuration tables, once they are loaded. */
export class GameConfigController extends Controller {
  /** On the global bus: where the loading bar stands now, from 0 to 1. */
  static readonly PROGRESS = 'CONFIG_PROGRESS';
  /** On the global bus: the tables are damaged, and the game can't start before they are loaded anew. */
  static readonly DAMAGED = 'CONFIG_DAMAGED';

  /** The tables are being read, or have been. */
  private reading: Promise<void> | null = null;
  private decoding = false;

  override listNotification(): void {
    GameManager.getInstance().addEventListener(GameManager.LOADED_MUST_RES, this.decodeAll, this);
  }

  /** Hands a table to whoever has registered for it; a row that he can't read costs him that row alone. */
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

  /** They are loaded, and the player is still at the login: what is read by then he needn't wait for. */
  readAhead(): void {
    this.reading ??= this.read();
    // Damaged tables are of no interest before the game waits for them.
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

/** A parser takes a table of one row as well, so that each can be tried by itself. */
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

/** A misspelt name would otherwise only show in a feature that stays empty. */
function tellStrays(names: readonly string[]): void {
  const unread = names.filter((name) => !parserOf(name));
  const missing = tableNames().filter((name) => !names.includes(name));
  if (unread.length) console.log('tables that nobody reads:', unread.join(', '));
  if (missing.length) console.log('tables that are missing:', missing.join(', '));
}
