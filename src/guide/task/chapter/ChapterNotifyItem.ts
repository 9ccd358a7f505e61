/*
 * Shows a picture with its name; setData takes a finished text, so the caller has to look up text
 * ids beforehand.
 */
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

/** Something that a chapter of the story unlocks. */
export class ChapterNotifyItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;

  constructor() {
    super('skins.chapterNotifyItem');
  }

  setData(icon: string, name: string): void {
    this.gImgIcon.loadByURL(icon);
    this.gTxtName.text = name;
  }
}
