import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameUtil } from '#core/util/GameUtil';
import { GameSocket } from '#core/wire/GameSocket';
import { filled } from '#core/wire/values';
import { EngineEvent } from '#engine/events/EngineEvent';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CONTEST_SCENE, MAP_HEIGHT, MAP_WIDTH } from '../data/constants';
import * as wire from '../data/messages';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { miniMapUrl, tileUrl } from '../map/TileMap';
import { TILE_SIZE } from '../map/TileMapData';
import { GROUND_URL, ZhengbaMapView } from '../map/ZhengbaMapView';
import { ZhengbaSeasonStage } from '../season/stages';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { ZhengbaTroopUnitManager } from '../troop/ZhengbaTroopUnitManager';

const TEXT_OVER = 7617408;
/**
 * The shortest and the longest time in milliseconds that the loading screen (the curtain) stays closed. The longest
 * counts while only the detailed tiles of the ground are missing.
 */
const LEAST_WAIT = 300;
const PATIENCE = 4000;
/** Cities up to this many pixels outside the screen count as visible. */
const WATCH_MARGIN = 200;

type Sight = ZhengbaMapView['sight'];

/** The indexes of the tiles along one side of the screen. */
function tilesAlong(middle: number, seen: number, whole: number): number[] {
  const start = Math.max(0, Math.min(middle - seen / 2, whole - seen));
  const first = Math.floor(start / TILE_SIZE);
  return Array.from(
    { length: Math.floor(Math.min(start + seen, whole) / TILE_SIZE) - first + 1 },
    (_, at) => first + at,
  );
}

/** Brings the contest's map onto the screen behind the loading screen, and updates it while it is shown. */
export class ContestEntrance {
  /** Null until this player first enters the map. */
  private view: ZhengbaMapView | null = null;
  private isEntering = false;
  private timer = 0;
  private endTimer = 0;
  /** The number of entries so far. A ground that was loaded for an earlier entry must not open the loading screen. */
  private visits = 0;
  private readonly map = ZhengbaManager.getInstance();
  private readonly bus = GameDispatcher.getInstance();
  private readonly socket = GameSocket.getInstance();

  constructor(private readonly onCityTap: (cityId: number) => void) {}

  get isShown(): boolean {
    return !!this.view?.stage;
  }

  enter(): void {
    const curtain = LoadingSceneView.getInstance();
    if (!curtain.isFinish || !this.map.tables.getSceneCfg(CONTEST_SCENE)) return;
    this.isEntering = true;
    PopPanelManager.closeAll();
    // The answer comes while the loading screen is closing. It says where the first army is, at which the camera
    // starts.
    this.socket.request(wire.C_ZHENGBA_ENTER_MAP);
    this.bus.once(LoadingSceneView.EVENT_OPEN_COMPLETE, this.onLoadViewOpenCompleteHandler, this);
    this.bus.once(LoadingSceneView.EVENT_READY_TO_CLOSE, this.onLoadViewReadyCloseHandler, this);
    curtain.show();
  }

  /** Call this when another scene has replaced the map. */
  leave(): void {
    if (!this.view) return;
    LayerManager.sceneLayerRemoveChild(this.view);
    MainCitySceneController.getInstance().removeCamera2D(this.view);
  }

  /**
   * Leads back to the city when the competition is over. While a loading screen is open, no other scene can be entered,
   * so this waits until then.
   */
  end(): void {
    const clock = Clock.getInstance();
    clock.clearTimeout(this.endTimer);
    if (!LoadingSceneView.getInstance().isFinish) this.endTimer = clock.setTimeout(this.end, this, LEAST_WAIT);
    else if (this.isShown) {
      Message.say(TEXT_OVER);
      GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
    }
  }

  /** Asks for the map's data again after a reconnection, or after a time without updates. */
  catchUp(): void {
    if (!this.isShown) return;
    this.socket.request(wire.C_ZHENGBA_ENTER_MAP);
    this.watchCities();
  }

  watchCities(): void {
    if (!this.isShown || this.isEntering) return;
    const scene = MainCitySceneController.getInstance();
    const cities = this.map.tables.getSceneCfg(CONTEST_SCENE)?.cityPosList ?? [];
    this.map.screenCityIds = cities.filter(({ x, y }) => scene.isInScreen(x, y, WATCH_MARGIN)).map(({ id }) => id);
    const list = this.map.screenCityIds.map((cityId) =>
      filled(wire.ZhengbaWatchtowerInfoCmdVo, { cityId, fromIndex: 0, toIndex: 0, sceneId: CONTEST_SCENE }),
    );
    this.socket.request(wire.C_ZHENGBA_REGISTER_WATCHTOWERS, { list });
    GameDispatcher.send(EventName.ZHENGBA_SCREEN_CITIES_UPDATE);
  }

