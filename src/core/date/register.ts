/*
 * Adds DayController to the registered controllers when this module is imported.
 */
import { registerController } from '../app/controllers';
import { DayController } from './DayController';

registerController(DayController);
