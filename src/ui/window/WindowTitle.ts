import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { Group } from '#engine/layout/Group';
import { RowLayout } from '#engine/layout/LineLayout';
import { Label } from '../text/Label';

/** The look of a name next to the picture. */
const NAME = { size: 28, textColor: 0xfbeab8, stroke: 2, strokeColor: 0x2a1008 };
const NAME_GAP = 10;

type TitleLook = Pick<Label, 'y' | 'height' | 'size' | 'textColor' | 'textAlign'>;

/** The title of a window: a picture, which can have a name next to it, or a text. */
export class WindowTitle extends Group {
  private picture?: Image;
  private nameLabel?: Label;
  private textLabel?: Label;

  /** Makes the title as wide as its window. `middle` is the y of the picture's middle. */
  fit(width: number, middle: number): void {
    this.width = width;
    this.height = 2 * middle;
    if (this.textLabel) this.textLabel.width = width;
  }

  showPicture(titleId: number): void {
    this.takePicture().loadByURL(UrlManager.getPanelTitleUrl(titleId));
  }

  /** Moves the picture. If `x` is null, it stays in the middle. */
  placePicture(x: number | null, y: number): void {
    this.takePicture().anchors = x === null ? { horizontalCenter: 0, top: y } : { left: x, top: y };
  }

  showName(markup: string): void {
    this.nameLabel ??= this.makeName();
    this.nameLabel.htmlText = markup;
  }

  /** Only the first text sets the look. */
  showText(text: string, look: TitleLook): void {
    if (!text) return;
    this.textLabel ??= Object.assign(this.addChild(new Label()), look, { width: this.width });
    this.textLabel.text = text;
  }

  private takePicture(): Image {
    if (!this.picture) {
      this.picture = this.addChild(new Image());
      this.picture.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    }
    return this.picture;
  }

  private makeName(): Label {
    const picture = this.takePicture();
    const row = this.addChild(new Group());
    row.layout = new RowLayout({ gap: NAME_GAP, vertical: 'center' });
    row.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    picture.anchors = null;
    row.addChild(picture);
    return Object.assign(row.addChild(new Label()), NAME);
  }
}
