// The font that the client draws its texts with.
import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { fontFile } from './brush/canvas';
import { textsIn } from './textsIn';

/** Where GB 2312 has the characters that Chinese is mostly written with; those that follow are rare ones. */
const COMMON = { rows: [0xb0, 0xd7], cells: [0xa1, 0xfe] } as const;

/** All that our own texts are written with, and what players may write to each other. */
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
 * Without the rare characters the file is much smaller; a phone has those in a font of its own. WOFF2 would save another
 * quarter, and take ten seconds.
 */
export function cutFont(text: string): Promise<Buffer> {
  return subsetFont(readFileSync(fontFile('Song')), text, { targetFormat: 'woff' });
}
