/*
 * Shows a title and a scrolling column of paragraphs inside the frame of `FramedView`. Each
 * assignment to `paragraphs` rebuilds the column, and an empty list clears it.
 */
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { UIManager } from '#ui/widget/UIManager';
import { FramedView } from './FramedView';

const TEXT_WIDTH = 540;
const TEXT_TOP = 10;
const GAP = 4;

/** A long text in paragraphs. */
export class AgreementPage extends FramedView {
  private gScroller: Scroller;

  protected override configUI(): void {
    super.configUI();
    this.gScroller = this.gFrame.addChild(new Scroller(new Group()));
    this.gScroller.position.set(0, 80);
    this.gScroller.width = 588;
    this.gScroller.height = 739;
  }

  set title(source: string) {
    this.gImgTitle.source = source;
  }

  /** Replaces the text, and scrolls to its start. */
  set paragraphs(texts: readonly string[]) {
    const page = this.gScroller.viewport!;
    for (const label of page.removeChildren()) label.destroy();
    // A scroll that is still running could move the new text away from its start.
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
    let y = TEXT_TOP;
    for (const text of texts) {
      const label = page.addChild(UIManager.createLabel(text));
      label.size = 20;
      label.lineSpacing = 4;
      label.textColor = 0xede2d1;
      label.width = TEXT_WIDTH;
      label.position.set((this.gScroller.width - TEXT_WIDTH) / 2, y);
      // The height is read last, since size, spacing and width decide how the text wraps. A first
      // label 48 high puts the next at 10 + 48 + 4 = 62.
      y += label.height + GAP;
    }
  }
}
