import { registerWindow } from '#ui/window/windows';
import { BuildDetailView } from './BuildDetailView';
import { type DetailWindow, LEVEL_TABLES } from './levelTables';

declare module '#ui/window/windows' {
  interface Windows extends Record<DetailWindow, BuildDetailView> {}
}

for (const [name, table] of Object.entries(LEVEL_TABLES)) {
  registerWindow(
    name as DetailWindow,
    class extends BuildDetailView {
      constructor() {
        super(table);
      }
    },
  );
}
