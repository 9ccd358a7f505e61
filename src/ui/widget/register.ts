/*
 * Makes a widget class known to the theme's tags when imported.
 */
import { registerTag } from '#engine/theme/tags';
import { NumberStepper } from './NumberStepper';

registerTag('NumberStepper', NumberStepper);
