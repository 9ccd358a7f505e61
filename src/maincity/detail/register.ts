import { registerWindow } from '#ui/window/windows';
import { BuildDetailView } from './BuildDetailView';
import { LEVEL_TABLES } from './levelTables';

for (const [name, table] of Object.entries(LEVEL_TABLES)) {
  registerWindow(
    name,
    class extends BuildDetailView {
      constructor() {
        super(table);
      }
    },
  );
}
