import { readUtf8 } from '#engine/bytes/utf8';
import { inflate } from '#engine/bytes/zlib';
import { ResourceManager } from '#engine/res/ResourceManager';
import type { MapConfig } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';

const NAME = 'map_xx';
/** The text's length stands before it, and unlike those of the tables it is big-endian. */
const HEAD = 4;

function unpack(packed: Uint8Array): MapConfig {
  const bytes = inflate(packed);
  const length = new DataView(bytes.buffer, bytes.byteOffset).getInt32(0);
  return JSON.parse(readUtf8(bytes, HEAD, HEAD + length));
}

/** The file with the world's areas, towns and decorations. It is read once in a run. */
export class MapFile {
  isParsed = false;

  /** A file that didn't come may be asked for again; one that makes no sense leaves the world empty. */
  async loadMapXX(): Promise<void> {
    const resources = ResourceManager.getInstance();
    if (this.isParsed || !resources.has(NAME)) return;
    try {
      this.initMapXX(await resources.load<ArrayBuffer>(NAME));
    } catch (reason) {
      console.warn(`${NAME}: ${reason}`);
    }
  }

  private initMapXX(file: ArrayBuffer): void {
    if (this.isParsed) return;
    this.isParsed = true;
    ResourceManager.getInstance().release(NAME);
    WarfareMapManager.getInstance().parseMapConfig(unpack(new Uint8Array(file)));
  }
}
