import { Texture } from 'pixi.js';
import type { Rectangle } from '../display/Rectangle';
import { Sprite } from '../display/Sprite';
import { EngineEvent } from '../events/EngineEvent';
import { ASK_AGAIN_AFTER } from '../res/ResourceManager';
import { Clock } from '../time/Clock';
import { getAsset } from './assets';
import { cropTexture, middleOf } from './cropTexture';

/** A picture that is named, and shown when it has been loaded. `COMPLETE` tells when that is. */
export class EngineImage extends Sprite {
  private named: string | Texture | null;
  private whole: Texture | null;
  private part: Rectangle | null;
  private cut: Texture | null;
  private filling: boolean;
  /** What couldn't be had the last time, and how often in a row. */
  private missing: string;
  private failures: number;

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
    if (typeof value === 'string' && value) this.ask(value);
    if (!this.whole || value === this.whole) this.show();
  }

  /** The name of the picture that it waits for; empty when it doesn't, or hardly any more. */
  get awaited(): string {
    const { named, whole, missing } = this;
    return typeof named === 'string' && !whole && named !== missing ? named : '';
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

  /** What can't be had is asked for again, ever more rarely, as long as somebody looks at the gap. */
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
    // The texture can be the same as before and yet show another part.
    if (this.cut) this.redraw();
  }
}
