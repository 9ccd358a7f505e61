/*
 * Registers the gift controller and its window, under the name by which the controller asks for
 * it.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { GiftController } from './GiftController';
import { GiftSelectPanel } from './GiftSelectPanel';

declare module '#ui/window/windows' {
  interface Windows {
    /**
     * The key must equal the string given to registerWindow.
     */
    GiftSelectPanel: GiftSelectPanel;
  }
}

registerController(GiftController);
registerWindow('GiftSelectPanel', GiftSelectPanel);
