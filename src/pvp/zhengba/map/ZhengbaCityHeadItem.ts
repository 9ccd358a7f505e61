/*
 * Looks up a city's config, camp and stationed armies, and turns them into its name, flag and army
 * mark. `setCity` stores the id and camp and places the item, then `updateUI` draws from the
 * stored values.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';

/** A city's name and flag, with a mark if the player has armies there. */
export class ZhengbaCityHeadItem extends BaseContainer {
  gGroupName: Group;
  gTxtName: Label;
  gImgCamp: Image;
  gImgStation: Image;
  private cityId: number;
  private camp: number;

  constructor() {
    super('skins.zhengbaCityHeadItem');
  }

  setCity(cityId: number, camp?: number, place = true): void {
    const map = ZhengbaManager.getInstance();
    const point = map.tables.getCityPoint(cityId);
    this.cityId = cityId;
    // A camp of 0 counts as not given. The camp from an earlier call is kept then, and failing
    // that the city's initial one is used.
    this.camp = camp || this.camp || (map.getCityCfgById(cityId)?.initCamp ?? 0);
    // Centres the item on the city's point: with a width of 200 and a `posX` of 1000, x becomes
    // 900.
    if (place && point) this.position.set(Math.floor(point.posX - this.width / 2), point.posY);
    this.updateUI();
  }

  updateUI(): void {
    const map = ZhengbaManager.getInstance();
    const city = map.getCityCfgById(this.cityId);
    if (!city) return;
    const station = this.getStaticonSource(map.getArmyNumInCity(this.cityId));
    // The height of the name depends on the building's look, which can change with the camp.
    this.gGroupName.y = map.getBuildingRes(ZhengbaUtil.getResId(city, this.camp))?.namePosy ?? 0;
    this.gTxtName.text = city.name;
    this.gImgCamp.visible = city.isStateMark === 1;
    this.gImgCamp.source = ZhengbaUtil.getFlagImg(this.camp);
    this.gImgStation.source = station ? `zhengba_json.${station}` : null;
  }

  getStaticonSource(armies: number): string {
    // No army gives no mark, one army the first picture, two or more the second.
    if (armies < 1) return '';
    return armies === 1 ? 'world-zhuzha1_png' : 'world-zhuzha2_png';
  }
}
