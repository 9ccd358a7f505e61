import { controllerClasses } from '#core/app/controllers';
import type { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { single } from '#engine/base/single';
import { guarded } from '#engine/time/guarded';

/** After everyone else who listens. */
const LAST = -1000;

/** Leads the controllers of all features through the run. One that is broken takes no other with it. */
export class StartController {
  private readonly controllers = new Set<Controller>();

  static getInstance(): StartController {
    return single(StartController);
  }

  /** Brings the controllers to life that have been registered since the last call; they stay through every login. */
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

  /** Has every feature forget the player. */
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
