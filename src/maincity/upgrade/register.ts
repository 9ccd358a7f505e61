/*
 * Registers two window classes under their names when it is loaded. The declaration gives the same
 * names their types.
 */
import { registerWindow } from '#ui/window/windows';
import { BuildDetailsView } from './BuildDetailsView';
import { ProduceUpLevelPanel } from './ProduceUpLevelPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'mainCity.BuildDetailsView': BuildDetailsView;
    'produce.ProduceUpLevelPanel': ProduceUpLevelPanel;
  }
}

registerWindow('mainCity.BuildDetailsView', BuildDetailsView);
registerWindow('produce.ProduceUpLevelPanel', ProduceUpLevelPanel);
