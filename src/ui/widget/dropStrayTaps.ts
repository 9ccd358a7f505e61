import { isAnswered } from '#core/wire/Attempt';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Engine } from '#engine/Engine';
import { List } from '#engine/list/List';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

/**
 * What follows so soon and so near is the second half of a double tap. Who is impatient taps three or four times; but
 * whoever goes on for the longest time is leafing through what comes.
 */
export const DOUBLE_TAP = { time: 250, distance: 30, longest: 600 };
/** Whoever taps a free button until nothing is left has to rest for so long before it may cost him something. */
const REST = 800;

/** What takes taps, and is free at times and paid at others, says what it is now. */
interface Offer {
  isFree?: boolean;
}

/**
 * Tells whether a tap would be the second half of a double tap, whose first has done its work or changed what lies
 * there; or would pay in a run of taps that has begun for free.
 */
export class LastTap {
  private x = 0;
  private y = 0;
  private time = Number.NEGATIVE_INFINITY;
  /** When it was last repeated. */
  private repeated = Number.NEGATIVE_INFINITY;
  private target: DisplayObject | null = null;
  /** A tap of this run was free. */
  private wasFree = false;
  /** The list that it lies in, with what that showed then. */
  private list: List | null = null;
  private item: unknown;
  private items: readonly unknown[] = [];

  constructor(private readonly engine: Pick<Engine, 'touch' | 'clock'>) {}

  keep(x: number, y: number): void {
    const target = this.engine.touch.findTarget(x, y);
    this.wasFree = (this.wasFree && this.isFollowedBy(x, y, REST)) || isFree(target) === true;
    const list = listAround(target);
    const { now } = this.engine.clock;
    Object.assign(this, { x, y, time: now, repeated: now, target, list });
    this.item = list?.itemOf(target);
    this.items = [...(list?.dataProvider ?? [])];
  }

  repeat(): void {
    this.repeated = this.engine.clock.now;
  }

  isOvertaken(x: number, y: number): boolean {
    const { touch, clock } = this.engine;
    if (this.wasFree && this.isFollowedBy(x, y, REST) && isFree(touch.findTarget(x, y)) === false) return true;
    return (
      this.isFollowedBy(x, y, DOUBLE_TAP.time) &&
      clock.now - this.time < DOUBLE_TAP.longest &&
      (isAnswered(this.time) || touch.findTarget(this.x, this.y) !== this.target || this.showsAnotherItem)
    );
  }

  private isFollowedBy(x: number, y: number, within: number): boolean {
    const isNear = Math.hypot(x - this.x, y - this.y) < DOUBLE_TAP.distance;
    return isNear && this.engine.clock.now - this.repeated < within;
  }

  /** Where a row has left, its cell goes on to the next one. A newer record of the same item was in no list before. */
  private get showsAnotherItem(): boolean {
    const { list, target, item, items } = this;
    const now = target && list?.itemOf(target);
    return now !== item && items.includes(now);
  }
}

function isFree(object: DisplayObject | null): boolean | undefined {
  for (let at = object; at; at = at.parent) {
    const { isFree } = at as Offer;
    if (isFree !== undefined) return isFree;
  }
  return undefined;
}

function listAround(object: DisplayObject): List | null {
  for (let at = object.parent; at; at = at.parent) if (at instanceof List) return at;
  return null;
}

/**
 * Whoever taps twice means what he saw at first. Where that has closed a window or moved a row away, the second half
 * would press whatever came to light below; and where the server is quick, it would pay a second time.
 */
export function dropStrayTaps(engine: Engine): void {
  const last = new LastTap(engine);
  const begin = { x: 0, y: 0 };
  const onBegin = ({ stageX, stageY }: EngineTouchEvent) => {
    begin.x = stageX;
    begin.y = stageY;
  };
  const onTap = (event: EngineTouchEvent) => {
    // The end of a drag, after which nobody taps a second time; to look for what lies there takes long.
    if (Math.hypot(event.stageX - begin.x, event.stageY - begin.y) > DOUBLE_TAP.distance) return;
    if (last.isOvertaken(event.stageX, event.stageY)) {
      last.repeat();
      event.stopImmediatePropagation();
    } else last.keep(event.stageX, event.stageY);
  };
  engine.stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, onBegin, null, true);
  engine.stage.addEventListener(EngineTouchEvent.TOUCH_TAP, onTap, null, true);
}
