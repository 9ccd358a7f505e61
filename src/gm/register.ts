/*
 * Registers the controller as a side effect of importing this module.
 */
import { registerController } from '#core/app/controllers';
import { GmController } from './GmController';

registerController(GmController);
