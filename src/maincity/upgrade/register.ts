import { registerWindow } from '#ui/window/windows';
import { BuildDetailsView } from './BuildDetailsView';
import { ProduceUpLevelPanel } from './ProduceUpLevelPanel';

registerWindow('mainCity.BuildDetailsView', BuildDetailsView);
registerWindow('produce.ProduceUpLevelPanel', ProduceUpLevelPanel);
