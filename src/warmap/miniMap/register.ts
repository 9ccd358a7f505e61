/*
 * Importing this module sets how a scene's HUD builds its minimap.
 */
import { sceneParts } from '../scene/sceneParts';
import { MiniMapNewView } from './MiniMapNewView';

sceneParts.makeHud.minimap = (scene) => new MiniMapNewView(scene);
