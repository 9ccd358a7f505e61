/*
 * Numbers the groups from 1 by their place in GROUPS, so reordering them changes ids.
 */
import { GROUPS, promiseOf } from '../skills';

export default Object.fromEntries(
  GROUPS.map(({ name, heroIds, attr, val }, at) => {
    const des = `同时上阵时，他们的${promiseOf({ attr, val })}。`;
    return [at + 1, { name, des, list: heroIds, icon: at + 1, data: [{ attr, val, coef: 1 }] }];
  }),
);
