import { GameUtil } from '#core/util/GameUtil';
import type { Container } from '#engine/display/Container';
import { stopTweens, tween } from '#engine/time/tween';
import { GuideManager } from './GuideManager';
import { GuideView } from './GuideView';
import { PartnerBubble } from './PartnerBubble';

const SLIDE_TIME = 500;
const FROM_RIGHT = 600;
/** Above the HUD's lower rows, and below what she speaks of, which lies in the middle. */
const ABOVE_BOTTOM = 486;

/** The partner slides in and says one line; a tap anywhere sends her away once she has arrived. */
export class GuideTalkView extends GuideView {
  static readonly REMOVE_GUIDE_TALK = 'REMOVE_GUIDE_TALK';

  show(x: number, y: number, textId: number, parent: Container, movesOn = false): void {
    const bubble = this.addChild(new PartnerBubble(textId));
    bubble.position.set(x || GameUtil.stageWidth, y || GameUtil.stageHeight - ABOVE_BOTTOM);
    bubble.alpha = 0;
    parent.addChild(this);
    tween(bubble)
      .to({ x: GameUtil.stageWidth - FROM_RIGHT, alpha: 1 }, SLIDE_TIME)
      .call(() => this.onTap(this, () => this.hide(movesOn)));
  }

  override deActive(): void {
    super.deActive();
    for (const child of this.children) stopTweens(child);
  }

  private hide(movesOn: boolean): void {
    if (!this.stage) return;
    this.removeFromParent();
    this.dispatchEventWith(GuideTalkView.REMOVE_GUIDE_TALK);
    if (movesOn) GuideManager.getInstance().recordNextGuideStep();
  }
}
