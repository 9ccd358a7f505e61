import { Sprite as PixiSprite, Texture } from 'pixi.js';
import { asDisplay, asPixi } from './asDisplay';
import type { Size } from './DisplayObject';
import type { Rectangle } from './Rectangle';

/** What this file uses of PixiJS's own side of a picture. */
interface View {
  renderPipeId: string;
  _bounds: { minX: number; minY: number; maxX: number; maxY: number };
  onViewUpdate(): void;
  unload(): void;
}

/** A picture. A size that was set stretches the picture and leaves the scale to whoever animates it. */
export class Sprite extends asDisplay<Pick<PixiSprite, 'texture' | 'anchor'>, [texture?: Texture]>(PixiSprite) {
  private grid: Rectangle | null;

  constructor(texture: Texture = Texture.EMPTY) {
    super(texture);
    this.grid ??= null;
  }

  override get texture(): Texture {
    return Reflect.get(PixiSprite.prototype, 'texture', this);
  }

  override set texture(value: Texture) {
    const before = this.texture?.orig;
    Reflect.set(PixiSprite.prototype, 'texture', value, this);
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
    view.onViewUpdate();
  }

  /** The quad that the renderer draws: the whole size, less what was trimmed off the picture. */
  get visualBounds(): { minX: number; minY: number; maxX: number; maxY: number } {
    const { orig, trim } = this.texture;
    const { width, height } = this;
    const left = -this.anchor.x * width;
    const top = -this.anchor.y * height;
    if (!trim || !orig.width || !orig.height) {
      return { minX: left, minY: top, maxX: left + width, maxY: top + height };
    }
    const sx = width / orig.width;
    const sy = height / orig.height;
    return {
      minX: left + trim.x * sx,
      minY: top + trim.y * sy,
      maxX: left + (trim.x + trim.width) * sx,
      maxY: top + (trim.y + trim.height) * sy,
    };
  }

  updateBounds(): void {
    const bounds = this.view._bounds;
    bounds.minX = -this.anchor.x * this.width;
    bounds.minY = -this.anchor.y * this.height;
    bounds.maxX = bounds.minX + this.width;
    bounds.maxY = bounds.minY + this.height;
  }

  sizeChanged(): void {
    this.view.onViewUpdate();
    this.parent?.childSizeChanged();
  }

  private get view(): View {
    return this as unknown as View;
  }
}
