/*
 * Connects the notice feature to the rest of the client. All of it happens as a side effect of
 * importing this module, which exports nothing.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import type { NoticeRow } from './GamePlayNoticeConfigVo';
import { GamePlayNoticeController } from './GamePlayNoticeController';
import { GamePlayNoticeManager } from './GamePlayNoticeManager';
import { GamePlayNoticePanel } from './GamePlayNoticePanel';
import { NoticeTime } from './NoticeTime';

/**
 * Ties the window's name to its class for the type checker; the call to registerWindow below does
 * so at run time.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'gamePlayNotice.GamePlayNoticePanel': GamePlayNoticePanel;
  }
}

registerController(GamePlayNoticeController);
registerWindow('gamePlayNotice.GamePlayNoticePanel', GamePlayNoticePanel);
// Declares idleHeight as a numeric attribute of the tag. The constructor of NoticeTime presets it
// to 38.
registerTag('NoticeTime', NoticeTime, { idleHeight: 'number' });
registerIcon(SystemIconID.GAME_PLAY_NOTICE);
registerTable('gamePlayNotice', (rows: Record<string, NoticeRow>) =>
  GamePlayNoticeManager.getInstance().parseConfig(rows),
);
