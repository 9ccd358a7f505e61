/** Constants for the behaviour of scrolling. Times are in milliseconds, and lengths in pixels. */
const FEEL = {
  /** The part of its speed that the content loses in a millisecond after the finger has let go. */
  friction: 0.002,
  /** How strongly the content is pulled back when it was moved beyond an end. */
  spring: 0.0125,
  /** Beyond an end, the content first moves by this part of the finger's way, and less and less after that. */
  stretch: 0.55,
  /** Below this speed, the content stops. */
  stillSpeed: 0.01,
  topSpeed: 8,
  /**
   * The speed is calculated from the finger's way in this time before it was lifted. On a slow phone, there may be only
   * one move in this time.
   */
  swing: 100,
  /** If the finger didn't move for this time before it was lifted, the content stops at once. */
  rest: 70,
};

/**
 * Whether the player can scroll in a direction: only if the content is too long (`auto`), always (`on`), or never
 * (`off`).
 */
export type ScrollPolicy = 'auto' | 'on' | 'off';

interface Sample {
  readonly point: number;
  readonly time: number;
}

/**
 * The movement of a scroller in one direction. The content follows a finger, runs on after it was lifted, and is pulled
 * back from the ends. The movement is the same at any frame rate.
 */
export class ScrollAxis {
  /** The scroll position, from 0 to `end`. While the content bounces, it can be outside of this range. */
  position = 0;
  private length = 0;
  /** The length of the visible area. The content can't be pulled further than this beyond its ends. */
  room = 1;
  bounces = true;
  policy: ScrollPolicy = 'auto';
  /** The speed in pixels per millisecond. It is positive if the content moves towards its end. */
  speed = 0;
  private held = false;
  /** The point at which the finger would be if the scroll position were 0. */
  private origin = 0;
  private trail: Sample[] = [];

  get end(): number {
    return this.length;
  }

  /**
   * Sets the largest scroll position. If the content has become shorter than the current position, it is moved to its
   * new end, also while a finger holds it.
   */
  set end(value: number) {
    const left = Math.min(this.position, this.length) - value;
    this.length = value;
    if (left > 0 && this.policy !== 'off') this.shift(-left);
  }

  /** Whether a finger can move the content. */
  get free(): boolean {
    return this.policy === 'on' || (this.policy === 'auto' && this.end > 0);
  }

  /** Whether the next step will change anything. */
  get running(): boolean {
    return !this.held && this.policy !== 'off' && (this.speed !== 0 || this.beyond !== 0);
  }

  /** Call this when a finger touches the content. The content stops. */
  grab(point: number, time: number): void {
    this.held = true;
    this.speed = 0;
    this.hang(point);
    this.trail = [{ point, time }];
  }

  /**
   * From now on, the content follows the finger from this point. Earlier moves still count for the speed after the
   * finger is lifted.
   */
  hang(point: number): void {
    this.origin = point + this.unstretched();
  }

  drag(point: number, time: number): void {
    if (!this.held || !this.free) return;
    this.trail.push({ point, time });
    while (this.trail.length > 2 && this.trail[0].time < time - FEEL.swing) this.trail.shift();
    this.position = this.stretched(this.origin - point);
  }

  /** Call this when the finger is lifted. The content runs on with the finger's speed. */
  release(time: number): void {
    if (!this.held) return;
    this.held = false;
    const [last, before] = this.trail.slice(-2).reverse();
    const [first] = this.trail;
    // On a slow phone, there can be long pauses between two moves of a finger, even if it doesn't rest.
    if (!before || time - last.time > Math.max(FEEL.rest, 2 * (last.time - before.time))) return;
    if (last.time === first.time) return;
    const speed = (first.point - last.point) / (last.time - first.time);
    this.speed = Math.min(Math.max(speed, -FEEL.topSpeed), FEEL.topSpeed);
  }

  /** Stops the content at its current position. */
  stop(): void {
    this.held = false;
    this.speed = 0;
  }

  /**
   * Moves the content back within its ends. If the player can't scroll it (`off`), its position is left to other code,
   * which may let it follow another scroller.
   */
  clamp(): void {
    if (this.policy !== 'off') this.position -= this.beyond;
  }

  /** Lets the content run on by this distance, and slow down. */
  push(distance: number): void {
    this.speed += distance * FEEL.friction;
  }

  /**
   * Call this when other code has set the scroll position. A finger continues from there, but the content doesn't run
   * on.
   */
  moveTo(position: number): void {
    const by = position - Math.round(this.position);
    if (!by) return;
    this.shift(by);
    this.speed = 0;
  }

  /**
   * Changes the position without stopping the movement. Call this when the visible part has moved within the content.
   */
  shift(by: number): void {
    this.position += by;
    this.origin += by;
  }

  step(elapsed: number): void {
    if (!this.running) return;
    const left = this.beyond === 0 ? this.glide(elapsed) : elapsed;
    if (left > 0) this.swingBack(left);
  }

  /** How far the content is beyond one of its ends. Negative at the start. */
  private get beyond(): number {
    return this.position - Math.min(Math.max(this.position, 0), this.end);
  }

  /**
   * Lets the content run on until it reaches an end. Returns the time that is left then, which is used for the bounce.
   */
  private glide(elapsed: number): number {
    const { friction } = FEEL;
    const { speed, position } = this;
    const slowed = speed * Math.exp(-friction * elapsed);
    const goal = position + (speed - slowed) / friction;
    if (goal >= 0 && goal <= this.end) {
      this.position = goal;
      this.speed = Math.abs(slowed) < FEEL.stillSpeed ? 0 : slowed;
      return 0;
    }
    const edge = goal < 0 ? 0 : this.end;
    const atEdge = speed - (edge - position) * friction;
    this.position = edge;
    this.speed = this.bounces ? atEdge : 0;
    return this.bounces ? elapsed - Math.log(speed / atEdge) / friction : 0;
  }

  /** Pulls the content back to its end, like a damped spring. It doesn't swing past the end. */
  private swingBack(elapsed: number): void {
    const { spring } = FEEL;
    const from = this.beyond;
    const edge = this.position - from;
    const pull = this.speed + spring * from;
    const fade = Math.exp(-spring * elapsed);
    const now = (from + pull * elapsed) * fade;
    this.speed = (this.speed - spring * pull * elapsed) * fade;
    this.position = edge + now;
    if (Math.abs(now) < 0.5 && Math.abs(this.speed) < FEEL.stillSpeed * 2) {
      this.position = edge;
      this.speed = 0;
    }
  }

  private stretched(wanted: number): number {
    const inside = Math.min(Math.max(wanted, 0), this.end);
    const over = Math.abs(wanted - inside);
    if (!over || !this.bounces) return inside;
    const seen = this.room * (1 - 1 / ((over * FEEL.stretch) / this.room + 1));
    return inside + Math.sign(wanted - inside) * seen;
  }

  /**
   * The inverse of `stretched`. It is needed so that the content doesn't jump when a finger touches it beyond an end.
   */
  private unstretched(): number {
    const { beyond, room } = this;
    const seen = Math.min(Math.abs(beyond), room * 0.99);
    const over = ((1 / (1 - seen / room) - 1) * room) / FEEL.stretch;
    return this.position - beyond + Math.sign(beyond) * over;
  }
}
