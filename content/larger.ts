// What an operator's own tables may have, and the sample hasn't: more awards in a row, one more cost, and longer names.
// The windows have to hold these too.

type Row = Record<string, unknown>;

const AWARDS = /award|reward|props|gift/i;
const COSTS = /cost|need_item|material/i;
const MOST_AWARDS = 6;
const MOST_COSTS = 3;
/** Items that lengthen a list, with a small and a large count in turn. */
const FURTHER = [110057, 110401, 111103, 113003, 110051, 120001];
const COUNTS = [3, 12000];
/** What stands before a name, and the length up to which it is added. */
const LONGER = { prop: ['千锤百炼', 9], hero: ['公孙', 5] } as const;

export function larger(table: string, row: unknown): unknown {
  if (!row || typeof row !== 'object' || Array.isArray(row)) return row;
  const cells = Object.entries(row).map(([column, cell]) => [column, lengthen(column, cell)]);
  const made: Row = Object.fromEntries(cells);
  if ((table === 'prop' || table === 'hero') && typeof made.name === 'string') {
    const [prefix, most] = LONGER[table];
    made.name = prefix.slice(0, Math.max(0, most - made.name.length)) + made.name;
  }
  return made;
}

function lengthen(column: string, cell: unknown): unknown {
  // Some tables write a list of awards as a text: 100042,100|100002,50.
  if (typeof cell === 'string' && AWARDS.test(column) && /^\d{5,},\d+(\|\d{5,},\d+)*$/.test(cell)) {
    const further = FURTHER.map((tid, i) => `${tid},${COUNTS[i % 2]}`);
    return [...cell.split('|'), ...further].slice(0, MOST_AWARDS).join('|');
  }
  if (!Array.isArray(cell) || !cell.length || !cell.every(isAmount)) return cell;
  const most = AWARDS.test(column) ? MOST_AWARDS : COSTS.test(column) ? Math.min(cell.length + 1, MOST_COSTS) : 0;
  const key = 'num' in cell[0] ? 'num' : 'count';
  const further = FURTHER.filter((tid) => cell.every((amount) => amount.tid !== tid));
  return [...cell, ...further.map((tid, i) => ({ tid, [key]: COUNTS[i % 2] }))].slice(0, Math.max(most, cell.length));
}

/** Whether a cell of a list is only an item and its count. Other lists, such as the prizes of a wheel, have a fixed length. */
const isAmount = (cell: unknown): cell is { tid: number } =>
  typeof cell === 'object' &&
  cell !== null &&
  'tid' in cell &&
  Object.keys(cell).every((key) => /^(tid|num|count)$/.test(key));
