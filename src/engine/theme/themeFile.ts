import { parseSkin } from './parseSkin';
import type { SkinTable } from './SkinNode';
import { findElement } from './tags';

/** A theme as a file: its skins, written as XML, by name. */
interface ThemeFile {
  skins: Record<string, string>;
}

/** The skins of a theme file. Each is read when it is needed first: hundreds at once would hold up the start. */
export function readThemeFile(text: string): SkinTable {
  const { skins } = JSON.parse(text) as ThemeFile;
  return Object.fromEntries(Object.entries(skins).map(([name, xml]) => [name, () => parseSkin(xml, findElement)]));
}
