import { GuideManager } from './GuideManager';

/** The partners from whom a new player chooses one, each with the text with which she introduces herself. */
export const PARTNERS = [
  { heroId: 1008, textId: 7601010 },
  { heroId: 3009, textId: 7601011 },
  { heroId: 2011, textId: 7601012 },
] as const;

/** The second partner is used if the server hasn't saved the player's choice. */
export const partnerId = (): number => GuideManager.getInstance().beautyHeroId || PARTNERS[1].heroId;
