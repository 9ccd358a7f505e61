/*
 * Makes the resource window known to the program: its controller, its config table and the window
 * itself. The table is passed on whole, because the manager derives its list of automatically used
 * items from all rows together.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { ResourceGetController } from './ResourceGetController';
import { ResourceGetManager, type ResourceGetTable } from './ResourceGetManager';
import { ResourceGetPanel } from './ResourceGetPanel';

/**
 * The key must be the same string as in `registerWindow` below and in the controller's `PANEL`, or
 * the window isn't found by its name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'resourceGet.ResourceGetPanel': ResourceGetPanel;
  }
}

registerController(ResourceGetController);
registerTable('resourceGet', (table: ResourceGetTable) => ResourceGetManager.getInstance().parseConfigData(table));
registerWindow('resourceGet.ResourceGetPanel', ResourceGetPanel);
