import { registerTag } from '#engine/theme/tags';
import { FightChange } from './FightChange';
import { PropGrid } from './PropGrid';
import { PropRow } from './PropRow';

registerTag('FightChange', FightChange);
registerTag('PropGrid', PropGrid);
registerTag('PropRow', PropRow, {
  perLine: 'number',
  pitchX: 'number',
  pitchY: 'number',
  cellScale: 'number',
  named: 'flag',
});
