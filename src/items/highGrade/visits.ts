/*
 * Lists the routes of a test tour: each visit has a name and the steps that lead to a window or a
 * result. Steps name parts of the interface or the Chinese text on them.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * `open(2010, 6)` gives `gBtnHero > cell:2010 > gEquip_6 > gBtnTrain`, the path that the first
 * visit splits into three steps.
 */
const open = (heroId: number, subtype: number) => `gBtnHero > cell:${heroId} > gEquip_${subtype} > gBtnTrain`;
const horse = open(2010, 6);

export default [
  { name: 'HighGradeEquipUpGradePanel', steps: ['gBtnHero > cell:2010', 'gEquip_6', 'gBtnTrain'] },
  { name: 'HighGradeEquipUpStarPanel', steps: [horse, '升星'] },
  { name: 'HighGradeEquipSkillTips', steps: [horse, '升星', '踏雪'] },
  { name: 'HighGradeEquipUpStarDetailPanel', steps: [horse, '升星', 'gStar'] },
  { name: 'HighGradeEquipUpGradeAttrDetailPanel', start: 'late', steps: [open(2003, 6), 'gBtnSpecial'] },
  {
    name: 'HighGradeEquipUpStarSuccessPanel',
    start: 'late',
    steps: [open(2003, 6), '升星', 'gBtnUpStar', { until: '属性提升' }],
  },
  { name: 'ten levels of a treasure', start: 'late', steps: [open(4001, 5), '升十级'] },
  { name: 'a step within a star', start: 'late', steps: [open(4001, 5), '升星', 'gBtnUpStar'] },
  { name: 'the last level', start: 'late', steps: [open(2003, 5)] },
  { name: 'the last star', start: 'late', steps: [open(2003, 5), '升星'] },
] satisfies Visit[];
