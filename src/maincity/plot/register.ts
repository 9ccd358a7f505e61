import { registerWindow } from '#ui/window/windows';
import { ResBuildSelectView } from './ResBuildSelectView';

registerWindow('mainCity.ResBuildSelectView', ResBuildSelectView);
