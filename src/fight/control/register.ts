/*
 * Importing this module registers the fight controller; it exports nothing.
 */
import { registerController } from '#core/app/controllers';
import { FightController } from './FightController';

registerController(FightController);
