import type { DisplayObject } from '#engine/display/DisplayObject';
import type { GuidePlace } from './GuideConst';
import { GuideManager } from './GuideManager';

export type { GuidePlace };

/** A control that the player has to tap in a step of the tutorial. */
export interface GuidePoint {
  readonly stage: string;
  readonly step: number;
  readonly view: DisplayObject;
  /** A place in the view; without it the finger points at the view's middle. */
  readonly x?: number;
  readonly y?: number;
  /** Called when the player has tapped there. The tutorial is already at its next step then. */
  readonly tap: () => void;
}

/** The place at which the finger points, in the view's coordinates. */
export const placeOf = ({ view, x = view.width / 2, y = view.height / 2 }: Pick<GuidePoint, 'view' | 'x' | 'y'>) => ({
  x,
  y,
});

const manager = () => GuideManager.getInstance();

/** The tutorial as scenes and windows use it. `GuideController` replaces the functions that show something. */
export const tutorial = {
  /**
   * Points at the control if the player is at this step. Windows call it when they are shown, and at each
   * `DO_NEXT_GUIDE`.
   */
  pointAt: (_point: GuidePoint): void => {},
  /** Shows a finger for a moment, without blocking anything. Does nothing while a stage is running. */
  doMainTaskGuide: (_x: number, _y: number, _view: DisplayObject): void => {},
  /** Shows the current step's dialogue. */
  showGuideDialogue: (onEnd?: () => void): void => onEnd?.(),
  /** Shows one of the tutorial's explanations. It highlights the parts one after the other. */
  showDescription: (_id: number, _parts: readonly DisplayObject[]): void => {},
  removeGuideArrow: (_all = false): void => {},

  /** While this is true, no window may open by itself. `GUIDE_STAGE_END` is sent when the stage ends. */
  isStageRunning: (): boolean => manager().isStageRunning,
  checkIsInGuide: (stage: string, step: number, evenIfEnded = false): boolean =>
    manager().checkIsInGuide(stage, step, evenIfEnded),
  checkIsInGuideArray: (places: readonly GuidePlace[]): boolean =>
    places.some(([stage, step]) => tutorial.checkIsInGuide(stage, step)),
  /** False for a moment after each step, so that the player doesn't tap faster than the tutorial moves. */
  checkGameClickEnable: (): boolean => manager().checkGameClickEnable(),
  recordNextGuideStep: (): void => manager().recordNextGuideStep(),
  /** Moves the tutorial to another place. The server is only informed if that is the first step of a stage. */
  recordGuideData: (stage: string, step: number): void => manager().recordGuideData(stage, step, step === 1),
  /**
   * Starts a stage before its turn, if its condition is fulfilled, no stage is running, and it hasn't been shown yet.
   */
  startAside: (stage: string): void => manager().startAside(stage),
  /** Ends a stage that can't continue. */
  recordGuideStageEnd: (stage: string): void => {
    if (manager().getGuideStage() === stage) manager().recordGuideStageEnd();
  },
  /** Marks the moment from which `checkGameClickEnable` counts. */
  setNextGuideTime: (): void => manager().setNextGuideTime(),
};

/** Points at the middle of a control if the player is at one of these steps. */
export function pointAt(view: DisplayObject, steps: readonly GuidePlace[], tap: () => void): void {
  for (const [stage, step] of steps) tutorial.pointAt({ stage, step, view, tap });
}
