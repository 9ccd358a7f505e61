/** The item that one card costs. */
export const CARD_TICKET = 110512;
export const TEN_CARDS = 10;

const ROOM = { width: 576, height: 374 };
const CARD = 86;
const GAP = 10;
export const CARD_PITCH = CARD + GAP;
const MOST_IN_TWO_ROWS = 12;

const taken = (cards: number): number => cards * CARD_PITCH - GAP;

/** Where the cards lie on the table. They are centred, in rows of nearly the same length. */
export function layCards(count: number): { columns: number; left: number; top: number } {
  const square = { 16: 4, 20: 5 }[count];
  const columns = count <= MOST_IN_TWO_ROWS ? Math.ceil(count / 2) : (square ?? 6);
  const rows = Math.ceil(count / columns) || 0;
  return {
    columns,
    left: Math.round((ROOM.width - taken(columns)) / 2),
    top: Math.max(0, Math.round((ROOM.height - taken(rows)) / 2)),
  };
}
