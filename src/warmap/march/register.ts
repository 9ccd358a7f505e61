/*
 * Plugs the marches into the game as a side effect of being imported: their controller, two
 * windows and two parts of the scene.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { sceneParts } from '../scene/sceneParts';
import { MapMarchDetailPanel } from './MapMarchDetailPanel';
import { MapMarchRecallPanel } from './MapMarchRecallPanel';
import { MapTeamView } from './MapTeamView';
import { MarchController } from './MarchController';
import { WarfareEffectContainer } from './WarfareEffectContainer';

/**
 * Ties each window name to its class for the type checker. The names must match those registered
 * below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapMarchDetailPanel': MapMarchDetailPanel;
    'warMap.MapMarchRecallPanel': MapMarchRecallPanel;
  }
}

registerController(MarchController);
registerWindow('warMap.MapMarchDetailPanel', MapMarchDetailPanel);
registerWindow('warMap.MapMarchRecallPanel', MapMarchRecallPanel);
// These are factories, so nothing is built until the scene calls them.
sceneParts.makeMarches = (scene) => new WarfareEffectContainer(scene);
sceneParts.makeHud.teams = () => new MapTeamView();
