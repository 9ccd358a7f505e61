import type { Image } from '#core/picture/Image';
import { FrameTimer } from '#core/time/FrameTimer';
import { UrlManager } from '#core/url/UrlManager';
import { tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CELL_SIZES } from '#ui/item/cellSizes';
import type { PropRow } from '#ui/item/PropRow';
import type { MidAutumnAwardVo } from './MidAutumnManager';

const CELL = 'small';
const SCALE = CELL_SIZES[CELL];
const PITCH = 75;
/** The centre of a cell, around which it grows. */
const MIDDLE = 56;
const PULSE = { scale: 1.4, time: 250 };

/** A line of awards. A light runs along it during a draw. */
export class MidAutumnItemView extends BaseContainer {
  gImgLight: Image;
  gImgPhase: Image;
  gAwards: PropRow;
  private gVos: readonly MidAutumnAwardVo[];

  constructor(line: number) {
    super('skins.midAutumnItemSkin');
    this.gVos = [];
    this.gAwards.cellSize = CELL;
    this.gAwards.pitchX = PITCH;
    this.gImgLight.loadByURL(UrlManager.getMidAutumnResFromString('rightBg.png'));
    this.gImgPhase.source = `midAutumn_json.img_${line}_png`;
  }

  override deActive(): void {
    super.deActive();
    FrameTimer.remove(this);
  }

  show(awards: readonly MidAutumnAwardVo[], isCurrent: boolean): void {
    this.gVos = awards;
    this.gImgLight.visible = isCurrent;
    this.gAwards.show(awards, (cell) => {
      cell.pivot.set(MIDDLE);
      cell.x += MIDDLE * SCALE;
      cell.y += MIDDLE * SCALE;
    });
  }

  /**
   * The light runs to the end of the line and back until it reaches the award. If the award isn't in this line, the
   * light leaves it.
   */
  sweep(id: number, done: () => void): void {
    const there = this.gVos.map((_, at) => at);
    const at = this.placeOf(id);
    const last = there.length - 1;
    const back = at === last ? [] : there.slice(Math.max(0, at)).reverse();
    const way = [...there, ...back, ...(at < 0 ? [at] : [])];
    FrameTimer.add(
      1,
      way.length,
      this,
      () => this.light(way.shift()),
      () => done(),
    );
  }

  /** Returns false if the award isn't in this line. */
  pulse(id: number, pause: number, done: () => void): boolean {
    const cell = this.gAwards.cells[this.placeOf(id)];
    if (!cell) return false;
    const { scale, time } = PULSE;
    // The cell comes to the front, as it grows over its neighbours and the next line.
    this.gAwards.addChild(cell);
    this.parent?.addChild(this);
    tween(cell)
      .wait(pause)
      .to({ scaleX: scale, scaleY: scale }, time)
      .to({ scaleX: SCALE, scaleY: SCALE }, time)
      .call(done);
    return true;
  }

  private placeOf(id: number): number {
    return this.gVos.findIndex((award) => award.id === id);
  }

  private light(lit = -1): void {
    for (const [at, cell] of this.gAwards.cells.entries()) cell.awardLightBg = at === lit;
  }
}
