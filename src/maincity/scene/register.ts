/*
 * Registers the camera's controller as a side effect of being imported.
 */
import { registerController } from '#core/app/controllers';
import { MainCitySceneController } from './MainCitySceneController';

registerController(MainCitySceneController);
