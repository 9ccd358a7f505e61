import { LayerManager } from '#core/app/LayerManager';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import { ResourceManager } from '#engine/res/ResourceManager';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { MiniGameView } from './MiniGameView';

const PICTURES = ['miniGame_json', UrlManager.getMiniGameImageUrl('bg', 'jpg'), UrlManager.getMiniGameImageUrl('desc')];

/** Shows the mini game over the loading screen, at most once, and reports its end. */
export class MiniGameController {
  private gView: MiniGameView | null = null;

  static getInstance(): MiniGameController {
    return single(MiniGameController);
  }

  play(): void {
    if (this.gView) return;
    const view = new MiniGameView();
    this.gView = view;
    view.once(EventName.MINI_GAME_CLEAR, this.end, this);
    GameDispatcher.getInstance().once(EnterGameEventName.CLEAR_GAME, view.removeFromParent, view);
    // The game stays invisible until its pictures are loaded.
    view.visible = false;
    LayerManager.alertLayer.addChild(view);
    const resources = ResourceManager.getInstance();
    Promise.all(PICTURES.map((name) => resources.load(name))).then(
      () => {
        view.visible = true;
      },
      // If its pictures can't be loaded, the mini game is skipped.
      () => this.end(),
    );
  }

  private end(): void {
    this.gView?.removeFromParent();
    WebInterfaceUtil.miniGamePlayComplete();
  }
}
