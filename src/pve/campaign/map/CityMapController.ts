import { LoadingType } from '#boot/loading/LoadingType';
import { LoadingView } from '#boot/loading/LoadingView';
import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { UrlManager } from '#core/url/UrlManager';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityMapSelectItem } from '#maincity/building/MainCityMapSelectItem';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { CityMapTarget } from '../data/events';
import { MapManager } from '../data/MapManager';
import { C_CITY_DATA } from '../data/messages';
import { CityMap } from './CityMap';

/** Milliseconds from the scene's appearance until its windows open and the loading screen ends. */
const SETTLE_TIME = 300;
const FIRST_PROGRESS = 0.2;

/** Shows and hides the campaign's scene, and opens its main windows. */
export class CityMapController extends Controller {
  /** The sheet of the map's buttons. */
  static readonly RES_NAME = 'city_json';

  private readonly manager = MapManager.getInstance();
  private map: CityMap | null = null;
  /** Identifies the last request to show the scene, while the scene's pictures are loading. Null otherwise. */
  private pending: object | null = null;
  private showsLoading = false;
  private panelTimer = 0;
  private completeTimer = 0;

  override listNotification(): void {
    this.addEventListener(EventName.SHOW_CITY_MAP, ({ data }) => this.show(data ?? {}));
    this.addEventListener(EventName.HIDE_CITY_MAP, this.hide, this);
    this.addEventListener(EventName.ENTER_FIGHT, this.yieldToFight, this);
    this.addEventListener(EventName.OPEN_CITY_ENEMY_EMBATTLE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('map.CityEnemyEmbattlePanel')?.open(data.cityId),
    );
    this.addEventListener(EventName.OPEN_BATTELE_PRE_PANEL, () => PopPanelManager.creatPanel('BattlePrePanel')?.open());
    this.addEventListener(EventName.OPEN_CITY_BATTLE_MAP_VIEW, () =>
      PopPanelManager.creatPanel('map.CityBattleMapView')?.open(),
    );
  }

  /** Drops the scene at a logout. The next player gets one of his own. */
  override clear(): void {
    this.hide();
    this.map?.dispose();
    this.map = null;
  }

  /** Asks for the defenders of a city. `CITY_ENEMY_DATA_CALLBACK` is sent when they have come. */
  getCityData(id: number): void {
    this.socket.request(C_CITY_DATA, { id });
  }

  closeCityBattleMapView(): void {
    this.dispatcherEvent(EventName.CLOSE_CITY_BATTLE_MAP_VIEW);
  }

  checkCityMapOpenCondition(): boolean {
    return SystemOpenManager.getInstance().isSystempOpen(SystemIconID.CITY_BATTLE);
  }

  private show(target: CityMapTarget): void {
    if (!this.checkCityMapOpenCondition()) return;
    MainCityMapSelectItem.getInstance().hide();
    const { manager } = this;
    if (target.mapId !== undefined) manager.pastCityVO = null;
    manager.currentCityId = target.mapId ?? manager.pastCityVO?.regionId ?? manager.getNewestRegionId();

    const resources = ResourceManager.getInstance();
    const keys = [CityMapController.RES_NAME, UrlManager.getCityMapURl(manager.getCurrentMapResourceId())];
    const missing = keys.filter((key) => !resources.get(key));
    // The map's own buttons also lead here. While the map is on the screen, no loading screen is needed.
    if (!target.notShowLoadView && (missing.length || !this.map?.stage)) {
      this.showsLoading = true;
      LoadingView.show(FIRST_PROGRESS, LoadingType.FIGHT);
    }
    Clock.getInstance().clearTimeout(this.completeTimer);
    const pending = {};
    this.pending = pending;
    if (!missing.length) {
      this.complete(target);
      return;
    }
    // The scene is also shown if a picture fails to load, since the campaign can be played without its landscape.
    resources.loadScene(missing).then(() => this.pending === pending && this.complete(target));
  }

  private complete(target: CityMapTarget): void {
    this.pending = null;
    this.map ??= new CityMap();
    LayerManager.sceneLayerAddChild(this.map);
    this.map.showMap();
    const clock = Clock.getInstance();
    if ((target.cityId ?? 0) > 0 || target.isSelect) {
      clock.clearTimeout(this.panelTimer);
      this.panelTimer = clock.setTimeout(() => this.openTarget(target), this, SETTLE_TIME);
    } else this.dispatcherEvent(EventName.CITY_MAP_SETTLED);
    this.completeTimer = clock.setTimeout(this.reveal, this, SETTLE_TIME);
  }

  private openTarget({ cityId = 0, isSweep, sweepTargetId: targetId }: CityMapTarget): void {
    const cityVo = this.manager.getCityData(cityId);
    if (!isSweep || cityId <= 0) this.dispatcherEvent(EventName.OPEN_CITY_ENEMY_EMBATTLE_PANEL, { cityId });
    else if (cityVo) this.dispatcherEvent(EventName.OPEN_CITY_SWEEP_PANEL, { cityVo, requestSweepCount: 0, targetId });
    this.dispatcherEvent(EventName.CITY_MAP_SETTLED);
  }

  private reveal(): void {
    this.dispatcherEvent(EventName.SHOW_CITY_MAP_COMPLETE);
    this.hideLoading();
  }

  private hide(): void {
    this.stopShowing();
    this.hideLoading();
    if (this.map) LayerManager.sceneLayerRemoveChild(this.map);
  }

  /** Stops waiting for pictures, since the map would cover the battle. The loading screen now belongs to the battle. */
  private yieldToFight(): void {
    this.stopShowing();
    this.showsLoading = false;
  }

  private stopShowing(): void {
    this.pending = null;
    Clock.getInstance().clearTimeout(this.panelTimer);
    Clock.getInstance().clearTimeout(this.completeTimer);
  }

  private hideLoading(): void {
    if (this.showsLoading) LoadingView.hide();
    this.showsLoading = false;
  }
}
