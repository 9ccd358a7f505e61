import { LayerManager } from '#core/app/LayerManager';
import { GameUtil } from '#core/util/GameUtil';
import { stopTweens, tween } from '#engine/time/tween';
import { GuideManager } from './GuideManager';
import { GuideView } from './GuideView';
import { PartnerBubble } from './PartnerBubble';

const SLIDE_TIME = 500;
const FROM_RIGHT = 600;
/**
 * The height of the bubble above the lower edge of the screen. It is above the HUD's lower rows, and leaves the middle
 * free for what the partner explains.
 */
const ABOVE_BOTTOM = 486;

/** The partner, who slides in and says one line. When she has arrived, a tap anywhere closes the view. */
export class GuideTalkView extends GuideView {
  static readonly REMOVE_GUIDE_TALK = 'REMOVE_GUIDE_TALK';

  show(textId: number): void {
    const bubble = this.addChild(new PartnerBubble(textId));
    bubble.position.set(GameUtil.stageWidth, GameUtil.stageHeight - ABOVE_BOTTOM);
    bubble.alpha = 0;
    LayerManager.guideLayer.addChild(this);
    tween(bubble)
      .to({ x: GameUtil.stageWidth - FROM_RIGHT, alpha: 1 }, SLIDE_TIME)
      .call(() => this.onTap(this, this.hide));
  }

  override deActive(): void {
    super.deActive();
    for (const child of this.children) stopTweens(child);
  }

  private hide(): void {
    if (!this.stage) return;
    this.removeFromParent();
    this.dispatchEventWith(GuideTalkView.REMOVE_GUIDE_TALK);
    GuideManager.getInstance().recordNextGuideStep();
  }
}
