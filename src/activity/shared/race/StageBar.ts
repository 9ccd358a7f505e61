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

/** A box on a race's bar, and the state of its awards. */
export interface RaceStage extends Target {
  readonly state: ClaimState;
}

/**
 * The filled part of a bar for an amount. The fill grows evenly from one box to the next, as boxes for small amounts
 * would otherwise stand too close together. Both lists have to be sorted in ascending order.
 */
export function filledPart(amount: number, needs: readonly number[], places: readonly number[]): number {
  const next = needs.findIndex((need) => amount < need);
  if (next === 0) return 0;
  if (next < 0) return places[places.length - 1] ?? 0;
  const way = (amount - needs[next - 1]) / (needs[next] - needs[next - 1]);
  return places[next - 1] + way * (places[next] - places[next - 1]);
}

/** A progress bar with a box for each amount, 132 high. It takes any number of boxes, in any order. */
export class StageBar extends BaseContainer {
  gBar: ProgressBar;
  gImgBarHead: Image;
  gGroupPoints: Group;
  /** The amount at which the bar is empty. Without it, the bar starts at the first box. */
  from?: number;
  /** The places of the boxes on the bar, from 0 to 1. Without them, the boxes are spread evenly. */
  places?: readonly number[];
  /** The event's own class for boxes. Set it before the first `show`. */
  Point?: typeof RechargeProgressPoint;
  /** Called when the player taps a box. */
  onStage?: (stage: RaceStage) => void;
  readonly gPoints: RechargeProgressPoint[];
  private gStages: readonly RaceStage[];
  /** The filled part as it is drawn now. A tween moves it to its new value. */
  private gFill: { part: number };

  constructor() {
    super('skins.StageBar');
    // Boxes that can be opened shake all the time. As a render group they don't slow down the list beside them.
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

  /** When the page is opened again, the bar fills from its start. */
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
