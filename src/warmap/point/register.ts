/*
 * Makes the tile windows known to the client. The calls at the end run when the module is loaded,
 * so importing it is enough. They register the controller that opens windows on events, the tags
 * for the shared views, and the window classes by name.
 */
import { registerController } from '#core/app/controllers';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { MapAwardStrip } from './MapAwardStrip';
import { MapDefendersView } from './MapDefendersView';
import { MapMonsterPanel } from './MapMonsterPanel';
import { MapOutputPanel } from './MapOutputPanel';
import { MapPointController } from './MapPointController';
import { MapSpecialResourcePanel } from './MapSpecialResourcePanel';
import { MapTreasureBoxAwardPanel } from './MapTreasureBoxAwardPanel';
import { MapVillageDetailView } from './MapVillageDetailView';

/**
 * Ties each window name to its class for the type checker; the registrations below do it at run
 * time.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapMonsterPanel': MapMonsterPanel;
    'warMap.MapOutputPanel': MapOutputPanel;
    'warMap.MapSpecialResourcePanel': MapSpecialResourcePanel;
    'warMap.MapTreasureBoxAwardPanel': MapTreasureBoxAwardPanel;
    'warMap.MapVillageDetailView': MapVillageDetailView;
  }
}

registerController(MapPointController);
registerTag('MapAwardStrip', MapAwardStrip, { named: 'flag' });
registerTag('MapDefendersView', MapDefendersView);
// `MapPointController` asks for windows by these same strings, so a new name must be changed
// there, here and in the interface above.
registerWindow('warMap.MapMonsterPanel', MapMonsterPanel);
registerWindow('warMap.MapOutputPanel', MapOutputPanel);
registerWindow('warMap.MapSpecialResourcePanel', MapSpecialResourcePanel);
registerWindow('warMap.MapTreasureBoxAwardPanel', MapTreasureBoxAwardPanel);
registerWindow('warMap.MapVillageDetailView', MapVillageDetailView);
