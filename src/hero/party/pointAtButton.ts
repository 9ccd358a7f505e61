/*
 * Points the tutorial at the middle of a view, for one step of a stage, and passes on the tap's
 * callback.
 */
import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { type GuidePlace, tutorial } from '#guide/tutorial/tutorial';

export function pointAtButton([stage, step]: GuidePlace, view: DisplayObject, layer: Container, tap: () => void): void {
  tutorial.pointAt({ stage, step, view, x: view.width / 2, y: view.height / 2, layer, tap });
}
