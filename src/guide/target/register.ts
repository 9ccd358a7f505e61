/*
 * Hooks the targets into the shared registries on import and lends the UI module access to their
 * progress. The table goes straight to the manager.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { targetProgress } from '#ui/target/targetProgress';
import { registerWindow } from '#ui/window/windows';
import type { TaskTargetRow } from './TaskTargetCfgVo';
import { TaskTargetController } from './TaskTargetController';
import { TaskTargetManager } from './TaskTargetManager';
import { TaskTargetPanel } from './TaskTargetPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'taskTarget.TaskTargetPanel': TaskTargetPanel;
  }
}

registerController(TaskTargetController);
registerWindow('taskTarget.TaskTargetPanel', TaskTargetPanel);
registerTable('taskTarget', (table: Record<string, TaskTargetRow>) => TaskTargetManager.getInstance().parseCfg(table));

// These are functions, not values, so each call reads the current state, and the UI module needs
// no import of the manager.
targetProgress.num = () => TaskTargetManager.getInstance().num;
targetProgress.flag = () => TaskTargetManager.getInstance().flag;
