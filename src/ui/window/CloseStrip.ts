import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { Group } from '#engine/layout/Group';

const HINT_WIDTH = 640;
export const HINT_HEIGHT = 30;
const HINT_GAP = 8;

/** The area below a window, with the text that tells how to close the window. A tap there closes it. */
export class CloseStrip extends Group {
  private readonly hint: Image;

  constructor() {
    super();
    this.touchEnabled = true;
    this.touchArea = true;
    this.hint = this.addChild(new Image());
    this.hint.width = HINT_WIDTH;
    this.hint.loadByURL(UrlManager.getPanelCloseAreaBgUrl());
  }

  /** Sets the size. The text is close to a dialog, and in the middle of the strip below a main window. */
  fit(width: number, height: number, isDialog: boolean): void {
    this.width = width;
    this.height = Math.max(0, height);
    const middle = Math.max(0, Math.floor((height - HINT_HEIGHT) / 2));
    this.hint.y = isDialog ? Math.min(middle, HINT_GAP) : middle;
  }
}
