import type { TextureSource, WebGLRenderer } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { PackedSource } from './PackedSource';
import { picturesOf } from './picturesOf';

/**
 * If the pictures on the graphics card need more bytes than this, unused ones are removed early. Otherwise they stay
 * for a minute. A phone closes the page at about 300 MB, and scripts need a quarter of that. With this limit, the scene
 * behind a usual battle stays, and only the largest battles remove a part of it.
 */
const ROOM = 192 << 20;
/**
 * In milliseconds. A picture that was drawn within this time is never removed, since it may be needed again soon. After
 * `LONGEST_REST`, an unused picture is always removed.
 */
const REST = 3000;
const LONGEST_REST = 60_000;

/**
 * Removes pictures from the graphics card that aren't used. Those that haven't been drawn for the longest time go
 * first. Visible pictures stay even if a window covers them, since it may close with the next frame.
 */
export function makeRoom({ gc, texture }: WebGLRenderer, stage: Stage): void {
  const all = texture.managedTextures.filter((source: TextureSource | null) => source !== null);
  const restOf = (source: TextureSource) => gc.now - source._gcLastUsed;
  const idle = all
    .filter((source) => source instanceof PackedSource && !source.isKept && restOf(source) > REST)
    .sort((a, b) => restOf(b) - restOf(a));
  let bytes = all.reduce((sum, source) => sum + bytesOf(source), 0);
  const mayGo = (source: TextureSource) => bytes > ROOM || restOf(source) > LONGEST_REST;
  if (!idle.length || !mayGo(idle[0])) return;
  const shown = picturesOf(stage, ({ visible }) => visible);
  for (const source of idle) {
    if (shown.has(source)) source._gcLastUsed = gc.now;
    else if (mayGo(source)) {
      bytes -= bytesOf(source);
      source.unload();
    }
  }
}

function bytesOf({ pixelWidth, pixelHeight }: TextureSource): number {
  return pixelWidth * pixelHeight * 4;
}
