import type { Image } from '#core/picture/Image';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropRow } from '#ui/item/PropRow';
import type { MonoploySquare } from './MonoployManager';

const PULSE = { wait: 1000, time: 1000, scale: 2 };

/** A square of the board. Its position is its centre, so that it grows around that. */
export class MonoployGridItem extends BaseContainer {
  gImgBg: Image;
  gAwards: PropRow;
  gImgDouble: Image;
  private gIsNews: boolean;

  constructor() {
    super('skins.monoployGridItemSkins');
    this.pivot.set(this.width / 2, this.height / 2);
  }

  setData({ type, awardList }: MonoploySquare, isDoubled: boolean): void {
    const awards = awardList.map(({ tid, count }) => ({ tid, count: isDoubled ? 2 * count : count }));
    this.gImgBg.source = `monoploy_json.${type}_png`;
    this.gImgDouble.visible = isDoubled;
    this.gAwards.swap(awards);
    // Two awards share the square. At full size, the second one would lie on the next square.
    this.gAwards.scale.set(1 / Math.max(1, awards.length));
    if (!this.gIsNews) return;
    this.gIsNews = false;
    const { wait, time, scale } = PULSE;
    tween(this, { replace: true })
      .wait(wait)
      .to({ scaleX: scale, scaleY: scale }, time)
      .to({ scaleX: 1, scaleY: 1 }, time);
  }

  /** Makes the next redraw show that the square's award has just been doubled. */
  showBigImg(): void {
    this.gIsNews = true;
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this);
    this.scale.set(1);
  }
}
