/**
 * What a battle for a city needs of the campaign.
 * @awaits campaign
 */
export const cityFightQuestions = {
  /** Its guard and its background. */
  getCityData: (_cityId: number): { readonly heroId: number; readonly mapResId: number } | null => null,
  /** Notes the city that is about to be attacked, and gives its id; for 0 that of the one noted last. */
  aimAt: (cityId: number): number => cityId,
  /** Shows the city's dialogue, and answers whether it has one: only then it calls `goOn`. */
  tellStory: (_cityId: number, _moment: 'begin' | 'win' | 'defeat', _goOn: () => void): boolean => false,
  /** Shows the campaign after a battle, without the loading view. */
  showCampaign: (): void => {},
};
