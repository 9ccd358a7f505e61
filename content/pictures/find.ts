// From a picture's name to its recipe: the exact name, else a family of names, else what its words say.
import { type Draw, type Picture, plain } from '../brush/canvas';
import { quality, TONES } from '../brush/colours';
import { button } from './buttons';
import { FAMILIES } from './families';
import { FEATURES } from './features';
import { chest, flag, nation, tile } from './goods';
import * as mark from './marks';
import { numberOf, textOf, wordsOf } from './naming';
import * as panel from './panels';
import { SHARED } from './shared';

const picture = (w: number, h: number, draw: Draw): Picture => ({ w, h, draw });

/** A frame of a sheet, or a picture with a resource name of its own. */
export function frameOf(name: string, sheet = ''): Picture {
  const bare = name.replace(/_(png|jpg)$/, '');
  const known = SHARED[sheet]?.[bare] ?? FEATURES[sheet]?.[bare];
  if (known) return picture(...known);
  for (const [pattern, make] of FAMILIES) {
    const found = pattern.exec(`${sheet}.${bare}`);
    if (found) return picture(...make(found));
  }
  return byWords(bare);
}

/** Kinds of picture by a word of the name; the first that fits. */
const KINDS: readonly (readonly [words: readonly string[], make: (name: string) => readonly [number, number, Draw]])[] =
  [
    [['btn', 'button'], (name) => [96, 96, button(TONES.red, textOf(name))]],
    [['line'], () => [430, 8, panel.line()]],
    [['star'], () => [30, 30, mark.star(mark.GOLD_STAR)]],
    [['lock'], () => [40, 50, mark.lock]],
    [['border', 'frame', 'select', 'selected'], (name) => [100, 100, panel.rim(quality(numberOf(name) ?? 7))]],
    [['flag'], (name) => [56, 64, flag(nation(numberOf(name) ?? 0).name, nation(numberOf(name) ?? 0).tone)]],
    [['chest', 'box', 'gift'], (name) => [80, 80, chest(quality((numberOf(name) ?? 4) % 8 || 5))]],
    [['arrow'], () => [44, 56, mark.chevron]],
    [['bar', 'progress'], () => [200, 16, panel.filling(TONES.gold)]],
    [['bg', 'background', 'mask', 'strip'], () => [300, 100, panel.card({ corner: 8 })]],
    [['title', 'txt', 'text', 'name'], (name) => [180, 44, mark.title(textOf(name))]],
  ];

function byWords(name: string): Picture {
  const words = wordsOf(name);
  const kind = KINDS.find(([signs]) => signs.some((sign) => words.includes(sign)));
  if (kind) return picture(...kind[1](name));
  return picture(80, 80, plain(tile(textOf(name), quality(((numberOf(name) ?? 3) % 7) + 1))));
}
