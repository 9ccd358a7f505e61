import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { Container } from '#engine/display/Container';
import { Label } from '../text/Label';

const IDLE_DOTS = 12;

/** The red dot that says that something waits, or how many things do. */
export class ThingTipIcon extends Container {
  private static readonly pool = new Pool(() => new ThingTipIcon(), IDLE_DOTS);

  private readonly image = this.addChild(new Image());
  private number: Label | null = null;

  /** A dot that waits for reuse, or a new one. */
  static getSelf(): ThingTipIcon {
    return ThingTipIcon.pool.take();
  }

  /** 0 is the plain dot. */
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

  /** Gives the dot back; whoever holds it takes it off. */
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
