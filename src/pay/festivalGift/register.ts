/*
 * Registers the controllers and pages of both festival gift activities when it is imported. Each
 * page is filed under the `activity` of its kind.
 */
import { registerOperatePage } from '#activity/operate/operatePages';
import { registerController } from '#core/app/controllers';
import { FestivalGiftController, PreferentialGiftController } from './controllers';
import { FESTIVAL, PREFERENTIAL } from './kinds';
import { FestivalGiftPanel, PreferentialGiftPanel } from './views';

registerController(FestivalGiftController);
registerController(PreferentialGiftController);
registerOperatePage(FESTIVAL.activity, FestivalGiftPanel);
registerOperatePage(PREFERENTIAL.activity, PreferentialGiftPanel);
