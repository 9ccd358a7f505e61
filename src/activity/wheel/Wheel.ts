import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { Rect } from '#engine/ui/Rect';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { PropGrid } from '#ui/item/PropGrid';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { TapGuard } from '#ui/widget/TapGuard';

const SLOTS = 8;
const MIDDLE = { x: 270, y: 270 };
const RADIUS = 164;
const CELL_MIDDLE = 56;
const LAMPS = { count: 12, radius: 247, step: 15, pause: 600 };
const GONE_TINT = 0x808080;
/** The mark lies in the lower part of the cell, so that the prize stays visible. */
const MARK = { x: 42, y: 8 };

const WHOLE_TURNS = 6 * 360;
const TURN_TIME = 3000;
const SKIP_PAUSE = 800;
const TRAIL_TIME = 300;
const PAUSE = 300;
const SHAKE_TIME = 70;
const SHAKE = 20;
const FLASH_TIME = 130;
const EFFECT_ARRIVAL = 5010;
const EFFECT_BURST = 1513;

interface Won {
  readonly tid: number;
  readonly count: number;
}

interface WheelPrize extends Won {
  /** True if the prize can't be won again. It is then drawn dark. */
  readonly isGone?: boolean;
}

/** `rim` and `disc` are the URLs of pictures, `pointer` and `hub` the names of frames. */
interface WheelLook {
  readonly rim: string;
  readonly disc: string;
  readonly pointer: string;
  readonly hub: string;
}

/** The server names the prize that was won, and not its place. So a prize is found by item and count. */
const keyOf = ({ tid, count }: Won): string => `${tid}_${count}`;

/**
 * A wheel with eight prizes, 540 × 540. `show` lays them out. `play` animates a result and then tells the player what
 * he has won. A single prize stops under the pointer; several fly out of the wheel. If `show` is called during a
 * result, it takes effect afterwards.
 */
export class Wheel extends BaseContainer {
  gImgRim: Image;
  gLamps: Group;
  gDisc: Group;
  gImgDisc: Image;
  gSeats: Group;
  gImgLight: Image;
  gImgPointer: Image;
  gImgHub: Image;
  /**
   * After a result a light flies from the prize to this icon. `onScore` runs when the light arrives, and when the
   * result ends.
   */
  scoreIcon?: DisplayObject;
  onScore?: () => void;
  private gPrizes: readonly WheelPrize[];
  private gNextPrizes: readonly WheelPrize[] | null;
  private gSlots: ReadonlyMap<string, number>;
  private gIsPlaying: boolean;
  private gIsTurning: boolean;
  private gWonSlot: number;
  private gEffect: Effect | null;
  private readonly gBlocker: Rect;
  /**
   * A tap on the turning wheel ends the turn at once. The guard ignores the second tap of a double tap on the draw
   * button.
   */
  private readonly gSkips: TapGuard;

  constructor() {
    super('skins.Wheel');
    this.isRenderGroup = true;
    this.gDisc.isRenderGroup = true;
    this.gPrizes = [];
    this.gNextPrizes = null;
    this.gSlots = new Map();
    this.gIsPlaying = false;
    this.gIsTurning = false;
    this.gWonSlot = 0;
    this.gEffect = null;
    this.gBlocker = new Rect();
    this.gBlocker.alpha = 0;
    this.gBlocker.touchEnabled = true;
    this.gSkips = new TapGuard(SKIP_PAUSE);
    this.onTap(this.gBlocker, () => this.gSkips.pass() && this.hurry());
    for (let at = 0; at < LAMPS.count; at++) {
      const lamp = this.gLamps.addChild(new Image('wheel_json.wheel_lamp_png'));
      const turn = (at / LAMPS.count) * 2 * Math.PI;
      lamp.pivot.set(20, 20);
      lamp.position.set(LAMPS.radius * Math.sin(turn), -LAMPS.radius * Math.cos(turn));
    }
  }

  get isPlaying(): boolean {
    return this.gIsPlaying;
  }

  dress({ rim, disc, pointer, hub }: WheelLook): void {
    this.gImgRim.loadByURL(rim);
    this.gImgDisc.loadByURL(disc);
    this.gImgPointer.source = pointer;
    this.gImgHub.source = hub;
  }

  /** `prizes` are sorted by slot, clockwise from the top. If they are still the same, the disc keeps its angle. */
  show(prizes: readonly WheelPrize[]): void {
    if (this.gIsPlaying) {
      this.gNextPrizes = prizes;
      return;
    }
    this.gNextPrizes = null;
    const keys = () => this.gPrizes.map(keyOf).join();
    const before = keys();
    this.gPrizes = prizes.slice(0, SLOTS);
    if (keys() !== before) this.seatPrizes();
    this.gPrizes.forEach(({ isGone = false }, at) => {
      const [cell, mark] = this.gSeats.children[at].children;
      cell.tint = isGone ? GONE_TINT : 0xffffff;
      mark.visible = isGone;
    });
  }

  /** `isQuick` skips the turn of the wheel. */
  play(awards: readonly Won[], isQuick = false): void {
    if (!awards.length || this.gIsPlaying) return;
    this.gIsPlaying = true;
    this.holdNews(() => GetRewardTipsPanel.show(awards));
    const slot = this.gSlots.get(keyOf(awards[0]));
    if (awards.length > 1) this.burst();
    else if (slot === undefined) this.tell();
    else {
      this.gBlocker.width = GameUtil.stageWidth;
      this.gBlocker.height = GameUtil.stageHeight;
      LayerManager.alertLayer.addChild(this.gBlocker);
      this.gSkips.pass();
      this.turnTo(slot, isQuick);
    }
  }

