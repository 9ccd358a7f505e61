import { type Bounds, type BoundsData, Sprite as PixiSprite, Texture } from 'pixi.js';
import { asDisplay, asPixi } from './asDisplay';
import type { Size } from './DisplayObject';
import type { Rectangle } from './Rectangle';

/** The internal members of PixiJS's sprites that this file uses. */
interface View {
  _setW: number;
  _setH: number;
  renderPipeId: string;
  _bounds: Bounds;
  _texture: Texture;
  onViewUpdate(): void;
  unload(): void;
}

/**
 * PixiJS's own setter. To call it in this way is twenty times as fast as with `super` or `Reflect`, which matters since
 * animations change their texture in every frame.
 */
const setTexture = Object.getOwnPropertyDescriptor(PixiSprite.prototype, 'texture')?.set as (value: Texture) => void;

/**
 * A picture. If a size is set, the picture is stretched to it. This doesn't change the scale, which is left for
 * animations.
 */
export class Sprite extends asDisplay<Pick<PixiSprite, 'texture'>, [texture?: Texture]>(PixiSprite) {
  private grid: Rectangle | null;
  private readonly quad: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  constructor(texture: Texture = Texture.EMPTY) {
    super(texture);
    this.grid ??= null;
  }

  override get texture(): Texture {
    // This doesn't use PixiJS's getter, which is slow to call from here. The texture is needed for every size of a
    // picture.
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

  /** The part of the picture that is stretched. The margins around it keep their size. */
  get scale9Grid(): Rectangle | null {
    return this.grid;
  }

  set scale9Grid(value: Rectangle | null) {
    const changesPipe = !value !== !this.grid;
    this.grid = value;
    const view = this.view;
    if (changesPipe) {
      // The renderer has separate data for each pipe, so the data of the old pipe is removed first.
      view.unload();
      view.renderPipeId = value ? 'slices' : 'sprite';
      const { renderGroup, parentRenderGroup } = asPixi(this);
      const group = renderGroup ?? parentRenderGroup;
      if (group) group.structureDidChange = true;
    }
    this.redraw();
  }

  /** The rectangle that the renderer draws. It is smaller than the picture's size if the picture was trimmed. */
  get visualBounds(): BoundsData {
    // This runs hundreds of times in a frame of a battle. So it returns the same object each time instead of a new one.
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

  /** Call this after a change of the picture that the renderer doesn't notice itself. */
  protected redraw(): void {
    this.view.onViewUpdate();
  }

  private get view(): View {
    return this as unknown as View;
  }
}
