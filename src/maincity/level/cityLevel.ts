import { MainCityPanelManager } from './MainCityPanelManager';

/** The level that most functions and offers require. It is the player's own level, not that of his main building. */
export const cityLevel = (): number => MainCityPanelManager.getInstance().gMainCityLevel;
