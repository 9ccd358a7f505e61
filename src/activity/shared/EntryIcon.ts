/*
 * Draws one activity of a strip: its picture, its name, a frame that depends on the selection, and
 * a red dot. Subclasses only supply the picture's address; the rest comes from the Tab passed to
 * drawRow.
 */
import type { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';

const TITLE_COLOURS = { selected: 0xe0e088, normal: 0xf7efbd };
const TITLE_SIZE = 20;
const TITLE_ROOM = 102;

/** An entry in a strip, and how it is shown. */
export interface Tab<Entry> {
  readonly entry: Entry;
  readonly isSelected: boolean;
  readonly hasDot: boolean;
}

/** The icon of an activity in the strip. */
export abstract class EntryIcon<Entry extends { readonly name: string }> extends BaseItemRenderer<Tab<Entry>> {
  gImgIcon: Image;
  gImgNormal: Image;
  gImgSelect: Image;
  gTxtTitle: Label;
  private gDots: RedTipsHelp;

  constructor() {
    super('skins.EntryIcon');
    // Touches count for the icon as a whole, not for its parts.
    this.touchChildren = false;
    this.touchArea = true;
    this.gDots = new RedTipsHelp();
  }

  protected abstract pictureOf(entry: Entry): string;

  protected override drawRow(tab: Tab<Entry>): void {
    const { entry, isSelected, hasDot } = tab;
    const { gTxtTitle } = this;
    this.gImgIcon.loadByURL(this.pictureOf(entry));
    this.gImgSelect.visible = isSelected;
    this.gImgNormal.visible = !isSelected;
    gTxtTitle.htmlText = entry.name;
    // Long names get smaller letters: 5 characters keep size 20, 6 get 17. The length is read from
    // the label, so the name must be set first.
    gTxtTitle.size = Math.min(TITLE_SIZE, Math.floor(TITLE_ROOM / gTxtTitle.text.length));
    gTxtTitle.textColor = isSelected ? TITLE_COLOURS.selected : TITLE_COLOURS.normal;
    if (hasDot) this.gDots.showTipIcon(this, 78, 8);
    else this.gDots.hideTipIcon(this);
  }
}
