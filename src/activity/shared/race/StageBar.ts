import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ClaimState } from '../ClaimState';
import type { Target } from '../targets/Target';
import { RechargeProgressPoint } from './RechargeProgressPoint';

const FILL_TIME = 1000;
const ROUNDING = 1e-6;

/** A box, and how it stands with its awards. */
export interface RaceStage extends Target {
  readonly state: ClaimState;
}

/**
 * The part of a bar that an amount fills. From one mark to the next it grows evenly, whatever they need: the boxes
 * would otherwise crowd at the cheap end. Both lists ascend.
 */
export function filledPart(amount: number, needs: readonly number[], places: readonly number[]): number {
  const next = needs.findIndex((need) => amount < need);
  if (next === 0) return 0;
  if (next < 0) return places[places.length - 1] ?? 0;
  const way = (amount - needs[next - 1]) / (needs[next] - needs[next - 1]);
  return places[next - 1] + way * (places[next] - places[next - 1]);
}

/** A bar with a box at each amount that opens one, 132 high. It takes any number of boxes, in any order. */
export class StageBar extends BaseContainer {
  gBar: ProgressBar;
  gImgBarHead: Image;
  gGroupPoints: Group;
  /** What an empty bar stands for. Without it the first box stands where the bar begins. */
  from?: number;
  /** Where the boxes stand, in parts of the bar; evenly, if it isn't said. */
  places?: readonly number[];
  /** A box of the event's own, set before the first `show`. */
  Point?: typeof RechargeProgressPoint;
  /** A box has been tapped. */
  onStage?: (stage: RaceStage) => void;
  readonly gPoints: RechargeProgressPoint[];
  private gStages: readonly RaceStage[];
  /** The part of the bar that is drawn, which may be on its way. */
  private gFill: { part: number };

  constructor() {
    super('skins.StageBar');
    // Its boxes shake for as long as they wait, beside a list that scrolls.
    this.isRenderGroup = true;
    this.gPoints = [];
    this.gStages = [];
    this.gFill = { part: 0 };
    this.gBar.maximum = 1;
  }

  show(stages: readonly RaceStage[], amount: number): void {
    this.gStages = [...stages].sort((a, b) => a.need - b.need);
    for (const spare of this.gPoints.splice(stages.length)) spare.removeFromParent();
    while (this.gPoints.length < stages.length) this.gPoints.push(this.addPoint(this.gPoints.length));
    const part = this.partFor(amount);
    stopTweens(this.gFill);
    if (part !== this.gFill.part) tween(this.gFill, { onStep: this.draw, owner: this }).to({ part }, FILL_TIME);
    this.draw();
  }

  /** The next visit fills the bar from its start. */
  override deActive(): void {
    super.deActive();
    stopTweens(this.gFill);
    this.gFill.part = 0;
  }

  private partFor(amount: number): number {
    const needs = this.gStages.map(({ need }) => need);
    const places = needs.map((_, at) => this.placeOf(at));
    return this.from === undefined
      ? filledPart(amount, needs, places)
      : filledPart(amount, [this.from, ...needs], [0, ...places]);
  }

  private placeOf(at: number): number {
    const count = this.gStages.length;
    if (this.places) return this.places[at] ?? 1;
    return this.from === undefined ? at / Math.max(1, count - 1) : (at + 1) / count;
  }

  private addPoint(at: number): RechargeProgressPoint {
    const { Point = RechargeProgressPoint } = this;
    const point = this.gGroupPoints.addChild(new Point());
    this.onTap(point, () => this.onStage?.(this.gStages[at]));
    return point;
  }

  private draw(): void {
    const { part } = this.gFill;
    const { width } = this.gBar;
    this.gBar.value = part;
    this.gImgBarHead.visible = part > 0;
    this.gImgBarHead.x = this.gBar.x + width * part;
    this.gStages.forEach(({ need, state }, at) => {
      const point = this.gPoints[at];
      const place = this.placeOf(at);
      point.x = width * place - point.width / 2;
      const isReached = state !== ClaimState.LOCKED && part + ROUNDING >= place;
      point.show(need, isReached ? need : Number.NEGATIVE_INFINITY, state === ClaimState.TAKEN);
    });
  }
}
