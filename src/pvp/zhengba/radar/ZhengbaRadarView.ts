/*
 * Keeps a small picture of the contest's map in step with ZhengbaManager and the camera. configUI
 * builds the markers from the scene's city list and from CONTEST_ARMIES, and later updates reuse
 * them. active first subscribes to the change events and then draws cities, armies and the
 * camera's frame once, so that what happened earlier shows too. World positions pass through
 * ZhengbaUtil.transformeWorldToRadar on their way in, while lookThere goes the other way for a
 * tap.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CONTEST_ARMIES, CONTEST_SCENE, ContestCityState, MAP_HEIGHT, MAP_WIDTH } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { ZhengbaRadarArmyUnit, ZhengbaRadarBattleUnit, ZhengbaRadarCityUnit, ZhengbaRadarMarkUnit } from './markers';

/** The minimap in the HUD's corner. A tap moves the camera to that place. */
export class ZhengbaRadarView extends BaseContainer {
  gGroupCities: Group;
  gGroupBattles: Group;
  gGroupArmies: Group;
  private cities: { id: number; marker: ZhengbaRadarCityUnit; battle: ZhengbaRadarBattleUnit }[];
  private armies: ZhengbaRadarArmyUnit[];
  private mark: ZhengbaRadarMarkUnit;

  constructor() {
    super('skins.zhengbaRadarView');
  }

  protected override configUI(): void {
    this.isRenderGroup = true;
    // The cities share one cached texture. Battles blink and armies move, so they sit in groups of
    // their own outside it.
    this.gGroupCities.cacheAsTexture(true);
    // With the children out of the way, a tap lands on the view itself, where the listener below
    // is attached.
    this.touchChildren = false;
    this.touchEnabled = true;
    // Without a configuration for the scene the list is empty and no cities are drawn. The battle
    // marker is created here but gets no parent until updateCities finds its city in battle.
    this.cities = (ZhengbaManager.getInstance().tables.getSceneCfg(CONTEST_SCENE)?.cityPosList ?? []).map(({ id }) => ({
      id,
      marker: this.gGroupCities.addChild(new ZhengbaRadarCityUnit()),
      battle: new ZhengbaRadarBattleUnit(id),
    }));
    this.armies = CONTEST_ARMIES.map(() => this.gGroupArmies.addChild(new ZhengbaRadarArmyUnit()));
    this.mark = this.addChild(new ZhengbaRadarMarkUnit());
    this.onTap(this, this.lookThere);
  }

  override active(): void {
    this.listenPerFrame(EventName.ZHENGBA_CITY_UPDATE, this.updateCities);
    this.listenPerFrame(EventName.ZHENGBA_ARMY_LIST_UPDATE, this.updateArmies);
    this.listenPerFrame(EventName.ZHENGBA_ARMY_UPDATE, this.updateArmies);
    this.listen(EventName.ZHENGBA_SCREEN_CITIES_UPDATE, this.followCamera);
    this.listen(EventName.CAMERA_DRAG_MOVE, this.followCamera);
    this.updateCities();
    this.updateArmies();
    this.followCamera();
  }

  private updateCities(): void {
    const map = ZhengbaManager.getInstance();
    for (const { id, marker, battle } of this.cities) {
      marker.setCityId(id, map.getCityCamp(id));
      // The check for a parent leaves a marker that is already blinking alone when some other city
      // changes.
      if (map.getCityStateById(id) !== ContestCityState.BATTLE) battle.removeFromParent();
      else if (!battle.parent) this.gGroupBattles.addChild(battle);
    }
  }

  /**
   * With three markers and two armies, the third marker shows the first army, the second marker
   * shows the second army, and the first marker is hidden.
   */
  private updateArmies(): void {
    const armies = ZhengbaManager.getInstance().getHasHeroArmyList();
    // The markers are used in reverse order, so that the first army's flag lies on top.
    [...this.armies].reverse().forEach((marker, at) => {
      marker.visible = at < armies.length;
      if (marker.visible) marker.setArmyMsg(armies[at]);
    });
  }

  private followCamera(): void {
    const { camera } = MainCitySceneController.getInstance();
    // The camera's position has to be multiplied by fov to give world coordinates: camera.x 300 at
    // fov 1.5 is world x 450. The frame is drawn around its own origin, so placing it on this
    // point centres it there.
    const fov = camera.getFov();
    this.mark.updateSize(fov);
    ZhengbaUtil.transformeWorldToRadar(camera.x * fov, camera.y * fov, this.mark.position);
  }

  /**
   * Turns the tap into a share of the view's size and applies that to the map's size. A tap at x
   * 50 on a view 200 wide leads to a quarter of MAP_WIDTH.
   */
  private lookThere({ stageX, stageY }: EngineTouchEvent): void {
    const { x, y } = this.toLocal({ x: stageX, y: stageY });
    MainCitySceneController.getInstance().cameraMoveTo((x / this.width) * MAP_WIDTH, (y / this.height) * MAP_HEIGHT);
  }
}
