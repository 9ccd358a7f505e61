/*
 * Makes the sweep controller and its three windows known when it is imported; nothing is exported,
 * so the import itself does the work.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { CitySweepController } from './CitySweepController';
import { CitySweepDetailsPanel } from './CitySweepDetailsPanel';
import { CitySweepPanel } from './CitySweepPanel';
import { CitySweepPowerBuyPanel } from './CitySweepPowerBuyPanel';

/**
 * Ties each window name to its class for the type checker; the names must equal those registered
 * below and those given to creatPanel().
 */
declare module '#ui/window/windows' {
  interface Windows {
    'map.CitySweepDetailsPanel': CitySweepDetailsPanel;
    'map.CitySweepPanel': CitySweepPanel;
    'map.CitySweepPowerBuyPanel': CitySweepPowerBuyPanel;
  }
}

registerController(CitySweepController);
registerWindow('map.CitySweepDetailsPanel', CitySweepDetailsPanel);
registerWindow('map.CitySweepPanel', CitySweepPanel);
registerWindow('map.CitySweepPowerBuyPanel', CitySweepPowerBuyPanel);
