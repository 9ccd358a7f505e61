/** A list as tables write it: as such, as a record whose keys count its entries, or 0 or "" where it is empty. */
export type ListCell<Entry> = readonly Entry[] | Readonly<Record<string, Entry>> | 0 | '' | null;

export function listOf<Entry>(cell: ListCell<Entry> | undefined): readonly Entry[] {
  if (Array.isArray(cell)) return cell;
  return cell && typeof cell === 'object' ? Object.values(cell) : [];
}
