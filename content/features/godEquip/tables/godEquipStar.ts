/*
 * Prices the three steps that lead from five stars to six.
 */
import { stepKey } from '#items/godEquip/configs';
import { ESSENCE, HEAVEN_FIRE, STAR_IRON } from '../suits';

const STEPS = [
  ['一阶·淬锋', '基础属性提升'],
  ['二阶·通灵', '新增一条随机属性'],
  ['三阶·封神', '晋升为六星神装'],
];

export default Object.fromEntries(
  STEPS.map(([stepName, desc], at) => {
    // The third step takes 30 STAR_IRON, 60 ESSENCE and one HEAVEN_FIRE.
    const cost = [
      { tid: STAR_IRON, num: 10 * (at + 1) },
      { tid: ESSENCE, num: 20 * (at + 1) },
      ...(at === 2 ? [{ tid: HEAVEN_FIRE, num: 1 }] : []),
    ];
    const opDesc = `${stepName}：<font color="#22e122">${desc}</font>`;
    // The key counts steps from 0, the row from 1.
    return [stepKey(5, at), { step: at + 1, stepName, desc, opDesc, cost }];
  }),
);
