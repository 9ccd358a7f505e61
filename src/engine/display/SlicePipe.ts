import { ExtensionType, extensions, type MeshGeometry, NineSliceSpritePipe, type Texture } from 'pixi.js';
import type { Rectangle } from './Rectangle';

/** The members of a nine-sliced picture that this file uses. */
interface Sliced {
  readonly texture: Texture;
  readonly scale9Grid: Rectangle | null;
  readonly width: number;
  readonly height: number;
}

/** The mesh of a nine-sliced picture, with four by four points. */
interface Net {
  readonly geometry: MeshGeometry;
  setTexture(texture: Texture): void;
}

/**
 * Draws nine-sliced pictures. If a picture in a sheet was trimmed (its transparent edges were cut off), PixiJS would
 * stretch the rest over the whole size. This class keeps every part at its right place.
 */
class SlicePipe extends NineSliceSpritePipe {
  static override readonly extension = { type: [ExtensionType.WebGLPipes], name: 'slices' } as never;
}

Object.assign(SlicePipe.prototype, {
  _updateBatchableSprite({ texture, scale9Grid, width, height }: Sliced, net: Net): void {
    const { orig, trim } = texture;
    const whole = { x: 0, y: 0, width: orig.width, height: orig.height };
    const grid = scale9Grid ?? whole;
    const kept = trim ?? whole;
    // If there isn't enough room for the margins, they all get smaller by the same factor.
    const across = Math.max(1, orig.width - grid.width);
    const down = Math.max(1, orig.height - grid.height);
    const margins = Math.min(1, width / across, height / down);
    spread(net, 0, orig.width, [grid.x, grid.width], [kept.x, kept.width], width, margins);
    spread(net, 1, orig.height, [grid.y, grid.height], [kept.y, kept.height], height, margins);
    net.geometry.getBuffer('aUV').update();
    net.setTexture(texture);
  },
});

type Span = readonly [from: number, length: number];

/** Places the four columns or the four rows of the mesh. */
function spread(
  { geometry: { positions, uvs } }: Net,
  axis: 0 | 1,
  whole: number,
  [near, middle]: Span,
  [from, kept]: Span,
  size: number,
  margins: number,
): void {
  const far = near + middle;
  const stretch = (size - (whole - middle) * margins) / (middle || 1);
  const lines = [from, near, far, from + kept];
  for (let i = 0; i < 4; i++) {
    const at = Math.min(Math.max(lines[i], from), from + kept);
    const drawn =
      Math.min(at, near) * margins +
      Math.min(Math.max(at - near, 0), middle) * stretch +
      Math.max(at - far, 0) * margins;
    for (let j = 0; j < 4; j++) {
      const point = (axis ? i * 4 + j : j * 4 + i) * 2 + axis;
      positions[point] = drawn;
      uvs[point] = at / whole;
    }
  }
}

extensions.add(SlicePipe);
