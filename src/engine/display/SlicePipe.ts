import { ExtensionType, extensions, type MeshGeometry, NineSliceSpritePipe, type Texture } from 'pixi.js';
import type { Rectangle } from './Rectangle';

/** What the pipe needs of a picture in nine parts. */
interface Sliced {
  readonly texture: Texture;
  readonly scale9Grid: Rectangle | null;
  readonly width: number;
  readonly height: number;
}

/** The renderer's side of it: a net of four by four points. */
interface Net {
  readonly geometry: MeshGeometry;
  setTexture(texture: Texture): void;
}

/**
 * Draws a picture in nine parts. PixiJS spreads a trimmed picture over the whole size, as if nothing had been cut
 * off; here every part stays where it belongs, so that a picture may be trimmed, or cropped, and sliced.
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
    // Where there is too little room for the margins, all of them shrink alike.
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

/** Places the net's four columns, or its rows. */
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
