import { MainCityMapId } from '#core/const/MainCityMapId';

const KIND = 1000;

/** The kind of a building that produces; any other building is its own. */
export function kindOf(buildId: number): number {
  return buildId < KIND ? buildId : buildId - (buildId % KIND);
}

/** Whether it stands on a plot; the training ground produces too, but has a place of its own. */
export function isResBuild(buildId: number): boolean {
  return buildId >= KIND && buildId < 6 * KIND && kindOf(buildId) !== MainCityMapId.PRODUCE_TRAINING;
}
