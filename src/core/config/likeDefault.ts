import { type ListCell, listOf } from './listOf';

/**
 * Converts a cell to the type of the field's default value. Tables may have a number as a text, or a list as a record.
 */
export function likeDefault(cell: unknown, usual: unknown): unknown {
  if (Array.isArray(usual)) return listOf(cell as ListCell<unknown>);
  if (typeof usual === 'string' && typeof cell === 'number') return String(cell);
  if (typeof usual !== 'number' || typeof cell !== 'string') return cell;
  return cell === '' ? usual : Number.isNaN(Number(cell)) ? cell : Number(cell);
}
