import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { GuidePlace } from './GuideConst';
import { GuideManager } from './GuideManager';

export type { GuidePlace };

/** What a step of the tutorial wants tapped. */
export interface GuidePoint {
  readonly stage: string;
  readonly step: number;
  readonly view: DisplayObject;
  /** A place in the view; the finger points at its middle when there is none. */
  readonly x?: number;
  readonly y?: number;
  /** Runs when the player has tapped there, which has led him to the next step. */
  readonly tap: () => void;
}

/** Where the finger points, in the coordinates of the view. */
export const placeOf = ({ view, x = view.width / 2, y = view.height / 2 }: Pick<GuidePoint, 'view' | 'x' | 'y'>) => ({
  x,
  y,
});

const manager = () => GuideManager.getInstance();

/** The tutorial, as scenes and windows need it. What shows something is answered by its controller. */
export const tutorial = {
  /** Points there if the player is at this step. Windows ask when they are shown, and at each `DO_NEXT_GUIDE`. */
  pointAt: (_point: GuidePoint): void => {},
  /** Shows a finger for a moment that holds nobody up, unless a stage is running. */
  doMainTaskGuide: (_x: number, _y: number, _view: DisplayObject): void => {},
  /** Tells the present step's dialogue on the guide's layer. */
  showGuideDialogue: (onEnd?: () => void): void => onEnd?.(),
  /** Lays one of the tutorial's explanations, by its number, on a layer. It lights up one part after the other. */
  showDescription: (_id: number, _layer: Container, _parts: readonly DisplayObject[]): void => {},
  removeGuideArrow: (_all = false): void => {},

  /** While one is, no window may open by itself; `GUIDE_STAGE_END` says when that is over. */
  isStageRunning: (): boolean => manager().isStageRunning,
  checkIsInGuide: (stage: string, step: number, evenIfEnded = false): boolean =>
    manager().checkIsInGuide(stage, step, evenIfEnded),
  checkIsInGuideArray: (places: readonly GuidePlace[]): boolean =>
    places.some(([stage, step]) => tutorial.checkIsInGuide(stage, step)),
  /** False while the player would tap faster than he is led. */
  checkGameClickEnable: (): boolean => manager().checkGameClickEnable(),
  recordNextGuideStep: (): void => manager().recordNextGuideStep(),
  /** Goes on at another place, and tells the server if that begins a stage. */
  recordGuideData: (stage: string, step: number): void => manager().recordGuideData(stage, step, step === 1),
  /** Starts a stage before its turn, if its trigger holds, none is running and it hasn't been played. */
  startAside: (stage: string): void => manager().startAside(stage),
  /** Ends a stage that can't go on. */
  recordGuideStageEnd: (stage: string): void => {
    if (manager().getGuideStage() === stage) manager().recordGuideStageEnd();
  },
  /** The next step may show from now on. */
  setNextGuideTime: (): void => manager().setNextGuideTime(),
};

/** Points at the middle of a control if the player is at one of these steps. */
export function pointAt(view: DisplayObject, steps: readonly GuidePlace[], tap: () => void): void {
  for (const [stage, step] of steps) tutorial.pointAt({ stage, step, view, tap });
}
