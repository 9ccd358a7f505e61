/*
 * Lets skins create a `CostRow` by its tag name.
 */
import { registerTag } from '#engine/theme/tags';
import { CostRow } from './CostRow';

registerTag('CostRow', CostRow);
