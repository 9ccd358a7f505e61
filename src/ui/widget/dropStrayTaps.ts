import { isAnswered } from '#core/wire/Attempt';
import { isAskedSince } from '#core/wire/decisions';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Engine } from '#engine/Engine';
import { List } from '#engine/list/List';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

/**
 * A tap counts as a repeated one if it comes within `time` milliseconds and `distance` pixels of the tap before. After
 * `longest` milliseconds, further taps count as new ones, since the player then taps on purpose, for example to skip
 * texts.
 */
export const DOUBLE_TAP = { time: 250, distance: 30, longest: 600 };
/**
 * When a player taps a free button quickly and it stops being free, he has to pause for this many milliseconds before
 * he can pay with it.
 */
const REST = 800;
/** Milliseconds between two taps of a player who looks at what he taps. */
const CALM = 400;

/** A button whose action is sometimes free, and sometimes has a price. */
interface Offer {
  isFree?: boolean;
}

/** The buttons that lead away, and cost nothing. */
const ways = new WeakSet<Offer>();

/**
 * Remembers the last tap, to find out whether the next one has to be ignored. That is the case if it only repeats the
 * last tap, but would now hit something else or order something a second time. It is also the case if the player has
 * tapped a free button quickly, and the next tap would cost something.
 */
export class LastTap {
  private x = 0;
  private y = 0;
  private time = Number.NEGATIVE_INFINITY;
  /** When the tap was last repeated. */
  private repeated = Number.NEGATIVE_INFINITY;
  private target: DisplayObject | null = null;
  /** Whether one of the last quick taps was free. */
  private wasFree = false;
  /** The list that was tapped, with the item and all items that it had at that time. */
  private list: List | null = null;
  private item: unknown;
  private items: readonly unknown[] = [];

  constructor(private readonly engine: Pick<Engine, 'touch'>) {}

  /** `time` is when the finger touched the screen. The game may have been busy until now. */
  keep(x: number, y: number, time: number): void {
    const target = this.engine.touch.findTarget(x, y);
    this.wasFree = (this.wasFree && this.isFollowedBy(x, y, time, REST)) || offerAt(target)?.isFree === true;
    const list = listAround(target);
    Object.assign(this, { x, y, time, repeated: time, target, list });
    this.item = list?.itemOf(target);
    this.items = [...(list?.dataProvider ?? [])];
  }

  repeat(time: number): void {
    this.repeated = time;
  }

  isOvertaken(x: number, y: number, time: number): boolean {
    const { touch } = this.engine;
    if (this.wasFree && this.isFollowedBy(x, y, time, REST)) {
      const offer = offerAt(touch.findTarget(x, y));
      if (offer?.isFree === false && !(ways.has(offer) && this.isCalm(time))) return true;
    }
    return (
      this.isFollowedBy(x, y, time, DOUBLE_TAP.time) &&
      time - this.time < DOUBLE_TAP.longest &&
      (isAnswered(this.time) ||
        isAskedSince(this.time) ||
        touch.findTarget(this.x, this.y) !== this.target ||
        this.showsAnotherItem)
    );
  }

  private isFollowedBy(x: number, y: number, time: number, within: number): boolean {
    const isNear = Math.hypot(x - this.x, y - this.y) < DOUBLE_TAP.distance;
    return isNear && time - this.repeated < within;
  }

  /** Whether the player has stopped tapping quickly, and the tap that was free is over for long enough. */
  private isCalm(time: number): boolean {
    return time - this.time >= REST && time - this.repeated >= CALM;
  }

  /**
   * Whether the tapped cell shows another item now. This happens when a row has been removed, since the next row takes
   * its cell. A record that wasn't in the list before doesn't count, since it is a new record of the same item.
   */
  private get showsAnotherItem(): boolean {
    const { list, target, item, items } = this;
    const now = target && list?.itemOf(target);
    return now !== item && items.includes(now);
  }
}

/**
 * When the player has claimed an award, another row or the next task may take its place, with a button that leads away.
 * With this, he isn't led away while he is still tapping. One who taps calmly only has to tap again.
 */
export function stayWhileClaiming(claim: Offer, go: Offer): void {
  claim.isFree = true;
  go.isFree = false;
  ways.add(go);
}

function offerAt(object: DisplayObject | null): Offer | null {
  for (let at = object; at; at = at.parent) if ((at as Offer).isFree !== undefined) return at as Offer;
  return null;
}

function listAround(object: DisplayObject): List | null {
  for (let at = object.parent; at; at = at.parent) if (at instanceof List) return at;
  return null;
}

/**
 * Ignores the second tap of a double tap if it could do harm. The first tap may have closed a window or moved a row,
 * and then the second one would hit something else. If the server has already answered the first tap, the second one
 * would pay again. If the first one has led to a question, the second one would answer it unread, since a question that
 * is asked again may have the same button.
 */
export function dropStrayTaps(engine: Engine): void {
  const last = new LastTap(engine);
  const begin = { x: 0, y: 0, time: 0 };
  const onBegin = ({ stageX, stageY, begunAt }: EngineTouchEvent) => {
    Object.assign(begin, { x: stageX, y: stageY, time: begunAt });
  };
  const onTap = (event: EngineTouchEvent) => {
    // The game repeats an earlier tap to ask a question again. That tap isn't the second one of a double tap.
    if (event.begunAt !== begin.time) return;
    // The finger has moved far, so this was a drag, which nobody repeats by accident. The search for the object at this
    // point would take long.
    if (Math.hypot(event.stageX - begin.x, event.stageY - begin.y) > DOUBLE_TAP.distance) return;
    if (last.isOvertaken(event.stageX, event.stageY, event.begunAt)) {
      last.repeat(event.begunAt);
      event.stopImmediatePropagation();
    } else last.keep(event.stageX, event.stageY, event.begunAt);
  };
  engine.stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, onBegin, null, true);
  engine.stage.addEventListener(EngineTouchEvent.TOUCH_TAP, onTap, null, true);
}
