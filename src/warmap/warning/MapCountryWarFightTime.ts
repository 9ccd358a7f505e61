/*
 * Draws a countdown over a city and takes its badges from a pool. The timer is started by
 * `active`, or by `setData` if the badge is already on the stage, so the city and the stage may
 * come in either order. Each `tick` asks the city for the time left, so nothing is out of date
 * after a while off the stage.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { MapVo } from '../tile/MapVo';

const TEXT_FIGHTING = 32634;

/** The countdown to a fight, shown over a nation's city. */
export class MapCountryWarFightTime extends BaseContainer {
  private static readonly pool = new Pool(() => new MapCountryWarFightTime());

  gTxtTime: Label;
  private city: MapVo | null;

  constructor() {
    super('skins.mapCountryWarFightTime');
    // Lets taps pass through the badge to what lies below it.
    this.touchEnabled = this.touchChildren = false;
  }

  static getItem(): MapCountryWarFightTime {
    return MapCountryWarFightTime.pool.take();
  }

  setData(city: MapVo): void {
    this.city = city;
    if (this.stage) this.start();
  }

  /**
   * Takes the badge off its parent before the pool gets it back. The caller must not use it
   * afterwards, since `getItem` may hand it out again.
   */
  reset(): void {
    this.removeFromParent();
    this.city = null;
    MapCountryWarFightTime.pool.giveBack(this);
  }

  override active(): void {
    super.active();
    this.start();
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.tick);
  }

  private start(): void {
    Timer.add(2, 0, this, this.tick);
    // Sets the text at once, so that the label needn't wait for the timer.
    this.tick();
  }

  private tick(): void {
    // Without a city or time left, the timer stops and the last text stays: a countdown ends at
    // 00:00:01 and not at zero.
    const left = this.city?.countryWarFightLeftTime ?? 0;
    if (left > 0) this.gTxtTime.text = LanguageUtil.getLanguage(TEXT_FIGHTING, TimeUtil.getTimeStrBySeconds(left));
    else Timer.remove(this, this.tick);
  }
}
