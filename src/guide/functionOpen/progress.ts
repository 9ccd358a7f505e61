/** The main task that the player has; its id is 0 when all are done. */
interface MainTask {
  readonly id: number;
  readonly isFinish: boolean | number;
}

/**
 * What functions open by, besides the main-city level. The features that know put their answers here, in their
 * `register.ts`; until then nothing has been reached.
 */
export const progress = {
  /** Whether that city of the campaign has been taken. It stays a question: the campaign's records ask what is open. */
  isCityPassed: (_cityId: number): boolean => false,
  /** 0 while there is no main building. It stays a question: the city's own tables ask what is open. */
  mainBuildingLevel: (): number => 0,
  /** It stays a question: the tasks ask what is open. */
  mainTask: (): MainTask | null => null,
};
