import { Group } from '../layout/Group';
import { LateGroup } from '../layout/LateGroup';
import { Scroller } from '../list/Scroller';
import { TextField } from '../text/TextField';
import { Button } from '../ui/Button';
import { Component } from '../ui/Component';
import { EngineImage } from '../ui/EngineImage';
import { HSlider } from '../ui/HSlider';
import { ProgressBar } from '../ui/ProgressBar';
import { Rect } from '../ui/Rect';
import type { SkinTable } from './SkinNode';
import { registerSkins } from './skins';
import { setEngineTags } from './tags';
import { readThemeFile } from './themeFile';

/** A theme: either the skins that are compiled into the program, or the text of a theme file. */
export type Theme = SkinTable | string;

/** Loads the theme for an address. */
export interface ThemeSource {
  getTheme(url: string, success: (theme: Theme) => void, failure: (reason?: unknown) => void, owner: unknown): void;
}

let adapter: ThemeSource | null = null;

setEngineTags({
  Group,
  Late: LateGroup,
  Row: Group,
  Column: Group,
  Tiles: Group,
  Scroller,
  Label: TextField,
  Image: EngineImage,
  Rect,
  Component,
  Button,
  ProgressBar,
  HSlider,
});

export function setThemeAdapter(value: ThemeSource): void {
  adapter = value;
}

/** Loads the theme with the adapter and registers its skins. */
export async function loadTheme(url: string): Promise<void> {
  const theme = await new Promise<Theme>((resolve, reject) => {
    if (!adapter) throw new Error('no theme adapter has been set');
    adapter.getTheme(url, resolve, (reason) => reject(reason ?? new Error(`cannot load the theme ${url}`)), null);
  });
  installTheme(theme);
}

/** Registers the skins of a theme, so that components find them by their names. */
export function installTheme(theme: Theme): void {
  registerSkins(typeof theme === 'string' ? readThemeFile(theme) : theme);
}
