import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Subscriptions } from '#engine/events/Subscriptions';
import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';

const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_RELEASE_OUTSIDE, TOUCH_CANCEL } = EngineTouchEvent;

/** A touch that moves by at most this many pixels is still a tap, since no finger lies quite still. */
const TREMBLE = 8;
const FLING_TIME = 1000;
/**
 * After a drag that took at most this many milliseconds, the map glides on by twice the drag's length. After a slower
 * one it glides less.
 */
const BRISK = 150;
const WHEEL_RANGE = [0.6, 2] as const;

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value));

/** A finger at one moment. */
class ZoomGroupClickVo {
  readonly touchPointID: number;
  readonly stageX: number;
  readonly stageY: number;
  readonly time = Clock.getInstance().now;

  constructor({ touchPointID, stageX, stageY }: EngineTouchEvent) {
    this.touchPointID = touchPointID;
    this.stageX = stageX;
    this.stageY = stageY;
  }
}

interface Finger {
  readonly begin: ZoomGroupClickVo;
  latest: ZoomGroupClickVo;
  readonly unfollow: () => void;
}

interface Pinch {
  readonly distance: number;
  readonly scale: number;
  /** The middle between two fingers, in the stage's pixels. */
  readonly centre: Point;
}

const getDis = (a: ZoomGroupClickVo, b: ZoomGroupClickVo) => Math.hypot(a.stageX - b.stageX, a.stageY - b.stageY);

/**
 * The world map's camera. The camera itself is scaled about its middle and never moves. Its whole state is its scale
 * and its content's position. It sends `CHANGE` for each step that the player causes.
 */
export class ZoomGroup extends Container {
  /** The last touch was a drag or a pinch, so its end doesn't count as a tap. */
  hasMoved = false;

  private content: DisplayObject;
  private minScale = 0.7;
  private maxScale = 1.3;
  private fingers: Finger[] = [];
  private pinch: Pinch | null = null;
  /** The scale at which a running zoom-in ends. */
  private zoomGoal: number | null = null;
  private readonly heard = new Subscriptions(this);

  get isTwoZoom(): boolean {
    return this.pinch !== null;
  }

  init(content: DisplayObject, width: number, height: number, minScale = 0.7, maxScale = 1.3): void {
    Object.assign(this, { content, width, height, minScale, maxScale, touchEnabled: true });
    this.pivot.set(width / 2, height / 2);
    this.addChild(content);
  }

  /** Changes the visible area. The point in its middle stays there. */
  resize(width: number, height: number): void {
    if (width === this.width && height === this.height) return;
    this.content.x += (width - this.width) / 2;
    this.content.y += (height - this.height) / 2;
    Object.assign(this, { width, height });
    this.pivot.set(width / 2, height / 2);
    this.changed();
  }

  active(): void {
    this.heard.add(this, TOUCH_BEGIN, this.onTouchBegin);
    for (const type of [TOUCH_MOVE, TOUCH_END, TOUCH_RELEASE_OUTSIDE]) this.heard.add(this, type, keepToItself);
    this.heard.add(GameDispatcher.getInstance(), EventName.MOUSEWHEEL_SCALE, ({ data }) => this.onWheel(data));
  }

  deActive(): void {
    this.heard.end();
    this.endGesture();
    this.halt();
  }

  /** Zooms in by itself. Touches are ignored until it is done. */
  zoomIn(from: number, to: number, duration: number): void {
    this.zoomGoal = to;
    this.hasMoved = false;
    this.touchEnabled = this.touchChildren = false;
    this.scale.set(from, from);
    this.changed();
    tween(this, { replace: true, onStep: this.changed, owner: this })
      .to({ scaleX: to, scaleY: to }, duration, ease.quad.out)
      .call(this.endZoomIn, this);
  }

  /** Stops a running movement where it is. A running zoom-in jumps to its end. */
  halt(): void {
    stopTweens(this.content);
    stopTweens(this);
    this.endZoomIn();
  }

