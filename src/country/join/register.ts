/*
 * Registers the controller and both windows as soon as it is imported. It also extends the
 * `Windows` interface, which ties each window's name to its class for the type checker.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { ChooseCountryPanel } from './ChooseCountryPanel';
import { CoutryTipPanel } from './CoutryTipPanel';
import { JoinCountryController } from './JoinCountryController';

declare module '#ui/window/windows' {
  interface Windows {
    'country.ChooseCountryPanel': ChooseCountryPanel;
    'country.CoutryTipPanel': CoutryTipPanel;
  }
}

registerController(JoinCountryController);
registerWindow('country.ChooseCountryPanel', ChooseCountryPanel);
registerWindow('country.CoutryTipPanel', CoutryTipPanel);
