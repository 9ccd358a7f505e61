/*
 * Hooks the month card into the client when imported: its controller, its page in the campaign
 * hall and its answer for the HUD.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { heldCards } from '#maincity/hud/hudQuestions';
import { MonthCardController } from './MonthCardController';
import { MonthCardManager } from './MonthCardManager';
import { MonthCardView } from './MonthCardView';

registerController(MonthCardController);
registerHallPage(CampaignType.MONTH_CARD, MonthCardView);
// Gives null while the hall has no month card campaign, apart from what `holdsAny` says.
heldCards.set(CampaignType.MONTH_CARD, () =>
  CampaignHallManager.getInstance().getCampaignHallVo(CampaignType.MONTH_CARD)
    ? MonthCardManager.getInstance().holdsAny
    : null,
);
