/*
 * Makes the card pages known to the client at load time. Controllers are registered first, then
 * the hall pages by campaign type, and last the answers to whether a card is held. The answers are
 * functions, so they read the managers anew when asked.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { heldCards } from '#maincity/hud/hudQuestions';
import { cityLevel } from '#maincity/level/cityLevel';
import { DiyWeelCardController, LuxuriousWeekCardController, PersonalCardController } from './controllers';
import { DiyWeekCardView } from './DiyWeekCardView';
import { LuxuriousWeekCardManager } from './LuxuriousWeekCardManager';
import { LuxuriousWeekCardView } from './LuxuriousWeekCardView';
import { CardsParam } from './messages';
import { PersonalCardManager } from './PersonalCardManager';
import { PersonalCardView } from './PersonalCardView';

registerController(PersonalCardController);
registerController(LuxuriousWeekCardController);
registerController(DiyWeelCardController);
registerHallPage(CampaignType.PERSONAL_CARD, PersonalCardView);
registerHallPage(CampaignType.LUXURIOUS_WEEK_CARD, LuxuriousWeekCardView);
// The level is compared when the function is called; a city level equal to the parameter is
// enough.
registerHallPage(CampaignType.DIY_WEEK_CARD, DiyWeekCardView, () => cityLevel() >= param(CardsParam.DIY_LEVEL));

// Null means that the hall has no such campaign, which differs from false, a card on offer but not
// held.
for (const [type, isHeld] of [
  [CampaignType.PERSONAL_CARD, () => PersonalCardManager.getInstance().isPay === 1],
  [CampaignType.LUXURIOUS_WEEK_CARD, () => LuxuriousWeekCardManager.getInstance().surplusTime > 0],
] as const)
  heldCards.set(type, () => (CampaignHallManager.getInstance().getCampaignHallVo(type) ? isHeld() : null));
