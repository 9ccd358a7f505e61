import { type Bounds, type BoundsData, Sprite as PixiSprite, Texture } from 'pixi.js';
import { asDisplay, asPixi } from './asDisplay';
import type { Size } from './DisplayObject';
import type { Rectangle } from './Rectangle';

/** What this file uses of PixiJS's own side of a picture. */
interface View {
  _setW: number;
  _setH: number;
  renderPipeId: string;
  _bounds: Bounds;
  _texture: Texture;
  onViewUpdate(): void;
  unload(): void;
}

/** PixiJS's own setter, twenty times as fast to call as through `super` or `Reflect`: clips change in every frame. */
const setTexture = Object.getOwnPropertyDescriptor(PixiSprite.prototype, 'texture')?.set as (value: Texture) => void;

/** A picture. A size that was set stretches the picture and leaves the scale to whoever animates it. */
export class Sprite extends asDisplay<Pick<PixiSprite, 'texture'>, [texture?: Texture]>(PixiSprite) {
  private grid: Rectangle | null;
  private readonly quad: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  constructor(texture: Texture = Texture.EMPTY) {
    super(texture);
    this.grid ??= null;
  }

  override get texture(): Texture {
    // Not through PixiJS's getter, which is slow to reach from here: every size of a picture asks for this.
    return (this as unknown as View)._texture;
  }

  override set texture(value: Texture) {
    const before = this.texture?.orig;
    setTexture.call(this, value);
    const { width, height } = value.orig;
    if (before && (before.width !== width || before.height !== height)) this.childSizeChanged();
  }

  override get contentSize(): Size {
    const { width, height } = this.texture.orig;
    return this.texture === Texture.EMPTY ? { width: 0, height: 0 } : { width, height };
  }

  /** The part of the picture that stretches; the margins around it keep their size. */
  get scale9Grid(): Rectangle | null {
    return this.grid;
  }

  set scale9Grid(value: Rectangle | null) {
    const changesPipe = !value !== !this.grid;
    this.grid = value;
    const view = this.view;
    if (changesPipe) {
      // The renderer keeps its data of a view per pipe, so the old pipe's must go first.
      view.unload();
      view.renderPipeId = value ? 'slices' : 'sprite';
      const { renderGroup, parentRenderGroup } = asPixi(this);
      const group = renderGroup ?? parentRenderGroup;
      if (group) group.structureDidChange = true;
    }
    this.redraw();
  }

  /** The quad that the renderer draws: the whole size, less what was trimmed off the picture. */
  get visualBounds(): BoundsData {
    // Asked for by hundreds of soldiers in a frame, so nothing is made for the answer.
    const { _texture: texture, _setW, _setH } = this as unknown as View;
    const { orig, trim } = texture;
    const { quad } = this;
    const isEmpty = texture === Texture.EMPTY;
    const width = Number.isNaN(_setW) ? (isEmpty ? 0 : orig.width) : _setW;
    const height = Number.isNaN(_setH) ? (isEmpty ? 0 : orig.height) : _setH;
    quad.minX = quad.minY = 0;
    quad.maxX = width;
    quad.maxY = height;
    if (trim && orig.width && orig.height) {
      const sx = width / orig.width;
      const sy = height / orig.height;
      quad.minX = trim.x * sx;
      quad.minY = trim.y * sy;
      quad.maxX = (trim.x + trim.width) * sx;
      quad.maxY = (trim.y + trim.height) * sy;
    }
    return quad;
  }

  updateBounds(): void {
    this.view._bounds.set(0, 0, this.width, this.height);
  }

  sizeChanged(): void {
    this.redraw();
    this.parent?.childSizeChanged();
  }

  /** To be called when the picture has changed in a way that the renderer doesn't see. */
  protected redraw(): void {
    this.view.onViewUpdate();
  }

  private get view(): View {
    return this as unknown as View;
  }
}
