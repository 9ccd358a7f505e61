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
/** The transparent margins of the window's picture. */
const EDGES = { top: 20, bottom: 11 };

/**
 * A window about a city of the contest. Its upper part is open, and shows the city on the map below. The skin has to
 * include `zhengbaCityWindow`.
 */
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

  /** Darkens only the areas above and below the window. The map takes no touches in any case. */
  override dreawMask(): void {
    super.dreawMask();
    const { stageWidth, stageHeight } = GameUtil;
    const top = TOP_BAR + GameManager.getInstance().topOffsetY - this.y;
    const shade = (rect: Rect, from: number, to: number) =>
      Object.assign(rect, { x: -this.x, y: from, width: stageWidth, height: Math.max(0, to - from) });
    this.gBgMask.alpha = 0.01;
    shade(this.gShadeAbove, top, EDGES.top);
    // The edge of the picture is a little transparent, so the dark area begins behind it.
    shade(this.gShadeBelow, this.gHeight - 2 * EDGES.bottom, stageHeight - this.y);
  }

  protected updateCityCfgInfo({ name, taxGold, taxCopper, taxFood }: ZhengbaCityCfgVo): void {
    this.gTxtCity.text = name;
    this.gTxtTaxNum1.text = `${taxGold}`;
    this.gTxtTaxNum2.text = `${taxCopper}`;
    this.gTxtTaxNum3.text = `${taxFood}`;
  }
}
