/*
 * Importing this module gives the HUD its factory for the lands view.
 */
import { sceneParts } from '../scene/sceneParts';
import { MapLandView } from './MapLandView';

sceneParts.makeHud.lands = () => new MapLandView();
