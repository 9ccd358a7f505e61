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
  /** From its top to the lower edge of the screen. */
  readonly aboveBottom: number;
  readonly isWanted: () => boolean;
  /** Its place on another scene that shows it too; null on all others. */
  readonly elsewhere?: () => Point | null;
  /** Runs at every update while it is shown. */
  readonly refresh?: (view: View) => void;
}

/** Nothing tells when a function opens, but the news of what it may open by. A city's fall comes with a change of scenes. */
const OPENINGS = [
  EventName.MAIN_CITY_UPGRADE_LEVEL,
  EventName.BUILDING_LEVEL_CHANGE,
  EventName.MAIN_TASK_BUBBLE_UPDATE,
];

/** Keeps a view on the main screen while its scene is shown. It lies below the HUD, whose drawers open over it. */
export class CityEntry<View extends DisplayObject> {
  private view: View | null = null;
  /** Where the view has itself in the city. */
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
