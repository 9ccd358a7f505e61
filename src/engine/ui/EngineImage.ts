import { Texture } from 'pixi.js';
import type { Rectangle } from '../display/Rectangle';
import { Sprite } from '../display/Sprite';
import { EngineEvent } from '../events/EngineEvent';
import { ASK_AGAIN_AFTER } from '../res/ResourceManager';
import { Clock } from '../time/Clock';
import { getAsset } from './assets';
import { cropTexture, middleOf } from './cropTexture';

/** A picture that is given by its name, and shown when it is loaded. Then it sends `COMPLETE`. */
export class EngineImage extends Sprite {
  private named: string | Texture | null;
  private whole: Texture | null;
  private part: Rectangle | null;
  private cut: Texture | null;
  private filling: boolean;
  /** The name of the picture that couldn't be loaded, and the number of further failures. */
  private missing: string;
  private failures: number;

  constructor(source?: string | Texture | null) {
    super();
    if (source) this.source = source;
  }

  /** The name of the resource, such as "sheet.frame", or a texture. The old picture is removed at once. */
  get source(): string | Texture | null {
    return this.named ?? null;
  }

  set source(value: string | Texture | null) {
    if (value === this.source) return;
    this.named = value;
    this.whole = value instanceof Texture ? value : null;
    // If the picture is already loaded, it is set within this call, so there is no frame without a picture.
    if (typeof value === 'string' && value) this.ask(value);
    if (!this.whole || value === this.whole) this.show();
  }

  /** The name of the picture that is being loaded. Empty if there is none, or if the last attempt has failed. */
  get awaited(): string {
    const { named, whole, missing } = this;
    return typeof named === 'string' && !whole && named !== missing ? named : '';
  }

  /**
   * The part of the picture that is drawn, with values from 0 to 1. It stays at its place. This doesn't work for
   * nine-sliced pictures.
   */
  get crop(): Rectangle | null {
    return this.part ?? null;
  }

  set crop(value: Rectangle | null) {
    this.part = value;
    this.draw();
  }

  /** Whether the picture fills its whole area without being distorted. Then two of its sides may be cut off. */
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

  /**
   * Requests a missing picture again later, as long as the image is on the stage. The pauses get longer with each
   * failure.
   */
  protected askLater(name: string, ask: () => void): void {
    const clock = Clock.getInstance();
    const again = () => {
      clock.clearTimeout(timer);
      this.removeEventListener(EngineEvent.ADDED_TO_STAGE, again, this);
      ask();
    };
    this.failures = name === this.missing ? this.failures + 1 : 0;
    this.missing = name;
    const timer = clock.setTimeout(() => this.stage && again(), null, ASK_AGAIN_AFTER * 2 ** this.failures);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, again, this);
  }

  private ask(name: string): void {
    if (name === this.named && !this.whole) getAsset(name, this.arrived, this);
  }

  private arrived(asset: unknown, source: string): void {
    if (source !== this.named || this.destroyed) return;
    if (!asset) this.askLater(source, () => this.ask(source));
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
    // The texture is the same object as before, but shows another part, which the renderer doesn't notice.
    if (this.cut) this.redraw();
  }
}
