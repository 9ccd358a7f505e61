/*
 * Makes the buff window available by name, for the type checker and at runtime alike.
 */
import { registerWindow } from '#ui/window/windows';
import { MainCityBuffPanel } from './MainCityBuffPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'mainCity.MainCityBuffPanel': MainCityBuffPanel;
  }
}

registerWindow('mainCity.MainCityBuffPanel', MainCityBuffPanel);
