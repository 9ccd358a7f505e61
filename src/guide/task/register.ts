/*
 * Connects the task features to the rest of the game when this module is imported; it exports
 * nothing. Controllers, windows, tables, icons and a jump are entered in the registries of other
 * modules, so those needn't import the task code. Most entries are callbacks that fetch their
 * manager when they are called, and thus see its state at that time.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerWindow } from '#ui/window/windows';
import { registerIcon } from '../functionOpen/icons';
import { registerJump } from '../functionOpen/jumps';
import { progress } from '../functionOpen/progress';
import { ChapterNotifyController } from './chapter/ChapterNotifyController';
import { type ChapterNotifyCfgVo, ChapterNotifyManager } from './chapter/ChapterNotifyManager';
import { ChapterNotifyPanel } from './chapter/ChapterNotifyPanel';
import { DailyTaskGetRewardView } from './daily/DailyTaskGetRewardView';
import type { SideTaskRow } from './SideTaskVo';
import { TaskController } from './TaskController';
import { TaskManager } from './TaskManager';
import { TaskTabPanel } from './TaskTabPanel';
import { TaskViewController } from './TaskViewController';

/**
 * Adds the windows to the shared interface by declaration merging. Its keys have to match the
 * names passed to `registerWindow` below, since the type of a window is found by its key.
 */
declare module '#ui/window/windows' {
  interface Windows {
    ChapterNotifyPanel: ChapterNotifyPanel;
    'task.DailyTaskGetRewardView': DailyTaskGetRewardView;
    'task.TaskTabPanel': TaskTabPanel;
  }
}

registerController(TaskController);
registerController(TaskViewController);
registerController(ChapterNotifyController);
registerWindow('ChapterNotifyPanel', ChapterNotifyPanel);
registerWindow('task.DailyTaskGetRewardView', DailyTaskGetRewardView);
registerWindow('task.TaskTabPanel', TaskTabPanel);
// The table is handed to the manager by this callback, so nothing is parsed at the import itself.
registerTable('sideTask', (table: Record<string, SideTaskRow>) =>
  TaskManager.getInstance().parseSideTaskConfigData(table),
);
registerTable('chapterNotify', (table: Record<string, ChapterNotifyCfgVo>) =>
  ChapterNotifyManager.getInstance().parseConfig(table),
);
// The main task's icon has a condition of its own, which depends on whether there is a task bar.
// The icon for daily tasks is registered without one.
registerIcon(SystemIconID.MAIN_TASK, () => TaskManager.getInstance().hasTaskBar);
registerIcon(SystemIconID.DAILY_TASK_ICON);
// Goes through the event bus, so a jump opens the daily tasks in the same way as any other sender
// of this event.
registerJump(HandlerType.OPEN_DAILY_TASK, () => GameDispatcher.send(EventName.OPEN_DAILY_TASK_VIEW));

// A function and not the value, so that readers get the current main task at each call.
progress.mainTask = () => TaskManager.getInstance().mainTaskVo;
