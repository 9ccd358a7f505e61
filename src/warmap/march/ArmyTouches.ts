import { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { MapAttackEffect } from './MapAttackEffect';
import type { March } from './March';

/**
 * Takes the taps on all armies of a layer. There may be hundreds of armies, and they never stand still. Looking for the
 * tapped one here is much faster than a search of their pictures.
 */
export class ArmyTouches extends Container {
  constructor(
    private readonly armies: Container,
    onTap: (march: March) => void,
  ) {
    super();
    this.touchEnabled = true;
    // By the time the player lifts his finger, another army may have come under it.
    let touched: March | null = null;
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, ({ stageX, stageY }) => {
      const { x, y } = this.toLocal({ x: stageX, y: stageY });
      touched = this.marchAt(x, y);
    });
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
      // An army that was sped up meanwhile has a new march.
      const march = touched?.army ? touched : this.marches.find((other) => touched?.isOfArmy(other.attackVo));
      if (march) onTap(march);
    });
  }

  override covers(x: number, y: number): boolean {
    return this.marchAt(x, y) !== null;
  }

  private get marches(): March[] {
    return this.armies.children.flatMap((army) => (army instanceof MapAttackEffect && army.march) || []);
  }

  /** The march at this point whose army is in front of the others. */
  private marchAt(x: number, y: number): March | null {
    const { children } = this.armies;
    for (let i = children.length - 1; i >= 0; i--) {
      const army = children[i];
      if (army instanceof MapAttackEffect && army.isAt(x, y)) return army.march;
    }
    return null;
  }
}
