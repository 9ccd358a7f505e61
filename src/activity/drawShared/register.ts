/*
 * Makes PropGridListShowPanel known to the window registry under its name, for types and at run
 * time.
 */
import { registerWindow } from '#ui/window/windows';
import { PropGridListShowPanel } from './PropGridListShowPanel';

declare module '#ui/window/windows' {
  interface Windows {
    PropGridListShowPanel: PropGridListShowPanel;
  }
}

registerWindow('PropGridListShowPanel', PropGridListShowPanel);
