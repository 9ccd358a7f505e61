import { single } from '#engine/base/single';
import { EngineEvent } from '#engine/events/EngineEvent';
import { decodeText } from '#engine/res/decodePicture';
import { ResourceManager } from '#engine/res/ResourceManager';
import type { Texture } from '#engine/res/Texture';
import { Clock } from '#engine/time/Clock';
import { EngineImage } from '#engine/ui/EngineImage';
import { LumEvent } from '../bus/LumEvent';
import { ColorUtil } from '../color/ColorUtil';
import { RESProxy } from '../res/RESProxy';
import { Timer } from '../time/Timer';

const SWEEP_TICKS = 60;

interface Use {
  /** How many images on the stage show this picture. */
  useTime: number;
  lastUseTime: number;
}

class Pictures {
  readonly uses = new Map<string, Use>();

  constructor() {
    Timer.getInstance().add(SWEEP_TICKS, 0, this, () => Image.checkGC());
  }
}

/**
 * The image that all features use. Its picture is loaded when the image comes onto the stage, and released some time
 * after the last image with this picture has left it. Setting `source` loads the picture at once, as in the engine.
 */
export class Image extends EngineImage {
  /** Sent when the picture is there. It is sent for every request, even if the picture is the same as before. */
  static readonly RES_READY = EngineEvent.COMPLETE;
  /** Sent when the picture couldn't be loaded. */
  static readonly RES_ERROR = 'RES_ERROR';
  /**
   * Milliseconds for which an unused picture is kept. The graphics card has released it long before; only its small
   * file stays in memory.
   */
  static readonly FAILURE_TIME = 300_000;
  static readonly GRAY_FILTER = ColorUtil.GRAY_FILTER;

  private gName: string;
  private gSubName: string;
  private gLoadByUrl: boolean;
  /** Whether the picture is shown and counted as used. */
  private gHasRes: boolean;
  /** The name of the picture that is being loaded. */
  private gLoading: string;
  /** The text set by `base64Str`, if nothing else was requested since. */
  private gBase64: string;

  constructor(source?: EngineImage['source']) {
    super(source);
    this.gName ??= '';
    this.gSubName ??= '';
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddToStageHandler, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemoveFromStageHandler, this);
  }

  /** Releases pictures that haven't been shown for a while. */
  static checkGC(): void {
    const { uses } = single(Pictures);
    const { now } = Clock.getInstance();
    for (const [name, { useTime, lastUseTime }] of uses) {
      if (useTime > 0 || now - lastUseTime < Image.FAILURE_TIME) continue;
      uses.delete(name);
      RESProxy.getInstance().destroyRes(name);
    }
  }

  /** Counts as a use of a picture that was loaded in advance. So it is released later, even if it is never shown. */
  static touch(name: string): void {
    count(name, 0);
  }

  override get source(): EngineImage['source'] {
    return super.source;
  }

  override set source(value: EngineImage['source']) {
    if (this.gName || this.gBase64) this.reset();
    super.source = value;
  }

  /** Shows a PNG file that is given as a base64 text. With an empty text, nothing is shown. */
  set base64Str(text: string) {
    this.reset();
    this.gBase64 = text;
    if (!text) return;
    decodeText(text).then(
      (texture) => {
        if (this.gBase64 === text) super.source = texture;
      },
      (reason) => console.warn('image load error -->', reason),
    );
  }

  override get awaited(): string {
    return this.gLoading && this.gLoading === this.key ? this.gLoading : super.awaited;
  }

  /** The name or address that was requested. */
  get resName(): string {
    return this.gName;
  }

  /** The name of the frame on its sheet. */
  get resSubName(): string {
    return this.gSubName;
  }

  /** Shows the picture at an address. */
  loadByURL(url: string): void {
    this.request(url, '', true);
  }

  /** Shows another picture as long as the image's own picture can't be loaded. */
  showInstead(name: string): void {
    super.source = name;
  }

  /** Shows a picture by its name in the configuration, or a frame of a sheet. */
  load(name: string, frame = ''): void {
    this.request(name, frame, false);
  }

  /** Removes the picture. With `clear` false, it comes back when the image is shown again. */
  reset(clear = true): void {
    this.uncount();
    this.gBase64 = '';
    super.source = null;
    if (!clear) return;
    this.gName = '';
    this.gSubName = '';
  }

  dispose(): void {
    this.reset();
  }

  protected onAddToStageHandler(): void {
    this.tryDraw();
  }

  protected onRemoveFromStageHandler(): void {
    this.uncount();
  }

  private get key(): string {
    return this.gSubName ? `${this.gName}.${this.gSubName}` : this.gName;
  }

  private request(name: string, frame: string, byUrl: boolean): void {
    if (name === this.gName && frame === this.gSubName && this.gHasRes) {
      this.dispatchEventWith(Image.RES_READY);
      return;
    }
    this.uncount();
    this.gBase64 = '';
    this.gName = name;
    this.gSubName = frame;
    this.gLoadByUrl = byUrl;
    this.tryDraw();
    // A loaded picture replaces the old one at once. Otherwise the old one is removed while the new one is being
    // loaded.
    if (!this.gHasRes) super.source = null;
  }

  private tryDraw(): void {
    const { key } = this;
    if (!key || this.gHasRes || !this.stage || this.gLoading === key) return;
    const resources = ResourceManager.getInstance();
    const there = resources.get<Texture>(key);
    if (there) {
      this.put(there);
      return;
    }
    const { gName } = this;
    const isLast = () => {
      if (this.gLoading === key) this.gLoading = '';
      return this.key === key;
    };
    this.gLoading = key;
    resources.load<Texture>(key).then(
      (texture) => {
        if (isLast() && !this.gHasRes && this.stage) this.put(texture);
        // The image may not need this picture any more. It is registered all the same, so that it is released later.
        else count(gName, 0);
      },
      () => isLast() && this.fail(),
    );
  }

  private put(texture: Texture): void {
    this.gHasRes = true;
    count(this.gName, 1);
    // If the image already has this picture, the engine sends no event, so it is sent here.
    if (super.source === texture) this.dispatchEventWith(Image.RES_READY);
    else super.source = texture;
  }

  private fail(): void {
    const { key } = this;
    console.warn('image load error -->', key);
    this.askLater(key, () => this.key === key && this.tryDraw());
    if (this.gLoadByUrl) this.dispatchEvent(new LumEvent(Image.RES_ERROR));
  }

  private uncount(): void {
    if (!this.gHasRes) return;
    this.gHasRes = false;
    count(this.gName, -1);
  }
}

/** Changes the number of images that show a picture. */
function count(name: string, change: number): void {
  const { uses } = single(Pictures);
  let use = uses.get(name);
  if (!use) {
    use = { useTime: 0, lastUseTime: 0 };
    uses.set(name, use);
  }
  use.useTime += change;
  use.lastUseTime = Clock.getInstance().now;
}