  override active(): void {
    super.active();
    const { pause, step } = LAMPS;
    tween(this.gLamps, { loop: true }).set({ angle: 0 }).wait(pause).set({ angle: step }).wait(pause);
  }

  override deActive(): void {
    super.deActive();
    for (const moving of [this, this.gLamps, this.gDisc, this.gImgLight]) stopTweens(moving);
    this.gEffect?.reset();
    this.gEffect = null;
    this.gImgLight.alpha = 0;
    this.gIsTurning = false;
    this.gNextPrizes = null;
    this.gPrizes = [];
    this.end();
    this.clearSeats();
  }

  private seatPrizes(): void {
    this.clearSeats();
    this.gSlots = new Map(this.gPrizes.map((prize, at) => [keyOf(prize), at]));
    this.gDisc.angle = 0;
    this.gPrizes.forEach(({ tid, count }, at) => {
      const seat = this.gSeats.addChild(new Container());
      const cell = seat.addChild(PropGrid.getPropGrid());
      const mark = seat.addChild(new Image('wheel_json.wheel_won_png'));
      cell.cellSize = 'small';
      cell.setData(tid, count);
      mark.touchEnabled = false;
      mark.pivot.set(MARK.x, MARK.y);
      cell.pivot.set(CELL_MIDDLE);
      const turn = (at / SLOTS) * 2 * Math.PI;
      seat.alpha = 0;
      tween(seat)
        .wait(50 + 80 * at)
        .to({ x: RADIUS * Math.sin(turn), y: -RADIUS * Math.cos(turn), alpha: 1 }, 120, ease.circ.out);
    });
  }

  private clearSeats(): void {
    for (const seat of this.gSeats.removeChildren()) {
      stopTweens(seat);
      const [cell, mark] = seat.removeChildren();
      (cell as PropGrid).dispose();
      mark.destroy();
    }
  }

  private turnTo(slot: number, isQuick: boolean): void {
    const { gDisc } = this;
    this.gWonSlot = slot;
    this.gIsTurning = true;
    gDisc.angle %= 360;
    if (isQuick) this.hurry();
    else {
      tween(gDisc, { onStep: this.levelSeats, owner: this })
        .to({ angle: this.rest }, TURN_TIME, ease.cubic.out)
        .call(this.arrive, this);
    }
  }

  /** The angle at which the won prize is under the pointer. */
  private get rest(): number {
    return WHOLE_TURNS - (360 * this.gWonSlot) / SLOTS;
  }

  private hurry(): void {
    if (!this.gIsTurning) return;
    stopTweens(this.gDisc);
    this.gDisc.angle = this.rest;
    this.levelSeats();
    this.arrive();
  }

  /** Keeps the prizes upright while the disc turns. */
  private levelSeats(): void {
    for (const seat of this.gSeats.children) seat.angle = -this.gDisc.angle;
  }

  private arrive(): void {
    const seat = this.gSeats.children[this.gWonSlot];
    const level = seat.angle;
    const lean = (angle: number, size: number) => ({ angle, scaleX: size, scaleY: size });
    this.gIsTurning = false;
    const flash = tween(this.gImgLight, { replace: true });
    for (const alpha of [1, 0.3, 1, 0.3, 1]) flash.to({ alpha }, FLASH_TIME);
    flash.call(() => {
      this.flyToScore();
      this.showEffect(EFFECT_ARRIVAL, seat, () =>
        tween(seat)
          .to(lean(level + SHAKE, 1.1), SHAKE_TIME)
          .to(lean(level - SHAKE, 1.1), SHAKE_TIME)
          .to(lean(level + SHAKE, 1.1), SHAKE_TIME)
          .to(lean(level, 1), SHAKE_TIME)
          .call(this.tell, this),
      );
    });
  }

  private burst(): void {
    this.showEffect(EFFECT_BURST, this, () => {
      this.flyToScore();
      tween(this).wait(PAUSE).call(this.tell, this);
    });
  }

  private showEffect(id: number, parent: DisplayObject, done: () => void): void {
    const { x, y } = parent === this ? MIDDLE : { x: 0, y: 0 };
    this.gEffect = Effect.createEffect(id);
    this.gEffect.needPlay = true;
    this.gEffect.showEffect(x, y, parent, -1, () => {
      this.gEffect = null;
      done();
    });
  }

  private flyToScore(): void {
    const { scoreIcon } = this;
    if (!scoreIcon) return;
    const { width, height } = scoreIcon;
    const to = this.toLocal({ x: width / 2, y: height / 2 }, scoreIcon);
    MoveMotionUtil.trailingMotion(MIDDLE, to, this, () => this.onScore?.(), this, TRAIL_TIME);
  }

  private tell(): void {
    this.tellNews();
    tween(this.gImgLight, { replace: true }).to({ alpha: 0 }, PAUSE);
    tween(this).wait(PAUSE).call(this.end, this);
  }

  private end(): void {
    const prizes = this.gNextPrizes;
    this.gIsPlaying = false;
    this.gBlocker.removeFromParent();
    this.gNextPrizes = null;
    if (prizes) this.show(prizes);
    if (this.gAlreadyShowed) this.onScore?.();
  }
}
