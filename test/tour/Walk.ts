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
/** Milliseconds between two taps: some come before the last one's answer or animation is over. */
const PAUSES = [33, 150, 400, 400, 900];
/** Pixels within which two things of a class count as the same, after a list has moved a little. */
const GRID = 30;
/** What lies beside a window is tapped only after the window's own buttons have had this many taps more. */
const BESIDE_HANDICAP = 3;
/** The longest drag along either axis, in pixels. */
const DRAG = 250;

interface Target {
  readonly object: DisplayObject;
  readonly point: Point;
  readonly key: string;
  /** The thing lies beside the top window, as the bars do that every window leaves free. */
  readonly isBeside?: boolean;
}

/** Taps on from where visits, jumps and icons lead. The same seed takes the same way. */
export class Walk {
  taps = 0;
  private readonly tapped = new Map<string, number>();
  private trail: string[] = [];

  constructor(
    private readonly chance: Chance,
    private readonly seed: number,
  ) {}

  /** Begins in the city with the visit or, without one, with a jump or a button of the HUD. Then taps on from there. */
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
      // The visit's window is closed, so the rest of the leg would show little of the feature.
      if (visit && left < TAPS_A_LEG / 2 && !topWindow()) return;
      await this.touch(tourist);
      // The next thing is tapped before the first one's answer can have come.
      if (this.chance.roll(0.5)) await this.touch(tourist);
      if (!this.chance.roll(DROP_CHANCE) || !GameManager.getInstance().isGameStart) continue;
      this.trail.push('connection lost');
      await tourist.loseConnection();
    }
  }

  private async follow(tourist: Tourist, visit: Visit): Promise<void> {
    this.trail.push(`visit "${visit.name}"`);
    // Earlier legs may have sold what the visit taps. The next leg then begins with a new player, who still has it.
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
  // A message that closes at any touch may have nothing that listens by itself, so a place beside it is tapped too.
  const beside = { object: stage, point: { x: 3, y: stage.stageHeight / 2 }, key: `${place} beside` };
  return [...targets.values(), beside];
}

/** Rows and cells often leave listening to the list that holds them. */
function takesTouches(object: DisplayObject): boolean {
  const { TOUCH_TAP, TOUCH_BEGIN, TOUCH_END } = EngineTouchEvent;
  const listens = (one: DisplayObject) =>
    [TOUCH_TAP, TOUCH_BEGIN, TOUCH_END].some((type) => one.hasEventListener(type));
  return listens(object) || 'data' in object || isCamera(object) || Boolean(object.parent?.hasEventListener(TOUCH_TAP));
}
