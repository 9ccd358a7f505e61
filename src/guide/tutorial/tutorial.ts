import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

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

/** The tutorial, as windows need it. Until it puts its answer here, nobody is led anywhere. */
export const tutorial = {
  /** Points there if the player is at this step. Windows ask when they are shown, and at each `DO_NEXT_GUIDE`. */
  pointAt: (_point: GuidePoint): void => {},
};
