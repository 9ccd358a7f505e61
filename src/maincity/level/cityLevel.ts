import { MainCityPanelManager } from './MainCityPanelManager';

/** The level that most functions and offers ask for: the player's own, not that of his main building. */
export const cityLevel = (): number => MainCityPanelManager.getInstance().gMainCityLevel;
