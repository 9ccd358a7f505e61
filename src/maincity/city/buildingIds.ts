import { MainCityMapId } from '#core/const/MainCityMapId';

const KIND = 1000;

/** The id of a resource building's kind. For any other building, its own id. */
export function kindOf(buildId: number): number {
  return buildId < KIND ? buildId : buildId - (buildId % KIND);
}

/** Whether the building stands on a plot. The training ground also produces, but it isn't on a plot. */
export function isResBuild(buildId: number): boolean {
  return buildId >= KIND && buildId < 6 * KIND && kindOf(buildId) !== MainCityMapId.PRODUCE_TRAINING;
}
