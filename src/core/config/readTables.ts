import { ByteArray } from '#engine/bytes/ByteArray';
import { Slice } from './Slice';
import type { Table } from './tables';
import { Unpacker } from './Unpacker';

/** In the file, each table has a name with an ending of this many characters, such as ".json". */
const ENDING = 5;
/** Milliseconds in which the first progress can be drawn. */
const FIRST_PAUSE = 2;

/**
 * Unpacks the tables and passes them to `take` one after another, with pauses for the frames. `progress` is called with
 * the share that is done. Rejects at the first damaged table.
 */
export async function readTables(
  packed: Uint8Array<ArrayBuffer>,
  take: (name: string, table: Table) => void,
  progress: (part: number) => void = () => {},
): Promise<void> {
  const slice = new Slice(() => progress(source.part));
  const source = new Unpacker(packed, slice);
  const next = async (size: number) => {
    const bytes = new ByteArray(await source.read(size));
    bytes.littleEndian = true;
    return bytes;
  };
  progress(0);
  await slice.pause(FIRST_PAUSE);
  while (await source.hasMore()) {
    await slice.next();
    const nameSize = (await next(2)).readUnsignedShort();
    const name = (await next(nameSize)).readText(nameSize).slice(0, -ENDING);
    const size = (await next(4)).readInt();
    // An empty table may be written as null.
    take(name, JSON.parse((await next(size)).readText(size)) ?? {});
  }
}
