import { Pool } from '#core/pool/Pool';
import { Container } from '#engine/display/Container';
import type { Size } from '#engine/display/DisplayObject';
import { ASK_AGAIN_AFTER, ResourceManager } from '#engine/res/ResourceManager';
import type { Sheet } from '#engine/res/Sheet';
import type { Texture } from '#engine/res/Texture';
import { BitmapText } from '#engine/text/BitmapText';
import { Clock } from '#engine/time/Clock';
import { ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from './ImageFrontAlign';

/**
 * A number or a word whose characters are pictures, for example in fights and for ranks. Its alignment is relative to
 * its own position.
 */
export class ImageFront extends Container {
  private static readonly pool = new Pool(() => new ImageFront());

  private readonly line = this.addChild(new BitmapText());
  private across = ImageFrontHorizontalAlign.LEFT;
  private down = ImageFrontVerticalAlign.TOP;
  /** Counts the requests. A font that was requested earlier may be loaded later, and must then be ignored. */
  private request = 0;
  private drawn: (() => void) | null = null;
  private pooled = false;

  /** Takes a line from the pool, or creates one. `reset` returns it. */
  static getImageFront(): ImageFront {
    const line = ImageFront.pool.take();
    line.pooled = true;
    return line;
  }

  get horizontalAlign(): ImageFrontHorizontalAlign {
    return this.across;
  }

  set horizontalAlign(value: ImageFrontHorizontalAlign) {
    this.across = value;
    this.place();
  }

  get verticalAlign(): ImageFrontVerticalAlign {
    return this.down;
  }

  set verticalAlign(value: ImageFrontVerticalAlign) {
    this.down = value;
    this.place();
  }

  /** Writes a text in a font of pictures. */
  setText(text: string | number, font: string, spacing = 0): void {
    this.load<Sheet>([font], ([sheet]) => {
      this.line.letterSpacing = spacing;
      this.line.font = sheet;
      this.line.text = `${text}`;
    });
  }

  /** Shows pictures side by side. Each is given as "sheet.frame". */
  setTextByClassName(pictures: readonly string[]): void {
    this.load<Texture>(pictures, (textures) => {
      this.line.letterSpacing = 0;
      this.line.pictures = textures;
    });
  }

  /** Sets a callback that runs each time a text has been drawn. Only then is its width known. */
  setCallback(callback: (() => void) | null, _unused?: unknown, owner?: unknown): void {
    this.drawn = callback && (() => callback.call(owner));
  }

  /** Clears the line. If it came from the pool, it is removed from the stage and returned. */
  reset(): void {
    this.request++;
    this.line.text = '';
    if (!this.pooled) return;
    this.pooled = false;
    this.removeFromParent();
    this.drawn = null;
    this.across = ImageFrontHorizontalAlign.LEFT;
    this.down = ImageFrontVerticalAlign.TOP;
    this.position.set(0, 0);
    this.scale.set(1, 1);
    this.alpha = 1;
    this.visible = true;
    ImageFront.pool.giveBack(this);
  }

  override get contentSize(): Size {
    return this.line?.contentSize ?? super.contentSize;
  }

  private load<T>(names: readonly string[], show: (found: T[]) => void, pause = ASK_AGAIN_AFTER): void {
    const request = ++this.request;
    const resources = ResourceManager.getInstance();
    const draw = (found: T[]) => {
      if (request !== this.request) return;
      show(found);
      this.place();
      this.drawn?.();
    };
    const there = names.map((name) => resources.get<T>(name));
    if (there.every((resource) => resource !== null)) draw(there);
    else {
      this.line.text = '';
      Promise.all(names.map((name) => resources.load<T>(name))).then(draw, (reason) => {
        console.warn(`nothing is written: ${reason}`);
        const again = () => request === this.request && this.load(names, show, 2 * pause);
        Clock.getInstance().setTimeout(again, null, pause);
      });
    }
  }

  private place(): void {
    const { width, height } = this.line;
    this.line.position.set(-width * this.across, -height * this.down);
  }
}
