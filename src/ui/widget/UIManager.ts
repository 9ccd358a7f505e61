import { Image } from '#core/picture/Image';
import { Texture } from '#engine/res/Texture';
import { SimpleButton } from '../button/SimpleButton';
import { Label } from '../text/Label';

const WIDE_BUTTON = 3;

/** Makes the small parts that views put together in code. */
export class UIManager {
  static createImage(): Image {
    return new Image();
  }

  static createLabel(text?: string): Label {
    return new Label(text);
  }

  /** A button by the number of its picture; −1 leaves the picture open. */
  static createButton(skin = WIDE_BUTTON): SimpleButton {
    const button = new SimpleButton();
    if (skin !== -1) button.source = `skin_button_json.skin_button_${skin}_png`;
    if (skin === WIDE_BUTTON) button.scale9Grid = { x: 11, y: 15, width: 10, height: 37 };
    return button;
  }

  /** A black picture that keeps touches from what lies behind it, or dims that; −1 leaves a size as it is. */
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
