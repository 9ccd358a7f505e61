// Drawing takes time, so finished files are kept on disk. A file's name is a hash of all that it was made from. All
// processes share the folder.
import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Look, seenBy, takeLooks } from './lookUp';

const A_DAY = 24 * 3600 * 1000;

export const digest = (value: unknown): string => createHash('md5').update(JSON.stringify(value)).digest('hex');

/**
 * The first line of a kept file: the table values that the drawing looked up. They are known only after it was drawn.
 */
interface Head {
  readonly looks: readonly Look[];
  readonly seen: string;
}

export class Cache {
  private readonly making = new Map<string, Promise<Buffer>>();
  private swept = false;

  constructor(private readonly folder: string) {}

  /** `make` must look up table values before its first `await`; later ones aren't noted. */
  async get(madeFrom: unknown, make: () => Buffer | Promise<Buffer>): Promise<Buffer> {
    const file = join(this.folder, digest(madeFrom));
    const known = this.making.get(file) ?? this.read(file);
    if (known) return known;
    const made = this.write(file, make).finally(() => this.making.delete(file));
    this.making.set(file, made);
    return made;
  }

  private read(file: string): Buffer | null {
    try {
      const content = readFileSync(file);
      const end = content.indexOf('\n');
      const { looks, seen }: Head = JSON.parse(content.toString('utf8', 0, end));
      if (digest(looks.map(seenBy)) !== seen) return null;
      utimesSync(file, new Date(), new Date());
      return content.subarray(end + 1);
    } catch {
      // Not drawn yet, or deleted by another process just now.
      return null;
    }
  }

  private async write(file: string, make: () => Buffer | Promise<Buffer>): Promise<Buffer> {
    takeLooks();
    const made = make();
    const looks = takeLooks();
    const head: Head = { looks, seen: digest(looks.map(seenBy)) };
    const body = await made;
    mkdirSync(this.folder, { recursive: true });
    // Renamed into place, so that nobody reads half a file.
    const draft = `${file}-${randomUUID()}`;
    writeFileSync(draft, Buffer.concat([Buffer.from(`${JSON.stringify(head)}\n`), body]));
    renameSync(draft, file);
    this.sweep();
    return body;
  }

  /** Each change of a recipe leaves old files behind. Only those that nobody has used for a day are deleted. */
  private sweep(): void {
    if (this.swept) return;
    this.swept = true;
    for (const name of readdirSync(this.folder)) {
      const used = statSync(join(this.folder, name), { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
      if (Date.now() - used > A_DAY) rmSync(join(this.folder, name), { recursive: true, force: true });
    }
  }
}
