/*
 * Connects the scouting feature to the rest of the client when it is imported, by side effects
 * alone. It adds the window names to the shared type, then registers the controllers, the window
 * classes and the row for the mail's scouting tab.
 */
import { registerController } from '#core/app/controllers';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { reportRows } from '#social/mail/reportRows';
import { registerWindow } from '#ui/window/windows';
import { InvestigateDetailsPanel } from './InvestigateDetailsPanel';
import { InvestigateReportItem } from './InvestigateReportItem';
import { InvestigateSelfDetailsPanel } from './InvestigateSelfDetailsPanel';
import { MapNoticeController } from './MapNoticeController';
import { MapPlayerInfoPanel } from './MapPlayerInfoPanel';
import { MapPointDetailsPanel } from './MapPointDetailsPanel';
import { ScoutController } from './ScoutController';

/**
 * Merges these names into the shared interface, so that each name is tied to its panel's type. A
 * name here has to match the one registered below and the one that `ScoutController` asks for.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'warMap.InvestigateDetailsPanel': InvestigateDetailsPanel;
    'warMap.InvestigateSelfDetailsPanel': InvestigateSelfDetailsPanel;
    'warMap.MapPlayerInfoPanel': MapPlayerInfoPanel;
    'warMap.MapPointDetailsPanel': MapPointDetailsPanel;
  }
}

registerController(ScoutController);
registerController(MapNoticeController);
registerWindow('warMap.InvestigateDetailsPanel', InvestigateDetailsPanel);
registerWindow('warMap.InvestigateSelfDetailsPanel', InvestigateSelfDetailsPanel);
registerWindow('warMap.MapPlayerInfoPanel', MapPlayerInfoPanel);
registerWindow('warMap.MapPointDetailsPanel', MapPointDetailsPanel);
reportRows[MailPanelTabType.INVESTIGATE] = InvestigateReportItem;
