/*
 * Registers the capital's two windows by name. The declaration adds the same names to Windows with
 * their types, so both places must change together.
 */
import { registerWindow } from '#ui/window/windows';
import { ZhengbaCapitalArmyDetailPanel } from './ZhengbaCapitalArmyDetailPanel';
import { ZhengbaCapitalInfoPanel } from './ZhengbaCapitalInfoPanel';

declare module '#ui/window/windows' {
  interface Windows {
    ZhengbaCapitalArmyDetailPanel: ZhengbaCapitalArmyDetailPanel;
    ZhengbaCapitalInfoPanel: ZhengbaCapitalInfoPanel;
  }
}

registerWindow('ZhengbaCapitalArmyDetailPanel', ZhengbaCapitalArmyDetailPanel);
registerWindow('ZhengbaCapitalInfoPanel', ZhengbaCapitalInfoPanel);
