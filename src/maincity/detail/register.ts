/*
 * Registers one window for each key of LEVEL_TABLES as soon as it is imported. An anonymous
 * subclass binds that key's table and lines, so its constructor needs no arguments.
 */
import { registerWindow } from '#ui/window/windows';
import { BuildDetailView } from './BuildDetailView';
import { DETAIL_LINES } from './detailLines';
import { type DetailWindow, LEVEL_TABLES } from './levelTables';

declare module '#ui/window/windows' {
  interface Windows extends Record<DetailWindow, BuildDetailView> {}
}

for (const name of Object.keys(LEVEL_TABLES) as DetailWindow[]) {
  registerWindow(
    name,
    class extends BuildDetailView {
      constructor() {
        super(LEVEL_TABLES[name], DETAIL_LINES[name]);
      }
    },
  );
}
