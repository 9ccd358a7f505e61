/*
 * Displays the text and gifts of a letter and lets it unfold from the top. `MailTabView` reuses
 * one instance for whichever letter is open, calling `updateContentData` to fill it and animating
 * `unrolled` to show or hide it.
 */
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { EngineImage } from '#engine/ui/EngineImage';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import type { MailVo } from './MailVo';

const TEXT_HEIGHT = { aboveGifts: 250, alone: 410 };

/** The content of the open letter, which unfolds below its row. */
export class MailItemContentView extends BaseContainer {
  gTextScroller: Scroller;
  gTxtContent: Label;
  gGroupGifts: Group;
  gGiftScroller: Scroller;
  gGifts: PropRow;
  gImgTaken: EngineImage;
  private share: number;

  constructor() {
    super('skins.mailItemContentView');
  }

  protected override configUI(): void {
    this.unrolled = 0;
    // If the tap reached the row around the letter, the row would close the letter.
    this.onTap(this, (event: EngineTouchEvent) => event.stopPropagation());
  }

  get props(): readonly PropGrid[] {
    return this.gGifts.cells;
  }

  /** The visible part of the letter, from 0 to 1. */
  get unrolled(): number {
    return this.share;
  }

  /**
   * Only the mask changes, while the view keeps its full height. With a height of 400, a share of
   * 0.25 shows the top 100.
   */
  set unrolled(share: number) {
    this.share = share;
    this.mask = { x: 0, y: 0, width: this.width, height: this.height * share };
  }

  updateContentData({ content, attachmentList: gifts, holdsGifts }: MailVo): void {
    this.gTxtContent.htmlText = content;
    // Without gifts, the text gets the taller area of 410 instead of 250.
    this.gTextScroller.height = gifts.length ? TEXT_HEIGHT.aboveGifts : TEXT_HEIGHT.alone;
    // The view is reused, so the scroll positions of the previous letter would otherwise remain.
    this.gTextScroller.scrollV = this.gGiftScroller.scrollH = 0;
    this.gGroupGifts.visible = gifts.length > 0;
    this.gImgTaken.visible = !holdsGifts;
    // Gifts that have been taken stay listed, but dimmed.
    this.gGiftScroller.alpha = holdsGifts ? 1 : 0.55;
    this.gGifts.show(
      gifts.map(({ templateId: tid, count }) => ({ tid, count })),
      (cell, at) => cell.setData(gifts[at].templateId, gifts[at].count, gifts[at].propColor, true),
    );
  }
}
