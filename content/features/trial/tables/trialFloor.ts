const MASTERS = [4009, 4004, 4001, 4008, 1002, 2005, 3004, 1005, 2002, 3002];

export default Object.fromEntries(MASTERS.map((hero_id, at) => [at + 1, { hero_id, lvl: 10 + 5 * at, write: [] }]));
