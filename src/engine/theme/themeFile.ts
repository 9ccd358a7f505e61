import { parseSkin } from './parseSkin';
import type { SkinTable } from './SkinNode';
import { findElement } from './tags';

/** The content of a theme file: the skins as XML, by their names. */
interface ThemeFile {
  skins: Record<string, string>;
}

/**
 * The skins of a theme file. Each one is read only when it is first needed, since to read hundreds of them would delay
 * the start.
 */
export function readThemeFile(text: string): SkinTable {
  const { skins } = JSON.parse(text) as ThemeFile;
  return Object.fromEntries(Object.entries(skins).map(([name, xml]) => [name, () => parseSkin(xml, findElement)]));
}
