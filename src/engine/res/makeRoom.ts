import type { TextureSource, WebGLRenderer } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { PackedSource } from './PackedSource';
import { shownPictures } from './shownPictures';

/**
 * Bytes of pictures on the graphics card up to which those that nobody shows may wait there for a minute. A phone ends
 * a page at some 300 MB, and a battle needs most of that for itself.
 */
const ROOM = 128 << 20;
/** Milliseconds; what was drawn just now may be back in a moment. */
const REST = 3000;
const LONGEST_REST = 60_000;

/**
 * Takes pictures off the card that nobody shows, the scene before this one first. What hangs on the stage stays, whether
 * it has been drawn lately or not: it may be in sight again with the next frame.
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
  const shown = shownPictures(stage);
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
