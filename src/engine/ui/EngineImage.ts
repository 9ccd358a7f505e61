import { Texture } from 'pixi.js';
import type { Rectangle } from '../display/Rectangle';
import { Sprite } from '../display/Sprite';
import { EngineEvent } from '../events/EngineEvent';
import { getAsset } from './assets';
import { cropTexture, middleOf } from './cropTexture';

/** A picture that is named, and shown when it has been loaded. `COMPLETE` tells when that is. */
export class EngineImage extends Sprite {
  private named: string | Texture | null;
  private whole: Texture | null;
  private part: Rectangle | null;
  private cut: Texture | null;
  private filling: boolean;

  constructor(source?: string | Texture | null) {
    super();
    if (source) this.source = source;
  }

  /** The resource's name, such as "sheet.frame", or a texture. The old picture goes at once. */
  get source(): string | Texture | null {
    return this.named ?? null;
  }

  set source(value: string | Texture | null) {
    if (value === this.source) return;
    this.named = value;
    this.whole = value instanceof Texture ? value : null;
    // A picture that is there answers within the call, and then nobody sees a gap.
    if (typeof value === 'string' && value) getAsset(value, this.arrived, this);
    if (!this.whole || value === this.whole) this.show();
  }

  /** The name of the picture that it waits for; empty when it doesn't. */
  get awaited(): string {
    return typeof this.named === 'string' && !this.whole ? this.named : '';
  }

  /** The part of the picture that is drawn, in shares of its size; nothing moves by it. Not for nine-sliced ones. */
  get crop(): Rectangle | null {
    return this.part ?? null;
  }

  set crop(value: Rectangle | null) {
    this.part = value;
    this.draw();
  }

  /** The picture fills its place and keeps its proportions: what is too much at two sides is left out. */
  get fills(): boolean {
    return this.filling ?? false;
  }

  set fills(value: boolean) {
    this.filling = value;
    this.draw();
  }

  override sizeChanged(): void {
    if (this.fills) this.draw();
    super.sizeChanged();
  }

  private arrived(asset: unknown, source: string): void {
    if (source !== this.named || this.destroyed) return;
    this.whole = asset as Texture;
    this.show();
  }

  private show(): void {
    this.draw();
    this.childSizeChanged();
    if (this.whole) this.dispatchEventWith(EngineEvent.COMPLETE);
  }

  private draw(): void {
    const { whole, crop } = this;
    this.cut = whole && crop ? cropTexture(whole, crop, this.cut) : null;
    const shown = whole && !crop && this.fills ? middleOf(whole, this.width, this.height) : whole;
    this.texture = this.cut ?? shown ?? Texture.EMPTY;
    // The texture can be the same as before and yet show another part.
    if (this.cut) this.redraw();
  }
}
