/*
 * Checks the two searches for faulty ids on short texts held in memory, without reading the
 * project's files. The first test covers ids shared by classes, the second covers text ids that
 * have no words.
 */
import { expect, test } from 'vitest';
import { findUnwordedTexts } from './textIds';
import { findSharedIds } from './wireIds';

test('an id may serve one message and one command', () => {
  const wire = (name: string, id: string) => `class ${name} {\n  static readonly ${id};\n}\n`;
  const files = [
    { file: 'a.ts', text: wire('M_A', 'MSG = 7') + wire('C_A', 'CMD = 7') },
    { file: 'b.ts', text: wire('M_B', 'MSG = 8') + wire('C_B', 'CMD = 7') },
  ];
  expect(findSharedIds(files)).toEqual(['b.ts(5): C_B shares the command id 7 with C_A in a.ts(5)']);
});

// Only 5000 has configured words and only 3 has built-in ones. The two lists are separate, so
// `getStaticLanguage(5000)` is a fault.
test.each<[code: string, unworded: number[]]>([
  ['getLanguage(5000, 5001); getLanguage(5002); getLanguage(0);', [5002]],
  ['<Label x="5001" textId="5002"/>', [5002]],
  ['const NONE = 5001; getLanguage(level > 9 ? NONE : 5002);', [5001, 5002]],
  ['const BY_KIND = { 1: 5000, [Kind.B]: 5001 }; getLanguage(BY_KIND[7] ?? 5002);', [5001, 5002]],
  ['const LOOK = { size: 20, word: 5001 }; getLanguage(LOOK.word);', [5001]],
  ["import { FAR } from './other'; getLanguage(FAR);", [5009]],
  ['const text = LanguageUtil.getLanguage; text(5001); this.text(5002);', [5001]],
  ['const TEXT_ASK = 5001; const TEXT_COLOR = 16777215; const SOUND = 5002; ask(TEXT_ASK);', [5001]],
  ['const TEXT_FIRST = 5001; getLanguage(TEXT_FIRST + kind); getLanguage(this.texts?.[1] ?? idOf(4));', []],
  ['const TEXT_OK = 3; getStaticLanguage(TEXT_OK); getStaticLanguage(5000);', [5000]],
])('texts without words in %s', (text, unworded) => {
  const files = [
    { file: 'view.ts', text },
    { file: 'src/other.ts', text: 'export const FAR = 5009;' },
  ];
  const faults = findUnwordedTexts(files, { configured: { 5000: '好' }, builtIn: { 3: '确定' } });
  // A fault worded differently becomes NaN here and fails the comparison.
  expect(faults.map((fault) => Number(/(\d+) has no words/.exec(fault)?.[1]))).toEqual(unworded);
});
