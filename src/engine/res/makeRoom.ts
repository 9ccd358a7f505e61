import type { TextureSource, WebGLRenderer } from 'pixi.js';

/**
 * Bytes of pictures on the graphics card up to which those that aren't drawn may wait there for a minute. A phone ends
 * a page at some 300 MB, and a battle needs most of that for itself.
 */
const ROOM = 128 << 20;
/** Milliseconds; what was drawn just now may be back in a moment. */
const REST = 3000;

/** Lets go of what hasn't been drawn for longest, the scene before this one first, until there is room. */
export function makeRoom({ gc, texture }: WebGLRenderer): void {
  const all = texture.managedTextures.filter((source: TextureSource | null) => source !== null);
  let bytes = all.reduce((sum, source) => sum + bytesOf(source), 0);
  if (bytes <= ROOM) return;
  const idle = all.filter((source) => source.autoGarbageCollect && gc.now - source._gcLastUsed > REST);
  for (const source of idle.sort((a, b) => a._gcLastUsed - b._gcLastUsed)) {
    if (bytes <= ROOM) return;
    bytes -= bytesOf(source);
    source.unload();
  }
}

function bytesOf({ pixelWidth, pixelHeight }: TextureSource): number {
  return pixelWidth * pixelHeight * 4;
}
