/*
 * Connects the sciences to the rest of the client: the controller, the configuration table, the
 * three windows and the jump from elsewhere. It works by being imported, as the calls below run at
 * load. The type declaration lets the windows be opened by name with their proper classes.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import type { ScienceRow } from './ScienceConfigVo';
import { ScienceController } from './ScienceController';
import { ScienceDetailsView } from './ScienceDetailsView';
import { ScienceManager } from './ScienceManager';
import { ScienceUpLvSucView } from './ScienceUpLvSucView';
import { ScienceView } from './ScienceView';

declare module '#ui/window/windows' {
  interface Windows {
    'science.ScienceView': ScienceView;
    'science.ScienceDetailsView': ScienceDetailsView;
    'science.ScienceUpLvSucView': ScienceUpLvSucView;
  }
}

registerController(ScienceController);
registerTable('science', (table: Record<string, ScienceRow>) => ScienceManager.getInstance().parseScienceData(table));
registerWindow('science.ScienceView', ScienceView);
registerWindow('science.ScienceDetailsView', ScienceDetailsView);
registerWindow('science.ScienceUpLvSucView', ScienceUpLvSucView);
// Jump parameters may be missing. Without a tab, `Number(undefined)` is NaN and becomes 0, the
// economy tab. A missing science id stays NaN, which equals no id, so no row is singled out.
registerJump(HandlerType.OPEN_SCIENCE, ([tab, scienceId]) =>
  ScienceController.getInstance().showScienceView(Number(tab) || 0, Number(scienceId)),
);
