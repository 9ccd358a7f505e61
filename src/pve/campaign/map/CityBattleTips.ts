/*
 * Fills a short notice from `MapManager` with the next city's title and the hourly income before
 * and after the last conquest, then fades it out. `showView` starts it, and both the end of the
 * fade and `deActive` lead to `vanish`. The notice takes no touches, so the buttons below it stay
 * usable.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { MapManager } from '../data/MapManager';
import { amountsIn } from '../data/rows';

const TEXT_PER_HOUR = 1000577;
const SHOWN = 3000;
const FADE = 1000;

/** Tells after a battle which city is next, and how the income has grown. */
export class CityBattleTips extends BaseContainer {
  gTxtTitle: Label;
  gImgIcon_0: Image;
  gImgIcon_1: Image;
  gTxtBefore_0: Label;
  gTxtBefore_1: Label;
  gTxtAfter_0: Label;
  gTxtAfter_1: Label;

  constructor() {
    super('skins.cityBattleTipViewSkin');
    this.touchEnabled = false;
    this.touchChildren = false;
    this.visible = false;
  }

  showView(): void {
    if (!this.updateView()) return;
    this.visible = true;
    this.alpha = 1;
    // A second call during the fade starts over, which is why `alpha` goes back to 1 first.
    tween(this, { replace: true })
      .wait(SHOWN)
      .to({ alpha: 0 }, FADE)
      .call(() => this.vanish());
  }

  override deActive(): void {
    super.deActive();
    this.vanish();
  }

  /** Returns false if there is nothing to show: after the last city, and in the whole first region. */
  private updateView(): boolean {
    const manager = MapManager.getInstance();
    const next = manager.getNewestOpenCityVo()?.cityvo;
    // Skips as many passed cities as the first region has, then takes the latest two. With 10
    // cities there and 12 passed, `last` is the twelfth and `before` the eleventh; with 11 passed,
    // `before` is undefined and its income counts as 0.
    const [last, before] = manager.passCityId.slice(manager.getRegionCities(0).length).reverse();
    if (!next || !last) return false;
    this.gTxtTitle.text = next.title;
    const incomeOf = (cityId: number) => amountsIn(manager.getCityData(cityId)?.hangUpAward ?? '');
    const perHour = (count = 0) => `${count}${LanguageUtil.getLanguage(TEXT_PER_HOUR)}`;
    for (const line of [0, 1] as const) {
      const [was, is] = [incomeOf(before)[line], incomeOf(last)[line]];
      // The earlier income may lack this line, so the icon then comes from the new one.
      this[`gImgIcon_${line}`].source = MoneyUtil.getMoneyIconUrlByTid((was ?? is)?.tid ?? 0);
      this[`gTxtBefore_${line}`].text = perHour(was?.count);
      this[`gTxtAfter_${line}`].text = perHour(is?.count);
    }
    return true;
  }

  private vanish(): void {
    stopTweens(this);
    this.visible = false;
  }
}
