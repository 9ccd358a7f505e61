/*
 * Checks the people by their data and by rendered pixels: heroes must be told apart, large figures
 * must fit their picture, and unknown or inactive heads must still come out properly.
 */
import { expect, test } from 'vitest';
import { rendered } from '../../../brush/canvas';
import { LOOKS } from '../looks';
import { ROSTER } from '../roster';
import { figure, grey, head, personOf } from './views';

test('every hero has a look, and no two share headdress, beard and colour', () => {
  const seen = new Map<string, string>();
  for (const { id, name } of ROSTER) {
    const look = LOOKS.get(id);
    expect(look, name).toBeDefined();
    const outline = `${look?.headdress} ${look?.beard} ${look?.main}`;
    expect(seen.get(outline), name).toBeUndefined();
    seen.set(outline, name);
  }
});

test('no weapon, plume or cloak is cut off by the edge of the large figure', () => {
  const [w, h] = [210, 380];
  const cutOff = [...LOOKS.keys()].filter((id) => {
    const g = rendered({ w, h, draw: figure(personOf(id)) }).getContext('2d');
    // Only the top, left and right edges are read. Every fourth byte is opacity, and the limit of
    // 128 lets a faint soft edge pass.
    const edges = [g.getImageData(0, 0, w, 1), g.getImageData(0, 0, 1, h), g.getImageData(w - 1, 0, 1, h)];
    return edges.some(({ data }) => data.some((value, at) => at % 4 === 3 && value > 128));
  });
  expect(cutOff).toEqual([]);
});

test('somebody unknown has a head too, and an inactive head has no colour', () => {
  const size = 40;
  // NaN matches no id. Over 50 different reds show that a head was really painted, and red nearly
  // equal to blue shows it is grey.
  const picture = rendered({ w: size, h: size, draw: grey(head(personOf(Number.NaN))) });
  const { data } = picture.getContext('2d').getImageData(0, 0, size, size);
  const reds = data.filter((_, at) => at % 4 === 0);
  expect(new Set(reds).size).toBeGreaterThan(50);
  expect(reds.every((red, at) => Math.abs(red - data[at * 4 + 2]) <= 1)).toBe(true);
});
