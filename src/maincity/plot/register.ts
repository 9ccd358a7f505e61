/*
 * Registers the window for empty plots under its name and declares its type.
 */
import { registerWindow } from '#ui/window/windows';
import { ResBuildSelectView } from './ResBuildSelectView';

declare module '#ui/window/windows' {
  interface Windows {
    'mainCity.ResBuildSelectView': ResBuildSelectView;
  }
}

registerWindow('mainCity.ResBuildSelectView', ResBuildSelectView);
