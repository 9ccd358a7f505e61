/*
 * Registers three widgets under their tag names. The cell and the row also list their attributes,
 * each with its type or allowed values.
 */
import { registerTag } from '#engine/theme/tags';
import { FightChange } from './FightChange';
import { PropGrid } from './PropGrid';
import { PropRow } from './PropRow';

registerTag('FightChange', FightChange);
registerTag('PropGrid', PropGrid, { cellSize: ['small', 'medium', 'large'] });
registerTag('PropRow', PropRow, {
  perLine: 'number',
  pitchX: 'number',
  pitchY: 'number',
  cellSize: ['small', 'medium', 'large'],
  room: 'number',
  named: 'flag',
});
