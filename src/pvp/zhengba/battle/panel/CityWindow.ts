import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import type { Rect } from '#engine/ui/Rect';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { ZhengbaCityCfgVo } from '../../data/configs';
import { ZhengbaManager } from '../../data/ZhengbaManager';

const TOP_BAR = 48;
/** Where the window's picture begins, and what it leaves at the end. */
const EDGES = { top: 20, bottom: 11 };

/** A window on one of the contest's cities, which is seen through its upper part. Its skin includes `zhengbaCityWindow`. */
export class CityWindow extends PopPanel {
  gImgMask: Group;
  gShadeAbove: Rect;
  gShadeBelow: Rect;
  gTxtCity: Label;
  gTxtTaxNum1: Label;
  gTxtTaxNum2: Label;
  gTxtTaxNum3: Label;
  protected gCityId = 0;

  constructor(skinName: string) {
    super(skinName, { ...Frame.MAIN, bgType: -1, showCloseArea: false });
    this.onTap(this.gImgMask, this.close);
  }

  showPanel(cityId: number): void {
    const city = ZhengbaManager.getInstance().getCityCfgById(cityId);
    if (!city) return;
    this.gCityId = cityId;
    this.updateCityCfgInfo(city);
    this.open();
  }

  override active(): void {
    super.active();
    this.appDispatcher(EventName.ZHENGBA_CAPITAL_INFO_PANEL_OPENED, this.gCityId);
  }

  override deActive(): void {
    super.deActive();
    this.appDispatcher(EventName.ZHENGBA_CAPITAL_INFO_PANEL_CLOSED);
  }

  /** It dims only what lies above and below the window, and still keeps fingers off the map. */
  override dreawMask(): void {
    super.dreawMask();
    const { stageWidth, stageHeight } = GameUtil;
    const top = TOP_BAR + GameManager.getInstance().topOffsetY - this.y;
    const shade = (rect: Rect, from: number, to: number) =>
      Object.assign(rect, { x: -this.x, y: from, width: stageWidth, height: Math.max(0, to - from) });
    this.gBgMask.alpha = 0.01;
    shade(this.gShadeAbove, top, EDGES.top);
    // The picture's edge is not quite opaque, so the shade begins behind it.
    shade(this.gShadeBelow, this.gHeight - 2 * EDGES.bottom, stageHeight - this.y);
  }

  protected updateCityCfgInfo({ name, taxGold, taxCopper, taxFood }: ZhengbaCityCfgVo): void {
    this.gTxtCity.text = name;
    this.gTxtTaxNum1.text = `${taxGold}`;
    this.gTxtTaxNum2.text = `${taxCopper}`;
    this.gTxtTaxNum3.text = `${taxFood}`;
  }
}
