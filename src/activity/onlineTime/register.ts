/*
 * Adds the list of online rewards to the hall and the single award's button to the HUD, with one
 * controller behind both.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerHallPage } from '../hall/hallPages';
import { OnLineAwardBtn } from './OnLineAwardBtn';
import { OnlineTimeController } from './OnlineTimeController';
import { OnlineTimeView } from './OnlineTimeView';

registerController(OnlineTimeController);
registerHallPage(CampaignType.ONLINETIMEREWARD, OnlineTimeView);
// A function, so that a button is made only when the HUD asks for one.
hudQuestions.makeView.onlineAward = () => new OnLineAwardBtn();
