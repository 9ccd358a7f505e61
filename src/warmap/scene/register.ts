/*
 * Registers the panel's class under its window name, and types that name.
 */
import { registerWindow } from '#ui/window/windows';
import { MovePointPanel } from './MovePointPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MovePointPanel': MovePointPanel;
  }
}

registerWindow('warMap.MovePointPanel', MovePointPanel);
