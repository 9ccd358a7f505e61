/*
 * Flattens the talent trees into rows that know their neighbours.
 */
import { kindOf, TREES } from '../trees';

const rows = Object.entries(TREES).flatMap(([type, tree]) => {
  let last = 100 * Number(type);
  // Ids run on through the layers, from 100 times the type plus 1. They must all exist before the
  // rows are made, since a row names its children. A talent inserted in the middle shifts the
  // later ids of its tree.
  const ids = tree.map((layer) => Object.keys(layer).map(() => ++last));
  return tree.flatMap((layer, depth) =>
    Object.entries(layer).map(([name, kind], i) => {
      /** Between two layers with the same number of talents, the lines go straight down. */
      const joined = (other?: number[]) => (other?.length === ids[depth].length ? [other[i]] : other);
      const { content, percent = 0 } = kindOf(kind);
      // A layer of one above a layer of three: the one has three children, and each of the three
      // has the same single parent. The first layer gets parent 0, the last no children.
      const row = {
        type: Number(type),
        name,
        icon: `talent_${kind}`,
        content,
        percent,
        max_lvl: depth < 2 ? 3 : 5,
        parent_id: joined(ids[depth - 1]) ?? [0],
        child_id: joined(ids[depth + 1]) ?? [],
      };
      return [ids[depth][i], row];
    }),
  );
});

export default Object.fromEntries(rows);
