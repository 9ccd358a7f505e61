/*
 * Registers the controller and the page for its activity type. No dot is passed, so the page adds
 * nothing to `dotEvents`.
 */
import { registerController } from '#core/app/controllers';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { RichPayReturnPanel } from './RichPayReturnPanel';
import { richPayReturnController } from './richPayReturnController';

registerController(richPayReturnController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.RICH_PAY_RETURN, RichPayReturnPanel);
