import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';

interface Rules<View> {
  readonly make: () => View;
  /** The distance from the view's top to the lower edge of the screen. */
  readonly aboveBottom: number;
  readonly isWanted: () => boolean;
  /** The view's place in another scene that also shows it. Null in all other scenes. */
  readonly elsewhere?: () => Point | null;
  /** Called at each update while the view is shown. */
  readonly refresh?: (view: View) => void;
}

/**
 * There is no event when a function opens. These events tell of changes that can open one. After a city was conquered
 * the scene changes, which also causes an update.
 */
const OPENINGS = [
  EventName.MAIN_CITY_UPGRADE_LEVEL,
  EventName.BUILDING_LEVEL_CHANGE,
  EventName.MAIN_TASK_BUBBLE_UPDATE,
];

/**
 * Shows a view on the main screen while the city is visible. The view is below the HUD, so that the HUD's panels cover
 * it.
 */
export class CityEntry<View extends DisplayObject> {
  private view: View | null = null;
  /** The view's own x position, which it gets back in the city. */
  private left = 0;
  private isHudHidden = false;

  constructor(private readonly rules: Rules<View>) {
    const bus = GameDispatcher.getInstance();
    bus.addEventListener(EventName.HIDE_MAIN_UI, () => this.followHud(true));
    bus.addEventListener(EventName.SHOW_MAIN_UI, () => this.followHud(false));
    for (const news of OPENINGS) bus.addEventListener(news, () => oncePerFrame(this.update, this));
    SceneManager.getInstance().addEventListener(SceneManager.SCENE_CHANGE, this.update, this);
    LayerManager.stage.addEventListener(EngineEvent.RESIZE, this.update, this);
  }

  update(): void {
    const { make, aboveBottom, isWanted, elsewhere, refresh } = this.rules;
    const inCity = SceneManager.getInstance().inMainCityMap();
    const place = inCity ? null : elsewhere?.();
    if (this.isHudHidden || !(inCity || place) || !isWanted()) {
      this.view?.removeFromParent();
      return;
    }
    if (!this.view) {
      this.view = make();
      this.left = this.view.x;
    }
    this.view.position.set(place?.x ?? this.left, place?.y ?? GameUtil.stageHeight - aboveBottom);
    if (!this.view.parent) LayerManager.mainUILayer.addChildAt(this.view, 0);
    refresh?.(this.view);
  }

  clear(): void {
    this.view?.removeFromParent();
    this.view = null;
    this.isHudHidden = false;
  }

  private followHud(isHidden: boolean): void {
    this.isHudHidden = isHidden;
    this.update();
  }
}
