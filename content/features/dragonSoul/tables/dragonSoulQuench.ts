/*
 * Builds the three quenching steps of the golden soul, with costs that grow in step: 2, 4 and 6
 * scales, and 30, 60 and 90 blood.
 */
import { QuenchType } from '#items/dragonSoul/configs';
import { DRAGON_BLOOD, DRAGON_SCALE, GOLDEN_SOUL } from '../souls';

const STEPS = [
  ['一淬·凝形', '新增一条属性'],
  ['二淬·化灵', '第一个技能升至四级'],
  ['三淬·登天', '第二个技能升至四级，化为应龙'],
];

/**
 * Step 1 has index 0 and so adds an attribute; the others pass 1 and 2, the number of the skill
 * they raise. The last shows the soul it turns into.
 */
export default Object.fromEntries(
  STEPS.map(([name, desc], at) => [
    at + 1,
    {
      type: at ? QuenchType.SKILL : QuenchType.ATTRIBUTE,
      parma: at,
      desc,
      op_desc: `${name}：<font color="#22e122">${desc}</font>`,
      step_name: name,
      show_item: at === 2 ? GOLDEN_SOUL + 1 : GOLDEN_SOUL,
      cost: [
        { tid: DRAGON_SCALE, num: 2 * (at + 1) },
        { tid: DRAGON_BLOOD, num: 30 * (at + 1) },
      ],
    },
  ]),
);
