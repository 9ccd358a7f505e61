/*
 * Places one region on the large map and draws it by its state: clouds if it is locked, otherwise
 * title, flag and stars. `setData` has to come first, as `updateView` and the tap both read the
 * region it stores. A tap on an open region closes the large map and shows that region, while a
 * locked one says what has to be taken first.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { RegionState } from '../data/constants';
import { MapManager } from '../data/MapManager';
import type { RegionVo } from '../data/RegionVo';
import { CityMapController } from '../map/CityMapController';

const TEXT_TAKE_FIRST = 9002;

/** A region on the map of all regions. A locked one is covered by clouds. */
export class CityBattleMapItem extends BaseContainer {
  gImgClouds: Image;
  gGrpRegion: Group;
  gImgHere: Image;
  gImgTitle: Image;
  gImgFlag: Image;
  gTxtStars: Label;
  private region: RegionVo;

  constructor() {
    super('skins.cityBattleMapItemSkin');
  }

  protected override configUI(): void {
    this.touchChildren = false;
    this.touchArea = true;
    // With the pivot in the middle, `mapPos` means the item's centre and not its corner.
    this.pivot.set(this.width / 2, this.height / 2);
    this.onTap(this, this.enter);
  }

  setData(region: RegionVo): void {
    this.region = region;
    const [[x, y], [flagX, flagY]] = [region.mapPos, region.mapFlagPos];
    this.position.set(x, y);
    // Turns the flag's place on the map into one inside the item. For a region at (300, 400), an
    // item of 200 by 100 and a flag at (340, 380), that is (340 - 300 + 100, 380 - 400 + 50) =
    // (140, 30).
    this.gImgFlag.position.set(flagX - x + this.pivot.x, flagY - y + this.pivot.y);
    this.updateView();
  }

  updateView(): void {
    const { id, state, starTally } = this.region;
    this.gImgClouds.visible = state === RegionState.LOCK;
    this.gGrpRegion.visible = state !== RegionState.LOCK;
    // Nothing below would be seen under the clouds, so its pictures aren't loaded.
    if (state === RegionState.LOCK) return;
    // Only a region that is taken completely flies the flag of the player's camp.
    const flag = state === RegionState.PASS ? RoleManager.selfPlayerVo.campid : 'DisAble';
    this.gImgFlag.source = `cityBattle_json.cityBattle_flag${flag}_png`;
    this.gImgTitle.loadByURL(UrlManager.getCityMapTitleUrl(id));
    this.gImgHere.visible = id === MapManager.getInstance().currentCityId;
    this.gTxtStars.text = starTally;
  }

  private enter(): void {
    const { id, state } = this.region;
    if (state === RegionState.LOCK) {
      // Names the region with the id before this one: region 3 asks for region 2. If there is
      // none, the name stays empty.
      Message.say(TEXT_TAKE_FIRST, MapManager.getInstance().getRegionData(id - 1)?.name ?? '');
      return;
    }
    CityMapController.getInstance().closeCityBattleMapView();
    this.appDispatcher(EventName.SHOW_CITY_MAP, { mapId: id });
  }
}
