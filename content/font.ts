// The font that the client draws its texts with.
import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { fontFile } from './brush/canvas';
import { textsIn } from './textsIn';

/** The byte ranges of the common characters in GB 2312. Rare ones follow after them. */
const COMMON = { rows: [0xb0, 0xd7], cells: [0xa1, 0xfe] } as const;

/** The characters of all our own texts, and the common ones, in which players write to each other. */
export function characters(): string {
  const found = new Set(['src', 'theme', 'content', 'sandbox'].flatMap((folder) => [...textsIn(folder)]).join(''));
  const { rows, cells } = COMMON;
  const codes = new TextDecoder('gb18030');
  for (let row = rows[0]; row <= rows[1]; row++) {
    for (let cell = cells[0]; cell <= cells[1]; cell++) found.add(codes.decode(new Uint8Array([row, cell])));
  }
  return [...found].sort().join('');
}

/**
 * Leaving out rare characters makes the file much smaller; phones draw those with a font of their own. WOFF2 would save
 * another quarter, but packing it takes ten seconds.
 */
export function cutFont(text: string): Promise<Buffer> {
  return subsetFont(readFileSync(fontFile('Song')), text, { targetFormat: 'woff' });
}
