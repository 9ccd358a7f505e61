/*
 * Makes the controller and the panel known as soon as it is imported. The panel's name must be the
 * one that the controller opens.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { MapTruceTokenPanel } from './MapTruceTokenPanel';
import { TruceController } from './TruceController';

declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapTruceTokenPanel': MapTruceTokenPanel;
  }
}

registerController(TruceController);
registerWindow('warMap.MapTruceTokenPanel', MapTruceTokenPanel);
