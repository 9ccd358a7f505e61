import { Slice } from '#core/config/Slice';
import { Unpacker } from '#core/config/Unpacker';
import { readUtf8 } from '#engine/bytes/utf8';
import { ResourceManager } from '#engine/res/ResourceManager';
import type { MapConfig } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';

const NAME = 'map_xx';
/** The file begins with the text's length in four bytes. They are big-endian, unlike those of the tables. */
const HEAD = 4;

/** Unpacks the file in short slices, since the city is being built at the same time. */
async function unpack(packed: Uint8Array<ArrayBuffer>): Promise<MapConfig> {
  const source = new Unpacker(packed, new Slice(() => {}));
  const head = await source.read(HEAD);
  const length = new DataView(head.buffer, head.byteOffset).getInt32(0);
  return JSON.parse(readUtf8(await source.read(length), 0, length));
}

/** The file with the world's areas, towns and decorations. It is read once in a run. */
export class MapFile {
  isParsed = false;
  /** The running download, shared by the features that ask for the file as the game starts. */
  private coming: Promise<void> | null = null;

  /** Loads the file, if that hasn't been done. After a failed download or a damaged file, the next call tries again. */
  async loadMapXX(): Promise<void> {
    if (this.isParsed || !ResourceManager.getInstance().has(NAME)) return;
    this.coming ??= this.read().catch((reason) => console.warn(`${NAME}: ${reason}`));
    await this.coming;
    this.coming = null;
  }

  private async read(): Promise<void> {
    const resources = ResourceManager.getInstance();
    const file = await resources.load<ArrayBuffer>(NAME);
    const config = await unpack(new Uint8Array(file)).catch((reason) => {
      resources.discard(NAME);
      throw reason;
    });
    resources.release(NAME);
    this.isParsed = true;
    WarfareMapManager.getInstance().land.parseMapConfig(config);
  }
}
