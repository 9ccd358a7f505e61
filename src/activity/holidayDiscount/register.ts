/*
 * Importing this module adds the shop's page and controller to the client. The stepper gets a tag,
 * since the row view does not create its `gStepper` itself but expects it from the skin.
 */
import { registerController } from '#core/app/controllers';
import { registerTag } from '#engine/theme/tags';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { HolidayDiscountsPanel } from './HolidayDiscountsPanel';
import { holidayDiscountsController } from './holidayDiscountsController';
import { OtherNumberStepper } from './OtherNumberStepper';

registerTag('OtherNumberStepper', OtherNumberStepper);
registerController(holidayDiscountsController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.HOLIDAY_DISCOUNTS, HolidayDiscountsPanel);
