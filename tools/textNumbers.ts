// Finds a free id for a new text.
import { jsonSources, type Source, TEXTS } from '#content/definitions';

/** Smaller ids are those of texts that servers and tables use too. */
const FIRST_OWN = 7_000_000;
/** Each feature has blocks of this many numbers. */
const BLOCK = 100;

/** The next free number in the feature's last block, or the first of a new block. */
export function freeTextId(feature: string, sources: readonly Source[] = jsonSources()): number {
  const texts = sources.filter(({ table }) => table === TEXTS);
  const idsOf = (files: readonly Source[]) =>
    files.flatMap(({ read }) => Object.keys(read()).map(Number)).filter((id) => id >= FIRST_OWN);
  const taken = new Set(idsOf(texts));
  const own = idsOf(texts.filter(({ file }) => file.startsWith(`content/features/${feature}/`)));
  const blockOf = (id: number) => Math.floor(id / BLOCK);
  const last = Math.max(...own);
  let next = last + 1;
  while (taken.has(next)) next++;
  if (own.length && blockOf(next) === blockOf(last)) return next;
  return BLOCK * (blockOf(Math.max(FIRST_OWN, ...taken)) + 1);
}
