import { controllerClasses } from '#core/app/controllers';
import type { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { single } from '#engine/base/single';
import { guarded } from '#engine/time/guarded';

/** A priority with which a listener runs after all others. */
const LAST = -1000;

/** Calls the controllers of all features when the game starts and ends. An error in one doesn't affect the others. */
export class StartController {
  private readonly controllers = new Set<Controller>();

  static getInstance(): StartController {
    return single(StartController);
  }

  /** Creates the controllers that were registered since the last call. They stay after a logout. */
  init(): void {
    const found = new Set<Controller>();
    for (const Class of controllerClasses()) guarded(() => found.add(Class.getInstance()), null, [], Class.name);
    for (const controller of found) {
      if (this.controllers.has(controller)) continue;
      this.controllers.add(controller);
      tell(controller, 'init');
    }
    GameDispatcher.getInstance().addEventListener(EventName.GAME_START, this.onGameStart, this, false, LAST);
  }

  /** Makes every feature forget the player. */
  clear(): void {
    for (const controller of this.controllers) tell(controller, 'clear');
  }

  private onGameStart(): void {
    for (const controller of this.controllers) tell(controller, 'gameStartCallBack');
  }
}

function tell(controller: Controller, step: 'init' | 'gameStartCallBack' | 'clear'): void {
  guarded(controller[step], controller, [], `${controller.constructor.name}.${step}`);
}
