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
  /** How many images on the stage show it. */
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
 * The picture of all features. What it was told to show is loaded when it comes onto the stage, and let go of
 * some time after the last image has left with it. `source` is the engine's own way and loads at once.
 */
export class Image extends EngineImage {
  /** The picture is there, whichever way it was asked for; each request is answered, also one for the same picture. */
  static readonly RES_READY = EngineEvent.COMPLETE;
  /** The picture could not be loaded. */
  static readonly RES_ERROR = 'RES_ERROR';
  /** Milliseconds for which a picture is kept that nobody shows. It has long left the card by then: its file is small. */
  static readonly FAILURE_TIME = 300_000;
  static readonly GRAY_FILTER = ColorUtil.GRAY_FILTER;

  private gName: string;
  private gSubName: string;
  private gLoadByUrl: boolean;
  /** The picture is shown and counted. */
  private gHasRes: boolean;
  /** What is on its way. */
  private gLoading: string;
  /** The text whose picture was asked for last, unless something else was. */
  private gBase64: string;

  constructor(source?: EngineImage['source']) {
    super(source);
    this.gName ??= '';
    this.gSubName ??= '';
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAddToStageHandler, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemoveFromStageHandler, this);
  }

  /** Lets go of the pictures that nobody has shown for a while. */
  static checkGC(): void {
    const { uses } = single(Pictures);
    const { now } = Clock.getInstance();
    for (const [name, { useTime, lastUseTime }] of uses) {
      if (useTime > 0 || now - lastUseTime < Image.FAILURE_TIME) continue;
      uses.delete(name);
      RESProxy.getInstance().destroyRes(name);
    }
  }

  /** Counts as a use of a picture that was loaded ahead: it is let go of like those that have been shown. */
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

  /** Shows the PNG file that the text has in base64; an empty text shows nothing. */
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

  /** The name or address that was asked for. */
  get resName(): string {
    return this.gName;
  }

  /** The frame that is shown, within its sheet. */
  get resSubName(): string {
    return this.gSubName;
  }

  /** Shows the picture at an address. */
  loadByURL(url: string): void {
    this.request(url, '', true);
  }

  /** Fills the gap that a missing picture leaves, until that one comes after all. */
  showInstead(name: string): void {
    super.source = name;
  }

  /** Shows a frame of a sheet, or a picture that the configuration names. */
  load(name: string, frame = ''): void {
    this.request(name, frame, false);
  }

  /** Takes the picture away; with false it comes back when the image is shown again. */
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
    // A picture that is there takes the place of the old one at once; nobody sees that one while another is on its way.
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
        // Nobody may have waited for it, but it is there, and has to be let go of.
        else count(gName, 0);
      },
      () => isLast() && this.fail(),
    );
  }

  private put(texture: Texture): void {
    this.gHasRes = true;
    count(this.gName, 1);
    // An image that comes back to the stage still has its picture, and the engine has nothing to tell.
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

/** The picture has one image more that shows it, or one less. */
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
