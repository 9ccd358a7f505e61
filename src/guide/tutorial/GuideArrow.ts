import { LayerManager } from '#core/app/LayerManager';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FrameTimer } from '#core/time/FrameTimer';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { mustWait } from '#core/wire/Attempt';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { drawWhenWhole } from '#engine/ui/pictures';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { GuideRow } from './GuideRow';
import { PartnerBubble } from './PartnerBubble';
import { isInReach } from './screen';
import { type GuidePoint, placeOf } from './tutorial';

export type Aim = Pick<GuidePoint, 'view' | 'x' | 'y'>;

const MARGIN = 8;
const CAPTION = { padding: 48, above: -140, below: 130 };
/** If there is less space than this to the right and below, the hand points from the other side. */
const HAND_ROOM = 110;
const BUBBLE_GAP = 150;
/** The part of the light's picture that is drawn. At its outermost pixels, a bright line would show in the shade. */
const LIGHT = { x: 2 / 260, y: 2 / 260, width: 256 / 260, height: 256 / 260 };

/** The finger that points at a control. It follows the control, and is hidden while something covers it. */
export class GuideArrow extends BaseContainer {
  static readonly REMOVE_GUIDE_ARROW = 'REMOVE_GUIDE_ARROW';

  gSpot: Group;
  gShade: Group;
  gLight: Image;
  gTarget: Group;
  gRing: Image;
  gWrist: Group;
  gHand: Image;
  gCaption: Group;
  gTxtDesc: Label;
  gImgHero: Image;
  private readonly bubble: PartnerBubble | null;

  constructor(
    readonly aim: Aim,
    { descLangId, talkDescLangId, gainedHeroId, isForce = true }: GuideRow,
    /** Called after a tap on the control. Without it the finger is only a hint, which doesn't block any touch. */
    private readonly onTapped?: () => void,
  ) {
    super('skins.guideArrow');
    this.touchEnabled = this.touchArea = this.gShade.visible = isForce;
    this.gLight.crop = LIGHT;
    this.gCaption.visible = !!descLangId;
    if (descLangId) this.gTxtDesc.text = LanguageUtil.getLanguage(descLangId);
    this.gCaption.width = this.gTxtDesc.width + CAPTION.padding;
    if (gainedHeroId) this.gImgHero.loadByURL(UrlManager.getHeroRoundHead(gainedHeroId));
    this.bubble = talkDescLangId ? this.addChild(new PartnerBubble(talkDescLangId)) : null;
    this.gTarget.touchEnabled = this.gTarget.touchArea = !!onTapped;
    this.onTap(this.gTarget, () => {
      // While another answer is awaited, this step's order wouldn't be sent, but the tutorial would still move on.
      if (mustWait()) return;
      this.hide();
      onTapped?.();
    });
    this.onTap(this, this.beckon);
  }

  show(): void {
    // If a window has just opened, its parts only get their places in the next frame.
    this.visible = false;
    LayerManager.subPopGuideLayer.addChild(this);
  }

  hide(): void {
    if (!this.parent) return;
    this.removeFromParent();
    this.dispatchEventWith(GuideArrow.REMOVE_GUIDE_ARROW);
  }

  override active(): void {
    super.active();
    FrameTimer.add(1, 0, this, this.follow);
    if (!this.onTapped) this.listen(LayerManager.stage, EngineTouchEvent.TOUCH_TAP, this.hide);
    tween(this.gHand, { loop: true }).to({ x: 12, y: 16 }, 400, ease.quad.out).to({ x: 0, y: 0 }, 400, ease.quad.in);
    tween(this.gRing, { loop: true })
      .set({ scaleX: 0.5, scaleY: 0.5, alpha: 1 })
      .to({ scaleX: 1.1, scaleY: 1.1, alpha: 0.2 }, 800, ease.quad.out);
  }

  override deActive(): void {
    super.deActive();
    FrameTimer.remove(this);
    for (const part of [this.gHand, this.gRing] as DisplayObject[]) stopTweens(part);
  }

  /** The player has tapped elsewhere, so the finger draws attention to itself. */
  private beckon(): void {
    if (this.stage) tween(this.gHand).to({ scaleX: 1.5, scaleY: 1.5 }, 120).to({ scaleX: 1, scaleY: 1 }, 240);
  }

  private follow(): void {
    const { view } = this.aim;
    if (!view.stage) {
      this.hide();
      return;
    }
    // A button may get its size later, when its picture has loaded. So the place is worked out in each frame.
    const at = view.toGlobal(placeOf(this.aim));
    const wasVisible = this.visible;
    this.visible = isInReach(view, at);
    // If there was no finger for a minute, its pictures have to be sent to the graphics card again.
    if (this.visible && !wasVisible) drawWhenWhole(this);
    if (this.visible) this.placeAt(Math.round(at.x), Math.round(at.y));
  }

  private placeAt(x: number, y: number): void {
    const { stageWidth, stageHeight } = GameUtil;
    const { gCaption, bubble } = this;
    this.width = stageWidth;
    this.height = stageHeight;
    this.gSpot.position.set(x, y);
    const isLow = y > stageHeight - HAND_ROOM;
    this.gWrist.scale.set(x > stageWidth - HAND_ROOM ? -1 : 1, isLow ? -1 : 1);
    gCaption.x = Math.max(MARGIN, Math.min(x - gCaption.width / 2, stageWidth - gCaption.width - MARGIN));
    gCaption.y = y + (y + CAPTION.above < MARGIN ? CAPTION.below : CAPTION.above) - (isLow ? 40 : 0);
    bubble?.position.set(
      (stageWidth - bubble.width) / 2,
      y > stageHeight / 2 + BUBBLE_GAP ? y - BUBBLE_GAP - bubble.height : y + BUBBLE_GAP / 2,
    );
  }
}
