/*
 * Builds the scene once, then shows only the cities near the screen as the camera moves. Camera
 * changes go to the ground, which picks its tiles, and then to the culling, which shows or hides
 * cities. Data events redraw the visible cities only, but store the camp for all of them. The
 * listeners are set up in `active`, and `deActive` hides every city so that its effects stop.
 */
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';
import type { Container } from '#engine/display/Container';
import { MainCitySceneController, type WheelHandler } from '#maincity/scene/MainCitySceneController';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CONTEST_SCENE, MAP_HEIGHT, MAP_WIDTH } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { mapLayers } from './mapLayers';
import { TileMap } from './TileMap';
import { ZhengbaBuildingHighlightComponet } from './ZhengbaBuildingHighlightComponet';
import { ZhengbaCityItem } from './ZhengbaCityItem';

export const GROUND_URL = `${UrlManager.ROOT}image/zhengba/map/`;
/** The largest distance from a city's point to the edge of its picture. */
const CITY_REACH = 260;

/** The contest's scene: the ground, the cities, and the layers for everything else. */
export class ZhengbaMapView extends BaseContainer {
  /** The data is the city's id, or 0 for a tap on the ground. */
  static readonly CITY_TAP = 'CITY_TAP';

  /** Where the camera last was, in the scene's pixels. */
  sight: { x: number; y: number; fov: number };
  private ground: TileMap;
  private cities: ZhengbaCityItem[];
  private highlight: ZhengbaBuildingHighlightComponet;
  private onWheel?: WheelHandler;

  protected override configUI(): void {
    const map = ZhengbaManager.getInstance();
    this.width = MAP_WIDTH;
    this.height = MAP_HEIGHT;
    this.isRenderGroup = true;
    this.touchEnabled = true;
    this.touchArea = true;
    this.sight = { x: 0, y: 0, fov: 1 };
    this.highlight = new ZhengbaBuildingHighlightComponet();
    this.ground = this.addChild(new TileMap());
    this.ground.isRenderGroup = true;
    this.ground.touchChildren = false;
    this.ground.init(GROUND_URL, MAP_WIDTH, MAP_HEIGHT, true);
    // The ground was added first and so lies below all layers, which stack in the order of the
    // object's keys. Cities and heads are added to these same containers, so `mapLayers` has to
    // return the same ones each time.
    for (const layer of Object.values(mapLayers())) this.addChild(layer);
    this.cities = (map.tables.getSceneCfg(CONTEST_SCENE)?.cityPosList ?? []).map(({ id }) => {
      const city = mapLayers().sceneCityLayer.addChild(new ZhengbaCityItem());
      // Hidden before its data is set, so that no effects start for a city that may be off screen.
      // `cullCities` shows it later.
      city.hide();
      city.setData(id, map.getCityCamp(id));
      return city;
    });
    this.onTap(this, ({ target }) => {
      // The popup's buttons handle their own taps. Without this check such a tap would belong to
      // no city and be reported as a tap on the ground.
      if (mapLayers().scenePopUILayer.contains(target as Container)) return;
      const city = this.cities.find((each) => each.owns(target as Container));
      this.dispatchEventWith(ZhengbaMapView.CITY_TAP, false, city?.cityId ?? 0);
    });
  }

  override active(): void {
    SceneManager.getInstance().sceneId = Scene_Type.ZHENGBA;
    this.visible = true;
    this.listen(EventName.VISIBLE_SCENE_VIEW, ({ data }) => {
      this.visible = data;
    });
    this.listenPerFrame(EventName.ZHENGBA_CITY_UPDATE, this.updateCities);
    this.listenPerFrame(EventName.ZHENGBA_ARMY_UPDATE, this.updateCities);
    this.listenPerFrame(EventName.ZHENGBA_ARMY_LIST_UPDATE, this.updateCities);
    this.listen(EventName.MOUSEWHEEL_SCALE, (event) => this.onWheel?.(event));
    this.listen(EventName.ZHENGBA_SHOW_SELECT_ARMY_EFFECT, ({ data }) =>
      this.highlight.play(ZhengbaCityItem.getCityByCityId(data.city)?.getBuilding() ?? null, data.wait),
    );
    // The camps have to be current before the culling, since `show` draws a city with its stored
    // camp.
    this.updateCities();
    this.cullCities();
  }

  override deActive(): void {
    super.deActive();
    this.highlight.removeEffect();
    for (const city of this.cities) city.hide();
  }

  setCameraFov(fov: number, redraw: boolean): void {
    this.sight.fov = fov;
    this.ground.setCameraFov(fov, redraw);
  }

  updateCameraPos(x: number, y: number): void {
    // Turns view coordinates into scene pixels: an x of 300 at a fov of 1.5 becomes 450. The fov
    // must therefore be set before the position.
    this.sight.x = x * this.sight.fov;
    this.sight.y = y * this.sight.fov;
    this.ground.updateCameraPos(x, y);
    // Off the stage only the position is kept. `active` does the culling when the scene comes
    // back.
    if (this.stage) this.cullCities();
  }

  setMouseWheelScaleCallback(callback: WheelHandler, receiver: unknown): void {
    this.onWheel = callback.bind(receiver);
  }

  override dispose(): void {
    for (const city of this.cities) city.dispose();
    this.ground.dispose();
    this.removeChildren();
    super.dispose();
  }

  private updateCities(): void {
    const map = ZhengbaManager.getInstance();
    for (const city of this.cities) {
      // Stored for hidden cities too, so they have the right look when they come into view.
      city.camp = map.getCityCamp(city.cityId);
      if (city.visible) city.update();
    }
  }

  private cullCities(): void {
    const map = ZhengbaManager.getInstance();
    const scene = MainCitySceneController.getInstance();
    for (const city of this.cities) {
      const point = map.tables.getCityPoint(city.cityId);
      // The margin keeps a city shown while its point is already off screen but part of its
      // picture may still be in view. A city without a point is never shown.
      const isSeen = !!point && scene.isInScreen(point.posX, point.posY, CITY_REACH);
      // Acts only when the state changes. Otherwise each camera move would redraw every visible
      // city.
      if (isSeen && !city.visible) city.show();
      else if (!isSeen && city.visible) city.hide();
    }
  }
}