  /** Scales the map so that the map's point under `centre` stays there. */
  scaleByPoint(centre: Point, wanted: number): void {
    const scale = clamp(wanted, this.minScale, this.maxScale);
    const shift = 1 / scale - 1 / this.scaleX;
    this.content.x += (centre.x - this.x) * shift;
    this.content.y += (centre.y - this.y) * shift;
    this.scale.set(scale, scale);
    this.changed();
  }

  private endZoomIn(): void {
    if (this.zoomGoal === null) return;
    this.scale.set(this.zoomGoal, this.zoomGoal);
    this.zoomGoal = null;
    this.touchEnabled = this.touchChildren = true;
  }

  private onTouchBegin(event: EngineTouchEvent): void {
    event.stopPropagation();
    const id = event.touchPointID;
    // If this finger is still in the list, the browser hasn't reported the end of its last touch.
    if (this.fingers.some(({ begin }) => begin.touchPointID === id)) this.endGesture();
    if (!this.stage || this.fingers.length === 2) return;
    const begin = new ZoomGroupClickVo(event);
    const finger: Finger = {
      begin,
      latest: begin,
      unfollow: followFinger(
        this.stage,
        id,
        (end) => this.onLift(finger, end),
        (move) => this.onMove(finger, move),
      ),
    };
    Engine.getInstance().touch.capture(id);
    this.halt();
    this.hasMoved = false;
    const [other] = this.fingers;
    this.fingers.push(finger);
    if (!other) return;
    const centre = { x: (other.latest.stageX + begin.stageX) / 2, y: (other.latest.stageY + begin.stageY) / 2 };
    this.pinch = { distance: Math.max(1, getDis(other.latest, begin)), scale: this.scaleX, centre };
    this.takeOver();
  }

  private onMove(finger: Finger, event: EngineTouchEvent): void {
    const { pinch, content, fingers } = this;
    const before = finger.latest;
    const latest = new ZoomGroupClickVo(event);
    if (!this.hasMoved && getDis(finger.begin, latest) <= TREMBLE) return;
    finger.latest = latest;
    this.takeOver();
    if (pinch) {
      this.scaleByPoint(pinch.centre, (pinch.scale * getDis(fingers[0].latest, fingers[1].latest)) / pinch.distance);
      return;
    }
    content.position.set(content.x + latest.stageX - before.stageX, content.y + latest.stageY - before.stageY);
    this.changed();
  }

  private onLift(finger: Finger, { type }: EngineTouchEvent): void {
    const isFlung = type !== TOUCH_CANCEL && !this.pinch && getDis(finger.begin, finger.latest) > 0;
    const staying = this.fingers.find((other) => other !== finger);
    this.endGesture();
    // The remaining finger was part of a pinch, so its end must not tap what is below it.
    if (staying) Engine.getInstance().touch.touchCancel(staying.begin.touchPointID);
    if (isFlung) this.fling(finger);
  }

  private fling({ begin, latest }: Finger): void {
    const { content } = this;
    const reach = 2 * Math.min(BRISK / (latest.time - begin.time), 1);
    const x = clamp(content.x + (latest.stageX - begin.stageX) * reach, this.width - content.width, 0);
    const y = clamp(content.y + (latest.stageY - begin.stageY) * reach, this.height - content.height, 0);
    tween(content, { onStep: this.changed, owner: this }).to({ x, y }, FLING_TIME, ease.quint.out);
  }

  private onWheel(factor: number): void {
    if (this.zoomGoal !== null) return;
    const middle = { x: GameUtil.stageWidth / 2, y: GameUtil.stageHeight / 2 };
    this.scaleByPoint(middle, this.scaleX * clamp(factor, ...WHEEL_RANGE));
  }

  private takeOver(): void {
    this.hasMoved = true;
    this.content.touchEnabled = this.content.touchChildren = false;
  }

  private endGesture(): void {
    for (const { unfollow } of this.fingers) unfollow();
    this.fingers = [];
    this.pinch = null;
    this.content.touchEnabled = this.content.touchChildren = true;
  }

  private changed(): void {
    this.dispatchEventWith(EngineEvent.CHANGE);
  }
}

function keepToItself(event: EngineEvent): void {
  event.stopPropagation();
}
