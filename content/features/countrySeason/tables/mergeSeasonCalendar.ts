/*
 * Turns the calendar into rows keyed by type, leaving out the banner's line. Type 0 keeps a
 * mainType of 0, types with BUFF_LINES get 1 and the others 2.
 */
import { CALENDAR } from '../calendar';

const TEXT_RULES = 7617503;
const BUFF_LINES: Readonly<Record<number, object>> = {
  1: { title: 7617504, detail: 7617505 },
  2: { title: 7617506, detail: 7617507 },
};

export default Object.fromEntries(
  CALENDAR.map(({ type, name, weekList, line: _line, ...counted }) => [
    type,
    {
      name,
      weekList,
      sort: type,
      icon: type,
      mainType: type && (BUFF_LINES[type] ? 1 : 2),
      ...(BUFF_LINES[type] ?? { desc: TEXT_RULES }),
      ...counted,
    },
  ]),
);
