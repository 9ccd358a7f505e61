import { Image } from '#core/picture/Image';
import { Texture } from '#engine/res/Texture';
import { SimpleButton } from '../button/SimpleButton';
import { Label } from '../text/Label';
import { CirProgressBar } from './CirProgressBar';
import { UIProgressBar } from './UIProgressBar';

const WIDE_BUTTON = 3;
const TAB_BAR = 28;

/** Creates small parts for views that are built by code. */
export class UIManager {
  /** The pictures of bars, in gold, green and red. */
  static readonly PROGRESS_ASSET = ['bar_2_png', 'bar_6_png', 'bar_7_png'] as const;

  static createImage(): Image {
    return new Image();
  }

  static createLabel(text?: string): Label {
    return new Label(text);
  }

  /** Creates a button. `skin` is the number of its picture, or −1 for none. */
  static createButton(skin = WIDE_BUTTON): SimpleButton {
    const button = new SimpleButton();
    if (skin !== -1) button.source = `skin_button_json.skin_button_${skin}_png`;
    if (skin === WIDE_BUTTON) button.scale9Grid = { x: 11, y: 15, width: 10, height: 37 };
    return button;
  }

  static createTabBarBg(skin = TAB_BAR): Image {
    const image = new Image();
    image.load('skin_bg_json', `skin_bg_${skin}_png`);
    if (skin === TAB_BAR) image.scale9Grid = { x: 67, y: 60, width: 2, height: 2 };
    return image;
  }

  /** Creates the picture of a bar. `index` is a place in `PROGRESS_ASSET`. */
  static createProgressAsset(index: number): Image {
    const image = new Image();
    image.load('skin_progressbar_json', UIManager.PROGRESS_ASSET[index]);
    return image;
  }

  /**
   * Creates a progress bar at the place of `background`. `textKind` sets its text: 0 for none, 2 for the amounts, and
   * other numbers for a percentage. `_mode` isn't used.
   */
  static createProgressBar(
    bar: Image,
    background: Image | null = null,
    textKind = 0,
    _mode = 0,
    marginX = 2,
    marginY = 2,
    textSize = 20,
    length?: number,
  ): UIProgressBar {
    return new UIProgressBar(bar, background, textKind, marginX, marginY, textSize, length);
  }

  static createCirProgressBar(
    progress: Image,
    background: Image | null = null,
    offsetX = 2,
    offsetY = 2,
    radius = 1,
  ): CirProgressBar {
    return new CirProgressBar(progress, background, offsetX, offsetY, radius);
  }

  /**
   * Creates a black picture, or changes `image` into one. It darkens what is behind it. If it is almost transparent, as
   * by default, it can still take touches. A size of −1 isn't changed.
   */
  static creatBlackBg(image: Image | null = null, width = -1, height = -1, alpha = 0.01): Image {
    const background = image ?? new Image();
    if (!background.source) {
      background.source = Texture.WHITE;
      background.tint = 0;
    }
    if (width !== -1) background.width = width;
    if (height !== -1) background.height = height;
    background.alpha = alpha;
    return background;
  }
}
