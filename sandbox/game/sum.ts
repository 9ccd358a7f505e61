/** The sum of numbers, or of what `valueIn` gives for each thing. */
export function sum<Each>(list: Iterable<Each>, valueIn: (each: Each) => number = Number): number {
  let total = 0;
  for (const each of list) total += valueIn(each);
  return total;
}
