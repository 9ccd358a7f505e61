import { registerTag } from '#engine/theme/tags';
import { PropGrid } from './PropGrid';

registerTag('PropGrid', PropGrid);
