import type { Scroller } from '#engine/list/Scroller';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const WIDTH = 465;
const PER_LINE = 4;
const MOST_LINES = 3.5;
/** The heights of the title and of one line of cells. */
const HEIGHT = { title: 92, line: 128 };

/** A small window with a few awards, which a tap anywhere closes. */
export abstract class AwardListPanel extends PopPanel {
  gTxtTip: Label;
  gTxtEmpty: Label;
  gScroller: Scroller;
  gGroup: PropRow;

  constructor() {
    super('skins.guaGuaLeAwardShowTipSkin', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    this.onTap(this, this.onMaskTouchHandlder);
  }

  /** A tap on an item shows its tips and leaves the window open. */
  protected override onMaskTouchHandlder({ target }: EngineTouchEvent): void {
    if (!this.gGroup.contains(target)) this.close();
  }

  /** `noteOf` replaces the name below an award by a note, such as its chance. */
  protected showAwards(title: string, awards: readonly PropLike[], noteOf?: (index: number) => string): void {
    const lines = Math.min(MOST_LINES, Math.max(1, Math.ceil(awards.length / PER_LINE)));
    this.gTxtTip.text = title;
    this.gTxtEmpty.visible = !awards.length;
    this.gScroller.height = lines * HEIGHT.line;
    this.gScroller.scrollV = 0;
    this.gGroup.show(awards, (cell, index) => {
      if (!noteOf) return;
      cell.showNameLabel();
      cell.updateName(noteOf(index));
    });
    this.setSize(WIDTH, HEIGHT.title + lines * HEIGHT.line);
  }
}
