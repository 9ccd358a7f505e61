/*
 * Ties the contest to the app on import: two controllers, and a function that builds the radar for
 * the HUD.
 */
import { registerController } from '#core/app/controllers';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { ZhengbaRadarView } from '../radar/ZhengbaRadarView';
import { BattleOrders } from './BattleOrders';
import { ZhengbaController } from './ZhengbaController';

registerController(ZhengbaController);
registerController(BattleOrders);

hudQuestions.makeView.contestRadar = () => new ZhengbaRadarView();
