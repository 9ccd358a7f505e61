/*
 * Adds up the hit points of a list of units and an optional wall, and shows the sum as text and as
 * the visible part of a bar. After watch, each HP_CHANGE asks for one update in the frame, which
 * slides the bar to its new share. The first drawing is up to the caller, since watch only
 * listens. The slide is a tween of this object's own share, so stopping the tweens of this object
 * stops the bar.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { Subscriptions } from '#engine/events/Subscriptions';
import { stopTweens } from '#engine/time/tween';
import type { Label } from '#ui/text/Label';
import { LivethingVo } from '../data/LivethingVo';
import { FightTween } from '../time/FightClock';

const SLIDE = 200;

/** Keeps a bar and its numbers up to date with the troops of a whole side. */
export class TroopsBar {
  private readonly heard = new Subscriptions(this);
  private readonly cropped = { x: 0, y: 0, width: 1, height: 1 };
  private units: readonly LivethingVo[] = [];
  private wall: LivethingVo | null = null;

  constructor(
    private readonly bar: Image,
    private readonly numbers: Label,
  ) {}

  get share(): number {
    return this.cropped.width;
  }

  set share(value: number) {
    this.cropped.width = value;
    this.bar.crop = this.cropped;
  }

  watch(units: readonly LivethingVo[], wall: LivethingVo | null = null): void {
    // Ends listening to the former units, which would otherwise go on moving this bar.
    this.reset();
    this.units = [...units];
    this.wall = wall;
    for (const unit of wall ? [...units, wall] : units) this.heard.add(unit, LivethingVo.HP_CHANGE, this.onChange);
  }

  update(animate: boolean): void {
    let troops = this.wall?.hp ?? 0;
    let most = this.wall?.maxHp ?? 0;
    for (const { hp, hpTemp, maxHp } of this.units) {
      troops += hp + hpTemp;
      most += maxHp;
    }
    this.numbers.text = `${MoneyUtil.formatTenThousandMoney2(troops)}/${MoneyUtil.formatTenThousandMoney2(most)}`;
    // Temporary troops count in the sum but not in the maximum, so 1100 of 1000 is cut to 1. A
    // maximum of 0 gives 0 instead of dividing by it.
    const share = most && Math.min(1, troops / most);
    stopTweens(this);
    if (animate) FightTween.get<TroopsBar>(this).to({ share }, SLIDE);
    else this.share = share;
  }

  reset(): void {
    stopTweens(this);
    this.heard.end();
    this.units = [];
    this.wall = null;
  }

  /** Updates the bar once per frame, since a skill may change all units of a side at once. */
  private onChange(): void {
    oncePerFrame(this.follow, this);
  }

  private follow(): void {
    // A call that was put off to the frame may arrive after reset. The empty list then keeps it
    // from drawing 0/0.
    if (this.units.length) this.update(true);
  }
}
