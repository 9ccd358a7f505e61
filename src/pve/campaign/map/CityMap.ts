/*
 * Puts the region's landscape behind the campaign's buttons and keeps the two in step.
 * `CityMapController` adds the scene to its layer and then calls `showMap`, which loads the
 * landscape, starts it and informs the buttons. The region comes from `MapManager`, so
 * `currentCityId` must be set before that call.
 */
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MapManager } from '../data/MapManager';
import { CityMapUI } from './CityMapUI';
import { type Backdrop, mapParts } from './mapParts';
import { StillLandscape } from './StillLandscape';

/** The campaign's scene: a region's landscape, and the buttons over it. */
export class CityMap extends BaseContainer {
  static readonly LOAD_MAP_COMPLETE = 'LOAD_MAP_COMPLETE';

  private backdrop: Backdrop;
  private ui: CityMapUI;

  protected override configUI(): void {
    // The backdrop is added first so that it lies under the buttons. `StillLandscape` steps in
    // when `mapParts` provides none.
    this.backdrop = this.addChild(mapParts.makeBackdrop() ?? new StillLandscape());
    this.ui = this.addChild(new CityMapUI());
  }

  showMap(): void {
    this.loadMapRes();
    this.backdrop.start();
    this.ui.onMapShown();
  }

  loadMapRes(): void {
    this.reset();
    this.backdrop.loadMap(UrlManager.getCityMapURl(MapManager.getInstance().getCurrentMapResourceId()));
    this.dispatchEventWith(CityMap.LOAD_MAP_COMPLETE);
  }

  reset(): void {
    this.backdrop.reset();
  }

  override active(): void {
    super.active();
    this.visible = true;
    this.appDispatcher(EventName.SEND_MONSTOR_GETSTATE);
    this.listen(EventName.VISIBLE_SCENE_VIEW, ({ data }) => {
      this.visible = data;
    });
    SceneManager.getInstance().sceneId = Scene_Type.COPYCITY_MAP;
    const manager = MapManager.getInstance();
    // The permission is used up only if the window really opens. While a tutorial stage runs it
    // stays set, so a later activation can still open the window.
    if (manager.isLoopAwardReady && manager.mayOpenIncomeView && !tutorial.isStageRunning()) {
      manager.mayOpenIncomeView = false;
      this.appDispatcher(EventName.OPEN_CITY_CONQUER_INCOME_VIEW);
    }
  }

  override deActive(): void {
    super.deActive();
    this.backdrop.stop();
    this.reset();
  }
}
