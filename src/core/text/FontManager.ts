import { single } from '#engine/base/single';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TextField } from '#engine/text/TextField';

const GROUP = 'fontGroup';

/** Handles a failure. Texts are drawn with the system's font then. */
const doWithout = (error: unknown) => console.warn('the font could not be loaded:', error);

/** Loads the game's own font. */
export class FontManager {
  readonly fontResName = 'pwtnFont_ttf';
  /** The name of the font family, which labels and text inputs use. */
  readonly fontName = 'HYf2gj';
  readonly fontUrl = 'resource/assets/font/pwtnFont.ttf';

  static getInstance(): FontManager {
    return single(FontManager);
  }

  /** Makes the page load the font. It is used as soon as it is loaded, and nothing waits for it. */
  setFontByCSSStyle(): void {
    if (typeof document === 'undefined') {
      console.log('no page to declare the font to');
      return;
    }
    this.setDefaultFontFamily();
    const style = document.createElement('style');
    style.textContent = `
      @font-face { font-family: "${this.fontName}"; src: url("${this.fontUrl}"); }
      body { font-family: "${this.fontName}", sans-serif; }`;
    document.head.append(style);
    // The font is requested explicitly, since some browsers don't load it for texts on a canvas.
    document.fonts.load(`20px "${this.fontName}"`).catch(doWithout);
  }

  /** Loads the font like any other resource, and calls back when it can be used. */
  async setFontByRegisterFontMapping(callback: () => void, owner?: unknown): Promise<void> {
    const resources = ResourceManager.getInstance();
    resources.createGroup(GROUP, [this.fontResName]);
    try {
      await resources.loadGroup(GROUP);
      const file = resources.get<Uint8Array<ArrayBuffer>>(this.fontResName);
      if (file && typeof document !== 'undefined') {
        document.fonts.add(await new FontFace(this.fontName, file).load());
      }
      console.log(`font ${this.fontName} is ready`);
    } catch (error) {
      resources.discard(this.fontResName);
      doWithout(error);
    }
    this.setDefaultFontFamily();
    callback.call(owner);
  }

  setDefaultFontFamily(): void {
    TextField.defaultFontFamily = this.fontName;
  }
}
