/*
 * Makes the income known to the rest of the program when it is imported: its controller, its two
 * windows and the maker of the map's button. The names of the windows must match those given to
 * PopPanelManager, since they are looked up by these strings.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { mapParts } from '../campaign/map/mapParts';
import { CityConquerIncomeBtn } from './CityConquerIncomeBtn';
import { CityConquerIncomeView } from './CityConquerIncomeView';
import { CityIncomeController } from './CityIncomeController';
import { CityIncomeDetailsView } from './CityIncomeDetailsView';

declare module '#ui/window/windows' {
  interface Windows {
    'map.CityConquerIncomeView': CityConquerIncomeView;
    'map.CityIncomeDetailsView': CityIncomeDetailsView;
  }
}

registerController(CityIncomeController);
registerWindow('map.CityConquerIncomeView', CityConquerIncomeView);
registerWindow('map.CityIncomeDetailsView', CityIncomeDetailsView);

// The map supplies what a tap should do, and gets back a finished button.
mapParts.makeIncomeButton = (open) => {
  const button = new CityConquerIncomeBtn();
  button.setBackFun(open);
  return button;
};
