import '../environment';
import '#boot/start/wireFolders';
import { onTestFinished } from 'vitest';
import { GameSocket } from '#core/wire/GameSocket';
import { onFault } from '#engine/base/fault';
import { forgetSingles } from '#engine/base/single';
import { asPixi } from '#engine/display/asDisplay';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { arrangeAll } from '#engine/display/layoutPass';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TextField } from '#engine/text/TextField';
import { TextInput } from '#engine/text/TextInput';
import { Chance } from '#sandbox/game/Chance';
import { Game } from '#sandbox/game/Game';
import { DOUBLE_TAP, LastTap } from '#ui/widget/dropStrayTaps';
import { answered, fetchContent } from './network';

/** Some functions are open only on certain weekdays or at certain hours. So every test begins at the same time. */
const SUNDAY_BEFORE_DAWN = new Date('2026-12-27T04:00:00+08:00');

/** What can be touched: a text that is on the screen, an object, or a point of the stage. */
export type Touchable = string | DisplayObject | { x: number; y: number };

/**
 * Whether the object is drawn. A field in which the player types also counts, although the page shows its text then.
 */
function isDrawn(object: DisplayObject): boolean {
  return (object instanceof TextInput || asPixi(object).renderable) && (!object.parent || isDrawn(object.parent));
}

/**
 * The client in Node, without a browser. A test plays both the player and the server, and moves the clock. Each
 * `TestGame` is a new client. A fault that the client only reports fails the test that caused it.
 */
export class TestGame {
  /** Plays the game server: `server.send(M_PING, { time: 5 })`, `server.sentOf(C_PING)`. */
  readonly server = new Game();
  readonly engine: Engine;
  /** What the client reported; a test that expects faults empties the list. */
  readonly faults: unknown[] = [];
  private readonly lastTap: LastTap;

  constructor(serverTime = SUNDAY_BEFORE_DAWN) {
    this.rollAnew(1);
    forgetSingles();
    this.engine = Engine.getInstance();
    this.lastTap = new LastTap(this.engine);
    ResourceManager.getInstance().attach(this.engine.stage);
    this.online();
    GameSocket.getInstance().open = this.server.open;
    const start = Math.floor(serverTime.getTime() / 1000);
    // Frames add up to slightly less than a whole second. Without rounding the client would count that second and the
    // server wouldn't.
    const now = () => Math.round(this.engine.clock.now);
    this.server.clock = () => start + Math.floor(now() / 1000);
    this.server.line.clock = now;
    const before = onFault((error) => this.faults.push(error));
    const resources = ResourceManager.getInstance();
    onTestFinished(async () => {
      // Answers that this client still waits for would otherwise reach it during the next test.
      resources.setFetch(() => new Promise(() => {}));
      arrangeAll();
      await answered();
      onFault(before);
      if (this.faults.length) throw this.faults[0];
    });
  }

  /** The client's random numbers follow from the seed, so a test goes the same way each time. */
  rollAnew(seed: number): void {
    const { random } = Math;
    const dice = new Chance(seed);
    Math.random = () => dice.next();
    onTestFinished(() => void Object.assign(Math, { random }));
  }

  /** Milliseconds of the game's time until a command has reached the server and its answer has come back. */
  get delay(): number {
    return this.server.line.delay;
  }

  set delay(milliseconds: number) {
    this.server.line.delay = milliseconds;
  }

  /** Resources come from the sample; a test that wants a bad network sets another `fetch`. */
  online(): void {
    ResourceManager.getInstance().setFetch(fetchContent);
  }

  /**
   * Lets the client run for this many milliseconds, frame by frame. After each frame it waits for everything that is
   * loading.
   */
  async run(milliseconds = FRAME_TIME): Promise<void> {
    for (let left = milliseconds; left > 0.001; left -= FRAME_TIME) {
      this.engine.frame(Math.min(left, FRAME_TIME));
      this.server.tick();
      await answered();
    }
  }

