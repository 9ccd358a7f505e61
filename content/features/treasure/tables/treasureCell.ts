/*
 * Crosses four suits with six kinds of cell into 24 rows.
 */
import { cellIdOf, type TreasureCellRow } from '#items/treasure/TreasureCellConfigVo';

const SUIT_LEVELS = [5, 20, 40, 60];
/** Each cell opens this many levels after its suit. */
const LATER = [0, 0, 0, 6, 8, 10];

/**
 * Suit 2 opens at level 20, so its fifth cell needs 20 + 8 = 28.
 */
export default Object.fromEntries(
  SUIT_LEVELS.flatMap((level, suit) =>
    LATER.map((later, kind): [number, TreasureCellRow] => [
      cellIdOf(suit + 1, kind + 1),
      { suit_id: suit + 1, cell_type: kind + 1, suit_need_lv: level, cell_need_lv: level + later },
    ]),
  ),
);
