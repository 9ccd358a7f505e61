/*
 * Registers the warning panel under its name and tells the main screen whether an attack is
 * expected.
 */
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { allWarnings } from './allWarnings';
import { MapWarningPanel } from './MapWarningPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapWarningPanel': MapWarningPanel;
  }
}

registerWindow('warMap.MapWarningPanel', MapWarningPanel);

// A function and not a value, since the answer changes as attacks come and go.
hudQuestions.warnings.push(() => allWarnings().length > 0);
