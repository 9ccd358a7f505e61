import type { Image } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { StageTouchWatch } from './StageTouchWatch';

/** Tips that aren't a window. They are part of the view that shows them, and leave the stage with it. */
export abstract class InlineTips extends BaseContainer {
  gTipsBg: Image;
  gNameTxt: Label;
  gDescTxt: Label;
  private gWatch: StageTouchWatch;
  private closesAtTouch: boolean;

  protected override configUI(): void {
    this.gWatch = new StageTouchWatch(this, () => this.hide());
  }

  hide(): void {
    this.gWatch.watching = false;
    this.removeFromParent();
    this.clear();
  }

  override deActive(): void {
    super.deActive();
    // These tips close at a touch outside. If they stayed visible when the view leaves the stage, they would be there
    // again when it returns.
    if (this.closesAtTouch) this.visible = false;
    this.gWatch.watching = false;
  }

  protected clear(): void {
    this.gNameTxt.text = '';
    this.gDescTxt.text = '';
  }

  protected showIn(parent: DisplayObject, x: number, y: number, closesAtTouch: boolean): void {
    parent.addChild(this);
    this.position.set(x, y);
    this.visible = true;
    this.closesAtTouch = closesAtTouch;
    this.gWatch.watching = closesAtTouch;
  }
}
