import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { Container } from '#engine/display/Container';
import { Label } from '../text/Label';

/** The strip is this much wider than its text, since it fades out at both ends. */
const MARGIN = 200;
const HEIGHT = 36;
const USUAL = { size: 22, y: 8, width: Number.NaN };
/** A text that is too wide for the screen gets several lines. Two of them fit between the neighbouring texts. */
const LONG = { size: 18, y: 4, width: 600 };

/** One text on a dark strip. The middle of the strip is at x. Touches go through it. */
export class MessageItem extends Container {
  static readonly CACHE_POOL = new Pool(() => new MessageItem());

  /** With its markup. */
  text = '';
  private readonly gBg = this.addChild(new Image('skin_bg_json.skin_bg_42_png'));
  private readonly gTxt = this.addChild(new Label());

  constructor() {
    super();
    this.touchChildren = false;
    this.gBg.scale9Grid = { x: 162, y: 15, width: 5, height: 4 };
    this.gTxt.textAlign = 'center';
    this.gTxt.textColor = 0xeeeef1;
  }

  static getMessageItem(): MessageItem {
    return MessageItem.CACHE_POOL.take();
  }

  /** The text may have markup. */
  setText(text: string): void {
    const { gBg, gTxt } = this;
    this.text = text;
    gTxt.htmlText = text;
    Object.assign(gTxt, USUAL);
    if (gTxt.textWidth > LONG.width) Object.assign(gTxt, LONG);
    gTxt.x = -Math.floor(gTxt.width / 2);
    gBg.width = gTxt.width + MARGIN;
    gBg.x = -Math.floor(gBg.width / 2);
    gBg.height = Math.max(HEIGHT, gTxt.height + 2 * gTxt.y);
  }

  reset(): void {
    this.removeFromParent();
    MessageItem.CACHE_POOL.giveBack(this);
  }
}
