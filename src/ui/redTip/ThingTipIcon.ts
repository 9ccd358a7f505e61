import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { Container } from '#engine/display/Container';
import { Label } from '../text/Label';

const IDLE_DOTS = 12;

/** A red dot, which tells the player that there is something to do here. It can show a number. */
export class ThingTipIcon extends Container {
  private static readonly pool = new Pool(() => new ThingTipIcon(), IDLE_DOTS);

  private readonly image = this.addChild(new Image());
  private number: Label | null = null;

  /** Takes a dot from the pool, or creates one. */
  static getSelf(): ThingTipIcon {
    return ThingTipIcon.pool.take();
  }

  /** Sets the number. 0 shows the dot without a number. */
  setNum(value: number): void {
    if (!value) {
      this.image.load('mainUI_json', 'mainUI_redTips_png');
      this.removeNumber();
      return;
    }
    this.image.load('skin_icon_json', 'skin_icon_52_png');
    this.number ??= this.makeNumber();
    this.number.text = value > 99 ? '…' : `${value}`;
  }

  reset(): void {
    this.image.reset();
    this.removeNumber();
  }

  /** Returns the dot to the pool. The caller has to remove it from its parent. */
  dispose(): void {
    this.reset();
    ThingTipIcon.pool.giveBack(this);
  }

  private makeNumber(): Label {
    const label = this.addChild(Label.getLabel());
    label.y = 4;
    label.width = 28;
    label.size = 20;
    label.textAlign = 'center';
    return label;
  }

  private removeNumber(): void {
    this.number?.removeFromParent();
    this.number?.dispose();
    this.number = null;
  }
}