  /** Runs until `question` returns something true. Fails after ten seconds of game time. */
  async until(question: () => unknown, what = 'what the test waits for'): Promise<void> {
    for (let frame = 0; !question(); frame++) {
      if (frame > 300) throw new Error(`${what} never came; on the screen: ${this.texts().join(' | ')}`);
      await this.run();
    }
  }

  /** The texts on the screen, in the order in which they are drawn. */
  texts(): string[] {
    return this.shown()
      .filter((object): object is TextField => object instanceof TextField && object.text !== '')
      .map((field) => field.text);
  }

  /** The first object of this class on the screen. */
  find<T extends DisplayObject>(Class: abstract new (...args: never[]) => T): T | null {
    return this.shown().find((object): object is T => object instanceof Class) ?? null;
  }

  /**
   * Taps like a finger, so the topmost object at this point gets the touch. If the client would ignore the tap as the
   * second one of a double tap, this waits first.
   */
  async tap(what: Touchable): Promise<void> {
    const { x, y } = await this.pointOf(what);
    while (this.lastTap.isOvertaken(x, y, this.engine.clock.now)) await this.run(DOUBLE_TAP.time);
    await this.touch(x, y);
  }

  /** Taps the places one after the other. The pause after each gives its window time to open. */
  async tapAll(places: readonly Touchable[], pause: number): Promise<void> {
    for (const place of places) {
      await this.tap(place);
      await this.run(pause);
    }
  }

  /** Taps twice without a pause. The second tap hits the same point, even if the first one moves the object. */
  async doubleTap(what: Touchable): Promise<void> {
    const { x, y } = await this.pointOf(what);
    await this.touch(x, y);
    await this.touch(x, y);
  }

  private async touch(x: number, y: number): Promise<void> {
    this.engine.touch.touchBegin(x, y, 1);
    await this.run();
    this.lastTap.keep(x, y, this.engine.clock.now);
    this.engine.touch.touchEnd(x, y, 1);
    await this.run();
  }

  /** Drags from one place to another. */
  async drag(from: Touchable, to: Touchable, milliseconds = 200): Promise<void> {
    const start = await this.pointOf(from);
    const end = await this.pointOf(to);
    const steps = Math.max(1, Math.round(milliseconds / FRAME_TIME));
    this.engine.touch.touchBegin(start.x, start.y, 1);
    for (let step = 1; step <= steps; step++) {
      await this.run();
      const part = step / steps;
      this.engine.touch.touchMove(start.x + (end.x - start.x) * part, start.y + (end.y - start.y) * part, 1);
    }
    this.engine.touch.touchEnd(end.x, end.y, 1);
    await this.run();
  }

  /** Types into a field; without one, into the only one on the screen. */
  async type(text: string, field = this.find(TextInput)): Promise<void> {
    if (!field) throw new Error('there is no field to type into');
    await this.tap(field);
    field.type(text);
    await this.run();
  }

  /**
   * Waits until the object is drawn. A window whose pictures are still being loaded is invisible and takes no touches.
   */
  private async pointOf(what: Touchable): Promise<{ x: number; y: number }> {
    if (typeof what !== 'string' && !('toGlobal' in what)) return what;
    const object = typeof what === 'string' ? this.labelled(what) : what;
    await this.until(() => isDrawn(object), 'the window of what the test touches');
    return object.toGlobal({ x: object.width / 2, y: object.height / 2 });
  }

  private labelled(text: string): DisplayObject {
    const fields = this.shown().filter((object): object is TextField => object instanceof TextField);
    const field = fields.findLast((f) => f.text === text) ?? fields.findLast((f) => f.text.includes(text));
    if (!field) throw new Error(`"${text}" is not on the screen: ${this.texts().join(' | ')}`);
    return field;
  }

  private shown(): DisplayObject[] {
    // Lists make their rows over several frames. A player looks longer than that, so all rows are made at once here.
    arrangeAll();
    const found: DisplayObject[] = [];
    const look = (object: DisplayObject) => {
      if (!object.visible || object.alpha === 0) return;
      found.push(object);
      object.children.forEach(look);
    };
    look(this.engine.stage);
    return found;
  }
}
