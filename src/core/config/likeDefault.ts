import { type ListCell, listOf } from './listOf';

/** Whoever writes tables doesn't always keep apart numbers and their texts, nor lists and records of their entries. */
export function likeDefault(cell: unknown, usual: unknown): unknown {
  if (Array.isArray(usual)) return listOf(cell as ListCell<unknown>);
  if (typeof usual === 'string' && typeof cell === 'number') return String(cell);
  if (typeof usual !== 'number' || typeof cell !== 'string') return cell;
  return cell === '' ? usual : Number.isNaN(Number(cell)) ? cell : Number(cell);
}
