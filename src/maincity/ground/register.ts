/*
 * Registers the ground's controller as a side effect of being imported.
 */
import { registerController } from '#core/app/controllers';
import { GroundController } from './GroundController';

registerController(GroundController);
