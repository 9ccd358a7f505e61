/*
 * Makes the `Wheel` class known by its tag when this module loads.
 */
import { registerTag } from '#engine/theme/tags';
import { Wheel } from './Wheel';

registerTag('Wheel', Wheel);
