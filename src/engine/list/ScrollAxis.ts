/** How scrolling feels. Times in milliseconds, lengths in pixels. */
const FEEL = {
  /** The part of its speed that a throw loses in a millisecond. */
  friction: 0.002,
  /** How hard the ends pull back what has gone past them. */
  spring: 0.0125,
  /** How much of a pull past an end the content follows at first; further out it follows less and less. */
  stretch: 0.55,
  /** Slower than this is standing still. */
  stillSpeed: 0.01,
  topSpeed: 8,
  /** What the finger did in this time before it let go makes the throw; on a slow phone, its last move. */
  swing: 100,
  /** A finger that rested this long before it let go throws nothing. */
  rest: 70,
};

/** Whether a direction can be scrolled by hand: when the content is too long for the window, always, or never. */
export type ScrollPolicy = 'auto' | 'on' | 'off';

interface Sample {
  readonly point: number;
  readonly time: number;
}

/**
 * One direction of a scroller: follows a finger, runs on when thrown, and swings back from the ends. It knows
 * only points and times, and a step may be as long as it likes: the way doesn't depend on the frame rate.
 */
export class ScrollAxis {
  /** How far the content has been scrolled: from 0 to `end`, and beyond while it bounces. */
  position = 0;
  private length = 0;
  /** The length of the window, which limits how far the ends can be pulled. */
  room = 1;
  bounces = true;
  policy: ScrollPolicy = 'auto';
  /** Pixels a millisecond, positive towards the end. */
  speed = 0;
  private held = false;
  /** Where the finger would be with the content at 0. */
  private origin = 0;
  private trail: Sample[] = [];

  get end(): number {
    return this.length;
  }

  /** Content that gets shorter takes along a finger or a throw at its end, which would else show nothing for a while. */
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

  /** A finger comes down on the content, which stops where it is. */
  grab(point: number, time: number): void {
    this.held = true;
    this.speed = 0;
    this.hang(point);
    this.trail = [{ point, time }];
  }

  /** The content hangs on the finger at this point from now on; what the finger did before counts for the throw. */
  hang(point: number): void {
    this.origin = point + this.unstretched();
  }

  drag(point: number, time: number): void {
    if (!this.held || !this.free) return;
    this.trail.push({ point, time });
    while (this.trail.length > 2 && this.trail[0].time < time - FEEL.swing) this.trail.shift();
    this.position = this.stretched(this.origin - point);
  }

  /** Lets the content go, with the speed that the finger had. */
  release(time: number): void {
    if (!this.held) return;
    this.held = false;
    const [last, before] = this.trail.slice(-2).reverse();
    const [first] = this.trail;
    // A slow phone tells of a moving finger only now and then.
    if (!before || time - last.time > Math.max(FEEL.rest, 2 * (last.time - before.time))) return;
    if (last.time === first.time) return;
    const speed = (first.point - last.point) / (last.time - first.time);
    this.speed = Math.min(Math.max(speed, -FEEL.topSpeed), FEEL.topSpeed);
  }

  /** Stands still where it is. */
  stop(): void {
    this.held = false;
    this.speed = 0;
  }

  /** Back within the ends. What no hand can scroll goes wherever it was put: it may follow another's bounce. */
  clamp(): void {
    if (this.policy !== 'off') this.position -= this.beyond;
  }

  /** Runs on by so much, like a throw. */
  push(distance: number): void {
    this.speed += distance * FEEL.friction;
  }

  /** Somebody has put the content there: a finger goes on from there, a throw ends. */
  moveTo(position: number): void {
    const by = position - Math.round(this.position);
    if (!by) return;
    this.shift(by);
    this.speed = 0;
  }

  /** What the content shows has moved within it: a finger or a throw goes on from there. */
  shift(by: number): void {
    this.position += by;
    this.origin += by;
  }

  step(elapsed: number): void {
    if (!this.running) return;
    const left = this.beyond === 0 ? this.glide(elapsed) : elapsed;
    if (left > 0) this.swingBack(left);
  }

  /** How far the content is past an end; negative before the start. */
  private get beyond(): number {
    return this.position - Math.min(Math.max(this.position, 0), this.end);
  }

  /** Runs on within the ends; what is left of the time when it meets one belongs to the bounce. */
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

  /** A spring without an echo. */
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

  /** The position that `stretched` would turn into the present one, so that a new grip doesn't make it jump. */
  private unstretched(): number {
    const { beyond, room } = this;
    const seen = Math.min(Math.abs(beyond), room * 0.99);
    const over = ((1 / (1 - seen / room) - 1) * room) / FEEL.stretch;
    return this.position - beyond + Math.sign(beyond) * over;
  }
}
