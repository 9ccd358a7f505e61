import { reportFault } from '#engine/base/fault';
import { guarded } from '#engine/time/guarded';
import { Controller } from '../bus/Controller';
import { RESProxy } from '../res/RESProxy';
import { GameManager } from '../state/GameManager';
import { readTables } from './readTables';
import { parserOf } from './tables';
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

  /** Hands a table to whoever has registered for it. */
  decode(name: string, table: unknown): void {
    const parser = parserOf(name);
    // A feature that can't read its table leaves the others theirs.
    if (parser) guarded(parser, null, [table], `table "${name}"`);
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
    RESProxy.getInstance().destroyRes(TABLES, true);
    GameManager.getInstance().isLoadedMustRes = false;
    this.dispatcherEvent(GameConfigController.DAMAGED);
  }

  private async read(): Promise<void> {
    const packed = RESProxy.getInstance().getRes<Uint8Array<ArrayBuffer>>(TABLES);
    if (!packed) throw new Error('not loaded');
    const tell = (value: number) => this.dispatcherEvent(GameConfigController.PROGRESS, value);
    const take = (name: string, table: unknown) => this.decode(name, table);
    const count = await readTables(packed, take, (part) => tell(BEGIN + WAY * part));
    if (!count) tell(1);
  }
}
