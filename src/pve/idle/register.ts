/*
 * Makes the marching scene the campaign map's backdrop on import.
 */
import { mapParts } from '../campaign/map/mapParts';
import { CityHookScene } from './CityHookScene';

mapParts.makeBackdrop = () => new CityHookScene();
