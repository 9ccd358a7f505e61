import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';

/** The tutorial, as windows need it. Until it puts its answers here, the player is at none of its steps. */
export const tutorial = {
  /** Whether the player is at this step of a stage. */
  isAt: (_stage: string, _step: number): boolean => false,
  /** Points at a place in a view, from a layer above it. A tap there leads to the next step and then runs `tap`. */
  pointAt: (_view: DisplayObject, _x: number, _y: number, _layer: Container, _tap: () => void): void => {},
};
