import { Texture } from '#engine/res/Texture';

const SIZE = 64;

/**
 * Creates a round picture with one shade of grey. `alphaAt` returns the alpha for a distance from the middle. The edge
 * has the distance 1.
 */
export function roundTexture(grey: number, alphaAt: (distance: number) => number): Texture {
  const pixels = new Uint8Array(SIZE * SIZE * 4);
  const middle = (SIZE - 1) / 2;
  for (let i = 0; i < SIZE * SIZE; i++) {
    const distance = Math.hypot((i % SIZE) - middle, Math.floor(i / SIZE) - middle) / middle;
    const alpha = Math.min(1, Math.max(0, alphaAt(distance)));
    pixels.fill(grey * alpha, i * 4, i * 4 + 3);
    pixels[i * 4 + 3] = 255 * alpha;
  }
  return Texture.from({ resource: pixels, width: SIZE, height: SIZE });
}
