/** The forms in which tables write a list: as a list, as a record with numbered keys, or as 0 or "" if it is empty. */
export type ListCell<Entry> = readonly Entry[] | Readonly<Record<string, Entry>> | 0 | '' | null;

export function listOf<Entry>(cell: ListCell<Entry> | undefined): readonly Entry[] {
  if (Array.isArray(cell)) return cell;
  return cell && typeof cell === 'object' ? Object.values(cell) : [];
}
