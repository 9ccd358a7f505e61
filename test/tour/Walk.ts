import { HandlerType } from '#core/const/HandlerType';
import { GameManager } from '#core/state/GameManager';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { Scroller } from '#engine/list/Scroller';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { jumpOf } from '#guide/functionOpen/jumps';
import type { Chance } from '#sandbox/game/Chance';
import { nameOf } from './leftovers';
import { SLOW_LINE } from './Purse';
import { fields, isCamera, isInSight, middleOf, shown } from './screen';
import type { Tourist } from './Tourist';
import { drag, tap } from './touches';
import type { Visit } from './Visit';
import { topWindow } from './windows';

const TAPS_A_LEG = 20;
/** The chance that the connection is lost after a tap, which is about once in three legs. */
const DROP_CHANCE = 1 / 60;
/**
 * Milliseconds between two taps. In the short pauses, the last answer hasn't come, or the last animation is still
 * running.
 */
const PAUSES = [33, 150, 400, 400, 900];
/**
 * In pixels. Objects of the same class within a square of this size count as the same one, since lists may move a
 * little.
 */
const GRID = 30;
/** An object beside the top window is tapped only when the window's own objects have had this many more taps. */
const BESIDE_HANDICAP = 3;
/** The longest drag along either axis, in pixels. */
const DRAG = 250;

interface Target {
  readonly object: DisplayObject;
  readonly point: Point;
  readonly key: string;
  /** Whether the object is outside of the top window, for example in the bars that windows don't cover. */
  readonly isBeside?: boolean;
}

/**
 * Taps at random, after it has opened a window with a visit, a jump or an icon. The same seed always leads to the same
 * taps.
 */
export class Walk {
  taps = 0;
  private readonly tapped = new Map<string, number>();
  private trail: string[] = [];

  constructor(
    private readonly chance: Chance,
    private readonly seed: number,
  ) {}

  /** Begins in the city. First it plays the visit. Without one, it may follow a random jump. Then it taps at random. */
  async leg(tourist: Tourist, visit?: Visit): Promise<void> {
    this.trail = [];
    tourist.watch.isByHand = true;
    tourist.watch.where = () => `seed ${this.seed}, tap ${this.taps}, after ${this.trail.join(' → ')}`;
    if (visit) await this.follow(tourist, visit);
    else if (this.chance.roll(0.5)) await this.jump(tourist);
    tourist.game.delay = SLOW_LINE;
    await this.tapOn(tourist, visit);
    await tourist.run(2 * SLOW_LINE);
    tourist.game.delay = 0;
  }

  private async tapOn(tourist: Tourist, visit?: Visit): Promise<void> {
    for (let left = TAPS_A_LEG; left > 0 && GameManager.getInstance().isGameStart; left--) {
      // The visit's window is closed, so further taps would tell little about the feature.
      if (visit && left < TAPS_A_LEG / 2 && !topWindow()) return;
      await this.touch(tourist);
      // The second tap comes before the answer to the first one.
      if (this.chance.roll(0.5)) await this.touch(tourist);
      if (!this.chance.roll(DROP_CHANCE) || !GameManager.getInstance().isGameStart) continue;
      this.trail.push('connection lost');
      await tourist.loseConnection();
    }
  }

  private async follow(tourist: Tourist, visit: Visit): Promise<void> {
    this.trail.push(`visit "${visit.name}"`);
    // Earlier taps may have sold what the visit needs. Then a new player takes over, who still has it.
    await tourist.visit(visit).catch(() => {
      this.trail.push('(cut short)');
      tourist.isSpent = true;
    });
  }

  private async jump(tourist: Tourist): Promise<void> {
    const id = this.chance.draw(Object.values<number>(HandlerType).filter((id) => jumpOf(id)));
    this.trail.push(`jump ${id}`);
    tourist.watch.isByHand = false;
    HandlerUtil.doHandler(id);
    await tourist.run(1000);
  }

  private async touch(tourist: Tourist): Promise<void> {
    const targets = reachable();
    const count = ({ key, isBeside }: Target) => (this.tapped.get(key) ?? 0) + (isBeside ? BESIDE_HANDICAP : 0);
    const least = Math.min(...targets.map(count));
    const { object, point, key } = this.chance.draw(targets.filter((other) => count(other) === least));
    this.taps++;
    this.tapped.set(key, (this.tapped.get(key) ?? 0) + 1);
    const moves = object instanceof Scroller || isCamera(object);
    const label = object.parent && fields(object)[0]?.text.slice(0, 10);
    const what = moves ? 'drag' : (label ?? nameOf(object));
    this.trail.push(`${what} (${Math.round(point.x)},${Math.round(point.y)})`);
    const aside = (from: number) => from + this.chance.between(-DRAG, DRAG);
    tourist.purse.look();
    if (moves) await drag(point, { x: aside(point.x), y: aside(point.y) }, tourist.run);
    else await tap(point, tourist.run);
    await tourist.run(this.chance.draw(PAUSES));
    await tourist.lookAround();
  }
}

function reachable(): Target[] {
  const { touch, stage } = Engine.getInstance();
  const window = topWindow();
  const place = window ? nameOf(window) : 'scene';
  const targets = new Map<string, Target>();
  for (const object of shown()) {
    if (object === stage || !object.touchEnabled || !takesTouches(object)) continue;
    const point = isCamera(object) ? { x: stage.stageWidth / 2, y: stage.stageHeight / 2 } : middleOf(object);
    if (!isInSight(object, point)) continue;
    const hit = touch.findTarget(point.x, point.y);
    if (!object.contains(hit) && !isCamera(hit)) continue;
    const isBeside = window !== null && !window.contains(object);
    const spot = `${Math.round(point.x / GRID)},${Math.round(point.y / GRID)}`;
    const key = `${isBeside ? 'scene' : place} ${nameOf(object)} ${spot}`;
    targets.set(key, { object, point, key, isBeside });
  }
  // Some messages close at any touch, but have no object with a listener. So the left edge of the screen is a target
  // too.
  const beside = { object: stage, point: { x: 3, y: stage.stageHeight / 2 }, key: `${place} beside` };
  return [...targets.values(), beside];
}

/**
 * Whether a tap on the object may have an effect. Many rows and cells have no listener, since their list listens for
 * them.
 */
function takesTouches(object: DisplayObject): boolean {
  const { TOUCH_TAP, TOUCH_BEGIN, TOUCH_END } = EngineTouchEvent;
  const listens = (one: DisplayObject) =>
    [TOUCH_TAP, TOUCH_BEGIN, TOUCH_END].some((type) => one.hasEventListener(type));
  return listens(object) || 'data' in object || isCamera(object) || Boolean(object.parent?.hasEventListener(TOUCH_TAP));
}
