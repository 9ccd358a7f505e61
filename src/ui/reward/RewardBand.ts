import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { PropLike, PropRow } from '../item/PropRow';
import type { Label } from '../text/Label';
import { TapGuard } from '../widget/TapGuard';
import { RewardPanel } from './RewardPanel';

const TEXT_GO_ON = 1000825;
const WIDTH = 640;
const MOST_IN_LINE = 5;
const MOST_LINES = 3;

/** Shows rewards on a band across the screen. The next tap closes it. */
export abstract class RewardBand extends RewardPanel {
  gItems: PropRow;
  gImgBg: Image;
  gTxtHint: Label;
  private guard: TapGuard;

  constructor() {
    super('skins.getRewardTipsPanel');
    this.gTxtHint.text = LanguageUtil.getLanguage(TEXT_GO_ON);
    this.gBgMask.touchEnabled = true;
    // A tap on the band also closes it, since the text tells the player to tap anywhere.
    this.onTap(this, this.onMaskTouchHandlder);
  }

  override active(): void {
    super.active();
    // A new guard, since the last one may still be closed by the tap on the rewards before these.
    this.guard = new TapGuard();
    this.guard.pass();
  }

  /**
   * Closes the panel, unless an item was tapped, which shows its tips instead. Taps shortly after the opening are
   * ignored. Otherwise a player who taps twice to claim a reward wouldn't see it.
   */
  protected override onMaskTouchHandlder({ target, begunAt }: EngineTouchEvent): void {
    if (!this.gItems.contains(target) && this.guard.pass(begunAt)) this.close();
  }

  /** Places the items. `linesAbove` is the number of lines above them that a subclass uses. */
  protected fill(items: readonly PropLike[], linesAbove = 0): void {
    const { gItems, gScroll, gImgBg, gTxtHint } = this;
    const lines = Math.ceil(items.length / MOST_IN_LINE);
    gItems.perLine = RewardBand.perLine(items.length);
    gItems.show(items);
    gItems.position.set((WIDTH - gItems.width) / 2, linesAbove * gItems.pitchY);
    gScroll.height = Math.min(linesAbove + lines, MOST_LINES) * gItems.pitchY;
    gImgBg.height = gScroll.height + 60;
    gTxtHint.y = gImgBg.y + gImgBg.height + 24;
    this.setSize(WIDTH, gTxtHint.y + 40);
  }

  /** The number of items in a line, chosen so that all lines are about equally long. */
  protected static perLine(count: number): number {
    return Math.ceil(count / Math.ceil(count / MOST_IN_LINE)) || 0;
  }
}
