/*
 * Previews a city's sweep awards next to the player's own portrait and name. Opening sets the city
 * first, then active() fills the inherited lower part and this view from it. A tap on a sweep
 * button sends nothing to the server from here: it hands the city and the number of sweeps to the
 * other window through the bus.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { RoleManager } from '#player/role/RoleManager';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import type { CityVo } from '../campaign/data/CityVo';
import { SweepWindow } from './SweepWindow';

/** Shows the awards of a sweep of a city, before the player pays for it. */
export class CitySweepDetailsPanel extends SweepWindow {
  gImgLight: Image;
  gImgHead: Image;
  gImgFrame: Image;
  gTxtName: Label;
  gTxtCity: Label;
  gAwards: PropRow;

  constructor() {
    super('skins.citySweepDetailsPanel', Frame.DIALOG);
    this.setSubImgTitle(238);
  }

  showPanel(cityVo: CityVo): void {
    this.openFor(cityVo);
  }

  override active(): void {
    super.active();
    this.refreshView();
  }

  refreshView(): void {
    const { sexResId, name } = RoleManager.selfPlayerVo;
    this.gImgLight.loadByURL(UrlManager.getHeroBgLight());
    this.gImgHead.loadByURL(UrlManager.getRoleRectHeadUrl(sexResId));
    this.gImgFrame.loadByURL(UrlManager.getRoleHeadIconFrame());
    this.gTxtName.text = name;
    this.gTxtCity.text = this.gCityVo.title;
    this.refreshPropItemList();
  }

  refreshPropItemList(): void {
    this.gAwards.show(this.gCityVo.getSweepAwardVoArray());
  }

  protected sweep(count: () => number): void {
    this.mindTokens(() => {
      // count() runs in here, after any question about tokens, so it reflects the power and sweeps
      // left at that moment.
      this.close();
      this.appDispatcher(EventName.OPEN_CITY_SWEEP_PANEL, { cityVo: this.gCityVo, requestSweepCount: count() });
    });
  }
}
