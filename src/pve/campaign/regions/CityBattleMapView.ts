/*
 * Lays the regions out on a picture of the realm, one `CityBattleMapItem` for each. The items are
 * filled when the window becomes active and again at each `CITY_UPDATE`, so it stays right while
 * cities are taken. `CLOSE_CITY_BATTLE_MAP_VIEW` closes it from outside.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapManager } from '../data/MapManager';
import { CityBattleMapItem } from './CityBattleMapItem';

const TITLE = 7210;

/** The map of all regions of the campaign, in which the player chooses one. */
export class CityBattleMapView extends PopPanel {
  gImgRealm: Image;
  gRegions: Group;

  constructor() {
    super('skins.CityBattleMapView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgRealm.loadByURL(UrlManager.getCityMapURl('realm'));
  }

  override active(): void {
    super.active();
    this.listen(EventName.CLOSE_CITY_BATTLE_MAP_VIEW, this.close);
    this.listen(EventName.CITY_UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { gRegions } = this;
    for (const [at, region] of MapManager.getInstance().getAllRegionData().entries()) {
      // An item is made the first time and used again at every later update, matched by its place
      // in the list.
      const item =
        (gRegions.children[at] as CityBattleMapItem | undefined) ?? gRegions.addChild(new CityBattleMapItem());
      item.setData(region);
    }
  }
}
