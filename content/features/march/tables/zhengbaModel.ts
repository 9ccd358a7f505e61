/**
 * Rows for models 8101 to 8103; a negative number is that direction mirrored, as -2 for 4.
 */
const DIRECTIONS = { dir_1: 1, dir_2: 2, dir_3: 3, dir_4: -2, dir_5: -1, dir_6: -8, dir_7: 7, dir_8: 8 };

export default Object.fromEntries(
  [8101, 8102, 8103].map((id) => [id, { res_id: id, zoom: 1, frame_event: 'attack,4', ...DIRECTIONS }]),
);