  /** Removes the map at a logout. The next player gets a new one. */
  clear(): void {
    const { view } = this;
    this.isEntering = false;
    for (const timer of [this.timer, this.endTimer]) Clock.getInstance().clearTimeout(timer);
    this.bus.removeEventListener(LoadingSceneView.EVENT_OPEN_COMPLETE, this.onLoadViewOpenCompleteHandler, this);
    this.bus.removeEventListener(LoadingSceneView.EVENT_READY_TO_CLOSE, this.onLoadViewReadyCloseHandler, this);
    if (!view) return;
    view.removeEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onZhengbaRemoveFormStage, this);
    this.leave();
    this.sleep();
    view.dispose();
    this.view = null;
    const scenes = SceneManager.getInstance();
    if (scenes.inZhengbaMap()) scenes.sceneId = 0;
  }

  private onLoadViewOpenCompleteHandler(): void {
    const { defX = 0, defY = 0, fov = 1, minFov = 1, maxFov = 1 } = this.map.tables.getSceneCfg(CONTEST_SCENE) ?? {};
    const sight = this.view ? { ...this.view.sight } : { ...this.firstCentre(defX, defY), fov };
    const view = this.view ?? this.makeView();
    const scene = MainCitySceneController.getInstance();
    const width = Math.max(GameUtil.stageWidth, MAP_WIDTH);
    const height = Math.max(GameUtil.stageWidth, MAP_HEIGHT);
    const x = scene.camera.ckeckInRectX(sight.x / sight.fov, width, sight.fov);
    const y = scene.camera.ckeckInRectY(sight.y / sight.fov, height, sight.fov);
    GameDispatcher.send(EventName.SHOW_ZHENGBA_COMPLETE);
    // The camera takes over the view's position and scale, so both are reset first.
    this.leave();
    view.position.set(0, 0);
    view.scale.set(1);
    LayerManager.sceneLayerAddChild(view);
    scene.setCamera2D(view, x, y, minFov, maxFov, sight.fov, width, height);
    this.awaitGround(sight);
  }

  private onLoadViewReadyCloseHandler(): void {
    this.isEntering = false;
    if (!this.view?.stage) return;
    const { x, y, fov } = this.view.sight;
    MainCitySceneController.getInstance().playEnterSceneEffect(x, y, fov);
    this.wake();
    this.watchCities();
  }

  private firstCentre(x: number, y: number): { x: number; y: number } {
    const army = this.map.getArmyInfo(1);
    const capital = this.map.tables.getCityPoint(
      this.map.getCapitalCity(ZhengbaSeasonManager.getInstance().camp)?.cityId ?? 0,
    );
    const home = capital ? { x: capital.posX, y: capital.posY } : { x, y };
    return army ? ZhengbaTroopUnitManager.getInstance().getArmyPoint(army, home) : home;
  }

  private makeView(): ZhengbaMapView {
    const view = new ZhengbaMapView();
    view.addEventListener(ZhengbaMapView.CITY_TAP, ({ data }) => this.onCityTap(data as number));
    view.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onBackFromBattle, this);
    view.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onZhengbaRemoveFormStage, this);
    this.map.isZhengbaMapCreate = true;
    this.view = view;
    return view;
  }

  /**
   * Waits for the ground. The small picture of the whole map must be there. Missing tiles don't matter, since it shows
   * in their places.
   */
  private async awaitGround({ x, y, fov }: Sight): Promise<void> {
    const visit = ++this.visits;
    const openIn = (delay: number) => this.isEntering && visit === this.visits && this.openCurtainIn(delay);
    const load = (urls: string[]) => Promise.allSettled(urls.map((url) => ResourceManager.getInstance().load(url)));
    const rows = tilesAlong(y, GameUtil.stageHeight * fov, MAP_HEIGHT);
    const tiles = tilesAlong(x, GameUtil.stageWidth * fov, MAP_WIDTH).flatMap((col) =>
      rows.map((row) => tileUrl(GROUND_URL, col, row)),
    );
    const [small, sharp] = [load([miniMapUrl(GROUND_URL)]), load(tiles)];
    await small;
    openIn(PATIENCE);
    await sharp;
    openIn(LEAST_WAIT);
  }

  private openCurtainIn(delay: number): void {
    const clock = Clock.getInstance();
    clock.clearTimeout(this.timer);
    this.timer = clock.setTimeout(() => LoadingSceneView.getInstance().setResIsLoadComplete(), this, delay);
  }

  private onBackFromBattle(): void {
    if (this.isEntering) return;
    this.wake();
    this.catchUp();
    // The competition may have ended during the battle. This waits until the battle has been left completely.
    if (ZhengbaSeasonManager.getInstance().stage !== ZhengbaSeasonStage.COMPETITION)
      this.endTimer = Clock.getInstance().setTimeout(this.end, this, LEAST_WAIT);
  }

  private onZhengbaRemoveFormStage(): void {
    this.sleep();
    if (!this.isEntering) this.socket.request(wire.C_ZHENGBA_LEAVE_MAP);
  }

  private wake(): void {
    ZhengbaTroopUnitManager.getInstance().create();
    GameDispatcher.send(EventName.ENTER_ZHENGBA_MAP);
  }

  private sleep(): void {
    this.map.screenCityIds = [];
    ZhengbaTroopUnitManager.getInstance().clear();
    GameDispatcher.send(EventName.ZHENGBA_MAP_HIDDEN);
  }
}
