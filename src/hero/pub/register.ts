/*
 * Makes the pub known to the game: its controller, its two windows and its settings table, which
 * goes to `HeroPubManager`.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { HeroPictureView } from './HeroPictureView';
import { HeroPubController } from './HeroPubController';
import { HeroPubManager } from './HeroPubManager';
import { HeroPubView } from './HeroPubView';
import type { PubRow } from './records';

/**
 * Adds the window names to the shared type. They have to match the names registered below and
 * those `HeroPubController` opens.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'heroPub.HeroPictureView': HeroPictureView;
    'heroPub.HeroPubView': HeroPubView;
  }
}

registerController(HeroPubController);
registerWindow('heroPub.HeroPictureView', HeroPictureView);
registerWindow('heroPub.HeroPubView', HeroPubView);
registerTable('heroPub', (rows: Record<string, PubRow>) => HeroPubManager.getInstance().parseData(rows));
