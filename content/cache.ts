// Drawing takes time, so what has been made is kept on disk under what it was made from. All processes share it.
import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Look, seenBy, takeLooks } from './lookUp';

const A_DAY = 24 * 3600 * 1000;

export const digest = (value: unknown): string => createHash('md5').update(JSON.stringify(value)).digest('hex');

/** A kept file's first line: what was looked up while it was drawn, which can't be known beforehand. */
interface Head {
  readonly looks: readonly Look[];
  readonly seen: string;
}

export class Cache {
  private readonly making = new Map<string, Promise<Buffer>>();
  private swept = false;

  constructor(private readonly folder: string) {}

  /** `make` must do its looking up before it first waits. */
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
      // Not made yet, or swept away by another process just now.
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

  /** Every change of a recipe leaves files behind; those of today may still be in use. */
  private sweep(): void {
    if (this.swept) return;
    this.swept = true;
    for (const name of readdirSync(this.folder)) {
      const used = statSync(join(this.folder, name), { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
      if (Date.now() - used > A_DAY) rmSync(join(this.folder, name), { recursive: true, force: true });
    }
  }
}
