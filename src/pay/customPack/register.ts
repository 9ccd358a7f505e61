/*
 * Announces the feature to the client as a side effect of being imported: it exports nothing, and
 * its calls run once, on loading. Pages are filed under the activity of their kind, windows under
 * a name.
 */
import { registerOperatePage } from '#activity/operate/operatePages';
import { registerController } from '#core/app/controllers';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { GodHeroBigGiftController, SpecialNewYearController } from './controllers';
import { GOD_HERO_BIG_GIFT, SPECIAL_NEW_YEAR } from './kinds';
import { PickSlot } from './PickSlot';
import {
  GodHeroBigGiftMainView,
  GodHeroBigGiftSelectAwardPanel,
  SpecialNewYearPanel,
  SpecialSelectAwardPanel,
} from './views';

declare module '#ui/window/windows' {
  interface Windows {
    GodHeroBigGiftSelectAwardPanel: GodHeroBigGiftSelectAwardPanel;
    SpecialSelectAwardPanel: SpecialSelectAwardPanel;
  }
}

// The tag name is a plain string, so nothing in this call ties it to the class if that is renamed.
registerTag('PickSlot', PickSlot);
registerController(GodHeroBigGiftController);
registerController(SpecialNewYearController);
registerOperatePage(GOD_HERO_BIG_GIFT.activity, GodHeroBigGiftMainView);
registerOperatePage(SPECIAL_NEW_YEAR.activity, SpecialNewYearPanel);
// These two names have to match `panel` in `kinds.ts` and the keys declared above.
registerWindow('GodHeroBigGiftSelectAwardPanel', GodHeroBigGiftSelectAwardPanel);
registerWindow('SpecialSelectAwardPanel', SpecialSelectAwardPanel);
