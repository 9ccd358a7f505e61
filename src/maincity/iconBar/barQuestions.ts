/** What the icon bars ask of the features behind their icons. Until those put their answers here, nothing waits and no time runs. */
export const barQuestions = {
  /** Whether something waits there. */
  countryTreasureWaits: (): boolean => false,
  formationWaits: (): boolean => false,
  militaryRankWaits: (): boolean => false,
  dailyTaskWaits: (): boolean => false,
  achievementWaits: (): boolean => false,
  dragonArteryWaits: (): boolean => false,

  /** Moments, in the server's seconds; that of the gifts is when the first of them ends. */
  limitedGiftEnd: (): number => 0,
  strongestArmyEnd: (): number => 0,

  /** Seconds from now. */
  kingsComeLeft: (): number => 0,
  reviewRewardLeft: (): number => 0,
  /** Until sharing is rewarded again; null where it never is. */
  shareLeft: (): number | null => null,

  /** What stands below the icon of the login reward; asked again at `UPDATE_LOGINREWARD_VIEW`. */
  loginRewardText: (): string => '',
  /** Asked again at `FIRST_PAY_STATE_CHANGE`. */
  firstPay: (): { readonly hasPrize: boolean; readonly hasCharge: boolean } | null => null,
};
