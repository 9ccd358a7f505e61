/*
 * Makes the exchange known to the program as a side effect of being imported: its controller, its
 * two windows and its page among the operating activities. The window names have to match the keys
 * declared below, which tie each name to its class for the type checker.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { LimitedTimeExchangeController } from './LimitedTimeExchangeController';
import { LimitedTimeExchangeView } from './LimitedTimeExchangeView';
import { LimitedTimePropShopBuyView } from './LimitedTimePropShopBuyView';
import { LimitedTimeShopView } from './LimitedTimeShopView';

declare module '#ui/window/windows' {
  interface Windows {
    'operateactivity.LimitedTimePropShopBuyView': LimitedTimePropShopBuyView;
    'operateactivity.LimitedTimeShopView': LimitedTimeShopView;
  }
}

registerController(LimitedTimeExchangeController);
registerWindow('operateactivity.LimitedTimePropShopBuyView', LimitedTimePropShopBuyView);
registerWindow('operateactivity.LimitedTimeShopView', LimitedTimeShopView);
registerOperatePage(OPERATE_ACTIVITY_TYPE.LIMIT_TIME_EXCHANGE, LimitedTimeExchangeView);
