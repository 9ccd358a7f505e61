import { EventName } from '#core/bus/EventName';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CONTEST_ARMIES } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaArmyMoveOpItem } from '../troop/ZhengbaArmyMoveOpItem';
import { mapLayers } from './mapLayers';
import { ZhengbaBuildingOpCricleComponent } from './ZhengbaBuildingOpCricleComponent';
import type { ZhengbaCityOpVo } from './ZhengbaCityOpVo';

const ARMY_PITCH = 100;
const ARMY_HEIGHT = 100;
/** The distance from the city's name down to the middle of the lowest button. */
const BUTTON_DROP = 78;
/**
 * The smallest distances between a city's point and the stage's edges. Closer to them, the HUD would cover the buttons.
 */
const ROOM = { left: 310, right: 230, top: 500, bottom: 400 };

const shift = (place: number, least: number, most: number) => Math.min(Math.max(place, least), most) - place;

/**
 * The buttons around a tapped city. Above the city are the armies, which a tap sends there. The size doesn't change
 * with the zoom.
 */
export class ZhengbaCityOpView extends BaseContainer {
  private buttons: Container;
  private arc: ZhengbaBuildingOpCricleComponent;
  private armies: ZhengbaArmyMoveOpItem[];
  private vo: ZhengbaCityOpVo;

  /** How far to the right the city has to be moved on the stage. */
  static getOpDx(x: number): number {
    return shift(x, ROOM.left, GameUtil.stageWidth - ROOM.right);
  }

  static getOpDy(y: number): number {
    return shift(y, ROOM.top, GameUtil.stageHeight - ROOM.bottom);
  }

  protected override configUI(): void {
    this.touchArea = false;
    this.buttons = this.addChild(new Container());
    this.arc = new ZhengbaBuildingOpCricleComponent(this.buttons);
    this.arc.initUI();
    this.arc.setCallback(this.hide, this);
    this.armies = CONTEST_ARMIES.map(() => this.addChild(new ZhengbaArmyMoveOpItem()));
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(EventName.ZHENGBA_CITY_UPDATE, this.update);
    this.listenPerFrame(EventName.ZHENGBA_ARMY_UPDATE, this.update);
    this.listen(EventName.ZHENGBA_DISPATCH_ARMY_SUCCESS, ({ data }) => data.cityId === this.vo.cityId && this.hide());
    this.listen(EventName.CAMERA_DRAG_MOVE, ({ data }) => (data.isDragMove ? this.hide() : this.place()));
  }

  open(vo: ZhengbaCityOpVo): void {
    this.hide();
    this.vo = vo;
    ZhengbaManager.getInstance().opCityId = vo.cityId;
    mapLayers().scenePopUILayer.addChild(this);
    this.update();
    this.appDispatcher(EventName.ZHENGBA_CITY_OPVIEW_OPEN, vo.cityId);
  }

  hide(): void {
    if (!this.parent) return;
    const map = ZhengbaManager.getInstance();
    const { opCityId } = map;
    map.opCityId = 0;
    this.removeFromParent();
    this.appDispatcher(EventName.ZHENGBA_CITY_OPVIEW_CLOSE, opCityId);
  }

  private update(): void {
    const armies = ZhengbaManager.getInstance().getHasHeroArmyList();
    this.arc.setAdapter(this.vo);
    this.armies.forEach((item, at) => {
      item.visible = at < armies.length;
      if (!item.visible) return;
      item.x = (at - (armies.length - 1) / 2) * ARMY_PITCH - item.width / 2;
      item.setArmyNumber(armies[at].armyNumber);
      item.setCityId(this.vo.cityId);
    });
    this.place();
  }

  private place(): void {
    const { vo } = this;
    const fov = MainCitySceneController.getInstance().camera.getFov();
    this.position.set(vo.getX(), vo.getY());
    this.scale.set(fov);
    this.buttons.y = vo.getOffsetY() / fov + BUTTON_DROP - this.arc.radius;
    for (const item of this.armies) item.y = vo.getTopY() / fov - ARMY_HEIGHT;
  }
}
