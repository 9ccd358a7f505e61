import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

/** A stage of the tutorial by its name, and a step in it. */
export type GuidePlace = readonly [stage: string, step: number];

/** What a step of the tutorial wants tapped. */
export interface GuidePoint {
  readonly stage: string;
  readonly step: number;
  /** The place, in the coordinates of the view. */
  readonly view: DisplayObject;
  readonly x: number;
  readonly y: number;
  /** Where the pointing finger lies. */
  readonly layer: Container;
  /** Runs when the player has tapped there, which has led him to the next step. */
  readonly tap: () => void;
}

/**
 * The tutorial, as scenes and windows need it. Until it puts its answers here, nobody is led anywhere.
 * @awaits tutorial
 */
export const tutorial = {
  /** Points there if the player is at this step. Windows ask when they are shown, and at each `DO_NEXT_GUIDE`. */
  pointAt: (_point: GuidePoint): void => {},
  checkIsInGuide: (_stage: string, _step: number, _evenIfEnded = false): boolean => false,
  checkIsInGuideArray: (places: readonly GuidePlace[]): boolean =>
    places.some(([stage, step]) => tutorial.checkIsInGuide(stage, step)),
  /** False while the player would tap faster than he is led. */
  checkGameClickEnable: (): boolean => true,
  /** Tells the present step's dialogue on the guide's layer. */
  showGuideDialogue: (onEnd?: () => void): void => onEnd?.(),
  /** Lays one of the tutorial's explanations, by its number, on a layer. */
  showDescription: (_id: number, _layer: Container): void => {},
  /** The campaign's city that a step is bound to. */
  battleIdOf: (_stage: string, _step: number): number | null => null,
  removeGuideArrow: (_all = false): void => {},
  recordNextGuideStep: (): void => {},
  /** Goes on at another place, and tells the server. */
  recordGuideData: (_stage: string, _step: number): void => {},
  /** Ends a stage that can't go on. */
  recordGuideStageEnd: (_stage: string): void => {},
  /** The next step may show from now on. */
  setNextGuideTime: (): void => {},
};
