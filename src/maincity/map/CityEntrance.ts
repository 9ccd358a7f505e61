import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { listParam } from '#core/config/param';
import { SysParamManager } from '#core/config/SysParamManager';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MainCityManager } from '../city/MainCityManager';
import { GROUND_HEIGHT, GROUND_WIDTH } from '../ground/mapSize';
import { VIEW_PARAM } from '../ground/viewParams';
import { MainCitySceneController } from '../scene/MainCitySceneController';
import { CITY_NEEDS } from './cityNeeds';
import { ENTER_SCALE, MainCityMap } from './MainCityMap';

/**
 * The shortest and the longest time in milliseconds that the loading screen (the curtain) stays closed. The longest
 * counts while only less important pictures are missing.
 */
const LEAST_WAIT = 300;
const PATIENCE = 4000;
const NEXT_LOOK = 50;

/** The data of `SHOW_MAINCITY_MAP`, if the player is led to a building. Its id is in `id` or in `targetID`. */
export interface CityTarget {
  readonly id?: number;
  readonly targetID?: number;
  readonly showMenu?: boolean;
  readonly callBack?: () => void;
  readonly thisObject?: unknown;
}

/** The camera, in view coordinates. */
interface CameraPlace {
  x: number;
  y: number;
  fov: number;
}

const fovOf = (parameter: number) => 100 / (SysParamManager.getInstance().getSysParameter(parameter) ?? 100);

/** Brings the city onto the screen behind the loading screen, and removes it again. */
export class CityEntrance {
  /** Null until this player first enters the city. */
  map: MainCityMap | null = null;
  private readonly last: CameraPlace = { x: 0, y: 0, fov: 1 };
  private target: CityTarget | null = null;
  /** Runs once the player is in the city. */
  private errand: ((map: MainCityMap) => void) | null = null;
  /** Starts the entrance animation when the loading screen opens. */
  private flourish: (() => void) | null = null;
  private timer = 0;
  /** The number of entries so far. Pictures that were loaded for an earlier entry must not open the loading screen. */
  private waits = 0;
  private readonly bus = GameDispatcher.getInstance();

  /** The map while the player is looking at it. */
  get shownMap(): MainCityMap | null {
    return this.map?.stage && SceneManager.getInstance().inMainCityMap() ? this.map : null;
  }

  enter(target?: CityTarget | null): void {
    const curtain = LoadingSceneView.getInstance();
    if (!curtain.isFinish) return;
    this.target = target?.id || target?.targetID ? target : null;
    if (!this.target) PopPanelManager.closeAllButNews();
    this.bus.once(LoadingSceneView.EVENT_OPEN_COMPLETE, this.onCovered, this);
    this.bus.once(LoadingSceneView.EVENT_READY_TO_CLOSE, this.onOpening, this);
    // Behind another loading screen, or over an empty stage, the closing animation is skipped.
    curtain.show(LoadingView.isShow || !LayerManager.sceneLayer.numChildren);
  }

  /** Runs `errand` in the city, and goes there first if necessary. If several wait, only the last one runs. */
  inCity(errand: (map: MainCityMap) => void): void {
    const map = this.shownMap;
    this.errand = map ? null : errand;
    if (map) errand(map);
    else GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
  }

  remember({ x, y, fov }: CameraPlace): void {
    if (!this.shownMap) return;
    this.last.x = x;
    this.last.y = y;
    this.last.fov = fov;
  }

  /** Call this when another scene has replaced the city. */
  leave(): void {
    // An errand that still waits is dropped, since the player wouldn't expect it at his next visit.
    this.errand = null;
    if (!this.map) return;
    LayerManager.sceneLayerRemoveChild(this.map);
    MainCitySceneController.getInstance().removeCamera2D(this.map);
  }

