export const cityWarQuestions = {
  /** How many attacks the player's office still grants him; `UPDATA_OFFICE_USE_TIMES_INFO` tells of a change. @awaits nation */
  freeWarsLeft: (): number => 0,
  /** Counts the dot of the nation's wars again. @awaits nation */
  checkWarRedTip: (): void => {},
};
