import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { progress } from '../functionOpen/progress';
import type { SideTaskRow } from './SideTaskVo';
import { TaskController } from './TaskController';
import { TaskManager } from './TaskManager';

registerController(TaskController);
registerTable('sideTask', (table: Record<string, SideTaskRow>) =>
  TaskManager.getInstance().parseSideTaskConfigData(table),
);

progress.mainTask = () => TaskManager.getInstance().mainTaskVo;
