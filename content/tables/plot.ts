import lands from './land.json';

/** Two rows of three around the middle of their land. */
const plots = Object.entries(lands).flatMap(([landId, { posArr }]) =>
  [0, 1, 2, 3, 4, 5].map((i) => {
    const [along, across] = [(i % 3) - 1, Math.floor(i / 3) - 0.5];
    const pos = [posArr[0] - 128 + (along + across) * 190, posArr[1] - 100 + (across - along) * 95];
    return [Number(landId) * 100 + i + 1, { landId: Number(landId), pos }];
  }),
);

export default Object.fromEntries(plots);
