import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';

interface Rules<View> {
  readonly make: () => View;
  /** From its top to the lower edge of the screen. */
  readonly aboveBottom: number;
  readonly isWanted: () => boolean;
  /** Runs at every update while it is shown. */
  readonly refresh?: (view: View) => void;
}

/** Keeps a view on the main screen while the city is shown. It lies below the HUD, whose drawers open over it. */
export class CityEntry<View extends DisplayObject> {
  private view: View | null = null;
  private isHudHidden = false;

  constructor(private readonly rules: Rules<View>) {
    const bus = GameDispatcher.getInstance();
    bus.addEventListener(EventName.HIDE_MAIN_UI, () => this.followHud(true));
    bus.addEventListener(EventName.SHOW_MAIN_UI, () => this.followHud(false));
    bus.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, this.update, this);
    SceneManager.getInstance().addEventListener(SceneManager.SCENE_CHANGE, this.update, this);
    LayerManager.stage.addEventListener(EngineEvent.RESIZE, this.update, this);
  }

  update(): void {
    const { make, aboveBottom, isWanted, refresh } = this.rules;
    if (this.isHudHidden || !SceneManager.getInstance().inMainCityMap() || !isWanted()) {
      this.view?.removeFromParent();
      return;
    }
    this.view ??= make();
    this.view.y = GameUtil.stageHeight - aboveBottom;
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
