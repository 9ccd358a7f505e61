/*
 * Draws one city from its config, its point on the map and the look that its camp gives it. The
 * building is a child of this item, but the head and the effects lie on shared layers, so hiding,
 * touch tests and disposal must deal with them separately. `setData` stores the id and camp, and
 * `update` redraws everything from them.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { ContestCityState } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { mapLayers } from './mapLayers';
import { ZhengbaCityEffectUnit } from './ZhengbaCityEffectUnit';
import { ZhengbaCityHeadItem } from './ZhengbaCityHeadItem';

const { TOUCH_BEGIN, TOUCH_END, TOUCH_CANCEL, TOUCH_RELEASE_OUTSIDE } = EngineTouchEvent;
/**
 * All cities share this array. It goes on the whole item, while the pulsing glow goes on the
 * building inside it, so ending a press doesn't remove that glow.
 */
const PRESSED = [{ ...ColorUtil.BUILDIING_GLOW_FILTER }];

/** A city on the map. Its name and its effects lie on layers of their own. */
export class ZhengbaCityItem extends Container {
  cityId = 0;
  camp = 0;
  private readonly building = this.addChild(new Image());
  private readonly head = mapLayers().sceneUILayer.addChild(new ZhengbaCityHeadItem());
  private readonly ambience = new ZhengbaCityEffectUnit();

  /** The city on the map; null while there is no map. */
  static getCityByCityId(cityId: number): ZhengbaCityItem | null {
    // The cast relies on the layer holding nothing but city items.
    return (mapLayers().sceneCityLayer.children as ZhengbaCityItem[]).find((city) => city.cityId === cityId) ?? null;
  }

  constructor() {
    super();
    this.touchEnabled = true;
    this.building.touchEnabled = true;
    this.addEventListener(TOUCH_BEGIN, () => (this.filters = PRESSED));
    // A press can end in three ways. If one were left out, the glow would stay on after it.
    for (const end of [TOUCH_END, TOUCH_CANCEL, TOUCH_RELEASE_OUTSIDE])
      this.addEventListener(end, () => (this.filters = null));
  }

  setData(cityId: number, camp: number): void {
    this.cityId = cityId;
    this.camp = camp;
    this.update();
  }

  update(): void {
    const map = ZhengbaManager.getInstance();
    const city = map.getCityCfgById(this.cityId);
    const point = map.tables.getCityPoint(this.cityId);
    const look = city && map.getBuildingRes(ZhengbaUtil.getResId(city, this.camp));
    if (!city || !point || !look) return;
    // The look's position is the spot in the picture that belongs on the city's point. With a
    // point at 1000 and a `posX` of 120, the item goes to 880. The effects below start from the
    // point itself.
    this.position.set(Math.round(point.posX) + Math.round(-look.posX), Math.round(point.posY) + Math.round(-look.posY));
    this.building.loadByURL(`${UrlManager.ROOT}image/zhengba/city/${look.resName}.png`);
    this.head.setCity(this.cityId, this.camp);
    this.ambience.setPosition(point.posX, point.posY);
    const effects =
      map.getCityStateById(this.cityId) === ContestCityState.BATTLE ? look.buildingBattleEffect : look.buildingEffect;
    // A hidden city gets no effects, even when its data is set.
    this.ambience.setEffect(this.visible ? effects : null);
  }

  show(): void {
    // Must come before `update`, which gives effects only to a visible city.
    this.visible = true;
    this.setHeadVisible(true);
    this.update();
  }

  hide(): void {
    this.visible = false;
    this.setHeadVisible(false);
    this.ambience.clean();
  }

  setHeadVisible(isVisible: boolean): void {
    this.head.visible = isVisible;
  }

  getBuilding(): Image {
    return this.building;
  }

  /** Whether a touch on `target` is meant for this city. */
  owns(target: Container): boolean {
    return this.contains(target) || this.head.contains(target);
  }

  dispose(): void {
    this.ambience.clean();
    // The head isn't a child of this item, so it would stay on its layer if it weren't removed
    // here.
    this.head.removeFromParent();
    this.removeFromParent();
    this.building.dispose();
  }
}
