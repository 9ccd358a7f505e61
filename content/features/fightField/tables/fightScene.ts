/** Places by the trees at the background's edges, in its coordinates. */
const SPOTS = [
  [70, 470],
  [540, 450],
  [150, 1170],
  [500, 1190],
];

const weather = (effectId: number) => ({ effects: SPOTS.map(([x, y]) => ({ effectId, x, y })) });

export default { 1: weather(7201001), 2: weather(7201002), 3: weather(7201003) };
