/*
 * Makes the feature known to the client when the module is imported: its controller, its page in
 * the hall and its three windows.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { AwardSelectPanel } from './AwardSelectPanel';
import { BuyCardPanel } from './BuyCardPanel';
import { FinalAwadShowPanel } from './FinalAwadShowPanel';
import { OpenCardController } from './OpenCardController';
import { OpenCardPanelView } from './OpenCardPanelView';

declare module '#ui/window/windows' {
  // Ties each window's name to its class. The same names are registered below and are what
  // `PopPanelManager.creatPanel` is called with elsewhere.
  interface Windows {
    AwardSelectPanel: AwardSelectPanel;
    BuyCardPanel: BuyCardPanel;
    FinalAwadShowPanel: FinalAwadShowPanel;
  }
}

registerController(OpenCardController);
registerHallPage(CampaignType.OPEN_CARD, OpenCardPanelView);
registerWindow('AwardSelectPanel', AwardSelectPanel);
registerWindow('BuyCardPanel', BuyCardPanel);
registerWindow('FinalAwadShowPanel', FinalAwadShowPanel);
