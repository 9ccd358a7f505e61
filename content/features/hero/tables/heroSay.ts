import { ROSTER } from '../roster';
import { MOTTO_TEXTS_FROM } from '../sayings';

/** Texts of the heroes of each role (this number plus the role), and texts that all heroes share. */
const ROLE_LINES_FROM = 7100030;
const COMMON_LINES = { 1: 7100034, 2: 7100035, 3: 7100036 };

export default Object.fromEntries(
  ROSTER.map(({ id, role }) => {
    const motto = MOTTO_TEXTS_FROM + id;
    return [id, { up_say: { 1: motto }, middle_say: { 1: motto, 2: ROLE_LINES_FROM + role }, down_say: COMMON_LINES }];
  }),
);
