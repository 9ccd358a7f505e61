/*
 * Stacks two labels in a scrolled group and places the content according to the height of the
 * title.
 */
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';

const TITLE_Y = 10;
const TITLE_GAP = 18;

/** A heading with a text below it, which can be scrolled. Both are markup. */
export class NoticeText extends Scroller {
  private readonly gTxtTitle: Label;
  private readonly gTxtContent: Label;

  constructor(
    width: number,
    height: number,
    textWidth: number,
    private readonly contentY: number,
  ) {
    super(new Group());
    // The width must be set before write(), which centres the labels by it.
    this.width = width;
    this.height = height;
    this.gTxtTitle = this.write(textWidth, 26, 0xffdf9a);
    this.gTxtTitle.textAlign = 'center';
    this.gTxtContent = this.write(textWidth, 22, 0xede2d1);
    this.gTxtContent.lineSpacing = 12;
  }

  setTexts(title: string, content: string): void {
    const { gTxtTitle, gTxtContent } = this;
    gTxtTitle.htmlText = title;
    gTxtTitle.y = TITLE_Y;
    gTxtContent.htmlText = content;
    // The height is read after the title's text is set, since it depends on it. With contentY 60,
    // a title 26 high gives max(60, 54) = 60, and one 60 high pushes the content to 88. Without a
    // title, the content moves up to 10.
    gTxtContent.y = title ? Math.max(this.contentY, TITLE_Y + gTxtTitle.textHeight + TITLE_GAP) : TITLE_Y;
  }

  private write(width: number, size: number, color: number): Label {
    const label = this.viewport!.addChild(UIManager.createLabel());
    label.width = width;
    label.x = (this.width - width) / 2;
    label.size = size;
    label.textColor = color;
    return label;
  }
}
