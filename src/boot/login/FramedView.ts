import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { Rect } from '#engine/ui/Rect';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';

const CLOSE_TIME = 300;
const CLOSED_SCALE = 0.1;

/** A framed page over the darkened screen. A tap beside it or on its button closes it. */
export class FramedView extends StageView {
  /** Sent when the closing animation is over. The code that has opened the page has to remove it. */
  static readonly CLOSED = 'CLOSED';

  protected gMask: Rect;
  protected gFrame: Group;
  protected gImgTitle: Image;
  protected gBtnClose: SimpleButton;

  constructor() {
    super('login.FramedView');
  }

  protected override configUI(): void {
    this.gMask.addEventListener(EngineTouchEvent.TOUCH_TAP, this.closeView, this);
    this.gBtnClose.addEventListener(EngineTouchEvent.TOUCH_TAP, this.closeView, this);
  }

  override active(): void {
    super.active();
    this.touchChildren = true;
    this.alpha = 1;
    this.gFrame.scale.set(1, 1);
  }

  closeView(): void {
    if (!this.touchChildren) return;
    this.touchChildren = false;
    tween(this.gFrame).to({ scaleX: CLOSED_SCALE, scaleY: CLOSED_SCALE }, CLOSE_TIME);
    tween(this).to({ alpha: CLOSED_SCALE }, CLOSE_TIME).call(this.closed, this);
  }

  protected closed(): void {
    this.dispatchEventWith(FramedView.CLOSED);
  }
}
