/** The player's main task. `id` is 0 when all are finished. */
interface MainTask {
  readonly id: number;
  readonly isFinish: boolean | number;
}

/**
 * The player's progress, on which the opening of functions depends. The features that know it set these functions in
 * their `register.ts`. Until then, nothing counts as reached.
 */
export const progress = {
  /**
   * Whether this city of the campaign has been conquered. This is a function because the campaign's records import the
   * open functions, and an import back would make a circle.
   */
  isCityPassed: (_cityId: number): boolean => false,
  /** 0 if there is no main building yet. A function, since an import of the city's tables would make a circle. */
  mainBuildingLevel: (): number => 0,
  /** Null until the tasks are known. A function, since an import of the tasks would make a circle. */
  mainTask: (): MainTask | null => null,
};
