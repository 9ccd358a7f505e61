import { GuideManager } from './GuideManager';

/** The heroines of whom one accompanies a new player, each with the words by which she offers herself. */
export const PARTNERS = [
  { heroId: 1008, textId: 7601010 },
  { heroId: 3009, textId: 7601011 },
  { heroId: 2011, textId: 7601012 },
] as const;

/** A player whose choice the server has lost still has somebody to talk to. */
export const partnerId = (): number => GuideManager.getInstance().beautyHeroId || PARTNERS[1].heroId;
