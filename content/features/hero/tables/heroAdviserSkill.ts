/*
 * Turns each adviser skill into a row under its own id and spells out the camps it needs, skipping
 * those with a count of 0.
 */
import { ADVISERS, promiseOf } from '../skills';

const CAMPS = ['魏', '蜀', '吴', '群'];

export default Object.fromEntries(
  ADVISERS.map(({ id, name, camps, attr, val }) => {
    const [wei, shu, wu, qun] = camps;
    const needs = camps.flatMap((count, at) => (count ? `${count}名${CAMPS[at]}将` : [])).join('、');
    const des_skill = `上阵${needs}时，全队${promiseOf({ attr, val })}。`;
    return [id, { name, des_skill, skill_list2: [id], wei, shu, wu, qun, data: [{ attr, val, coef: 1 }] }];
  }),
);
