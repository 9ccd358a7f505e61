// Import this first in a test that needs the display list or texts: it replaces the parts of a page that Node lacks.
import { createCanvas, GlobalFonts, Image } from '@napi-rs/canvas';
import { type Adapter, DOMAdapter } from 'pixi.js';
import { fontFile } from '#content/brush/canvas';

for (const [family, font] of [
  ['Noto Serif SC', 'Song'],
  ['Ma Shan Zheng', 'Brush'],
] as const) {
  if (!GlobalFonts.registerFromPath(fontFile(font), family)) throw new Error(`no font "${family}"`);
}
// Texts in a font that only phones have use this font instead. Its characters are as wide.
GlobalFonts.setAlias('Noto Serif SC', 'sans-serif');

const adapter: Omit<Adapter, 'createCanvas' | 'createImage' | 'getCanvasRenderingContext2D'> = {
  getWebGLRenderingContext: () => missing('WebGL'),
  getNavigator: () => ({ userAgent: 'node', gpu: null }),
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
  fetch: (url, options) => fetch(url, options),
  parseXML: () => missing('an XML parser'),
};

DOMAdapter.set({
  ...adapter,
  createCanvas: (width = 1, height = 1) => createCanvas(width, height),
  createImage: () => new Image(),
  getCanvasRenderingContext2D: () => ({ prototype: Object.getPrototypeOf(createCanvas(1, 1).getContext('2d')) }),
} as unknown as Adapter);

function missing(what: string): never {
  throw new Error(`there is no ${what} in Node`);
}