  /** Removes the map at a logout. The next player gets a new one. */
  clear(): void {
    this.stopWaiting();
    this.bus.removeEventListener(LoadingSceneView.EVENT_OPEN_COMPLETE, this.onCovered, this);
    this.bus.removeEventListener(LoadingSceneView.EVENT_READY_TO_CLOSE, this.onOpening, this);
    this.leave();
    this.map?.dispose();
    this.map = null;
    const scenes = SceneManager.getInstance();
    if (scenes.inMainCityMap()) scenes.sceneId = 0;
  }

  private onCovered(): void {
    this.flourish = null;
    const map = this.map ?? this.showFirst();
    if (!this.shownMap) this.showAgain(map);
    GameManager.getInstance().isOpenMainCityMap = true;
    const clock = Clock.getInstance();
    this.timer = clock.setTimeout(this.awaitCity, this, LEAST_WAIT, clock.ran + PATIENCE);
    const { target, errand } = this;
    this.target = this.errand = null;
    GameDispatcher.send(EventName.SHOW_MAINCITY_MAP_COMPLETE);
    errand?.(map);
    if (target) {
      map.moveToPoint(target.id || target.targetID || 0, false, target.showMenu, target.callBack, target.thisObject);
    }
  }

  private showFirst(): MainCityMap {
    const map = new MainCityMap();
    const [x = 0, y = 0] = listParam(VIEW_PARAM.firstPlace);
    this.map = map;
    LayerManager.sceneLayerAddChild(map);
    GameDispatcher.send(EventName.ENTER_MAINCITY_MAP);
    Object.assign(this.last, { x, y, fov: fovOf(VIEW_PARAM.firstScale) });
    this.bind(map, this.last.fov);
    map.initMainCityMap();
    this.flourish = () => map.playMapEnterEffect();
    return map;
  }

  private showAgain(map: MainCityMap): void {
    WebInterfaceUtil.callWxTriggerGC();
    LayerManager.sceneLayerAddChild(map);
    const { x, y, fov } = this.last;
    this.bind(map, Math.min(fov / ENTER_SCALE, Math.max(fovOf(VIEW_PARAM.scaleA), fovOf(VIEW_PARAM.scaleB))));
    this.flourish = () => MainCitySceneController.getInstance().playEnterSceneEffect(x, y, fov);
  }

  /**
   * Gives the map to the camera. The point that was last in the middle of the screen is there again, even at another
   * zoom.
   */
  private bind(map: MainCityMap, fov: number): void {
    const { last } = this;
    const ratio = last.fov / fov;
    // The camera takes over the map's position, so that is reset first.
    map.position.set(0, 0);
    MainCitySceneController.getInstance().setCamera2D(
      map,
      last.x * ratio,
      last.y * ratio,
      fovOf(VIEW_PARAM.scaleA),
      fovOf(VIEW_PARAM.scaleB),
      fov,
      Math.max(GameUtil.stageWidth, GROUND_WIDTH),
      Math.max(GameUtil.stageHeight, GROUND_HEIGHT),
    );
  }

  /**
   * Opens the loading screen when the buildings are known and their pictures are loaded or have failed. If this takes
   * very long, it opens by itself.
   */
  private async awaitCity(deadline: number): Promise<void> {
    const clock = Clock.getInstance();
    if (!MainCityManager.getInstance().buildings.length) {
      this.timer = clock.setTimeout(this.awaitCity, this, NEXT_LOOK, deadline);
      return;
    }
    const { waits } = this;
    const resources = ResourceManager.getInstance();
    await resources.loadScene(CITY_NEEDS);
    if (waits !== this.waits) return;
    this.timer = clock.setTimeout(this.openCurtain, this, deadline - clock.ran);
    await resources.settled();
    if (waits === this.waits) this.openCurtain();
  }

  private openCurtain(): void {
    this.stopWaiting();
    LoadingSceneView.getInstance().setResIsLoadComplete();
  }

  private stopWaiting(): void {
    this.waits++;
    Clock.getInstance().clearTimeout(this.timer);
  }

  private onOpening(): void {
    this.stopWaiting();
    if (this.shownMap) this.flourish?.();
  }
}
