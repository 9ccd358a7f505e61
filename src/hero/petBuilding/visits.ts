/*
 * Describes, for a test tour, the steps that lead to the windows and pages of the pet building.
 * Each visit names its target and starts by opening the building.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'building:PET_BUILDING';
/**
 * Steps are either texts on the screen or field names such as `gGroupWish`, so renaming such a
 * field or changing a label means changing the step too.
 */
const EGGS = [OPEN, '孵化', '放入兽卵'];
const late = (name: string, steps: Visit['steps']): Visit => ({ name, start: 'late', steps });

/**
 * The two visits that start a hatch spread the result of `late` to add a `gm` command.
 */
export default [
  late('PetBaseTabView', [OPEN]),
  late('PetBaseStepViewPanel', [OPEN, 'gGroupStep']),
  late('PetRecruitTabView', [OPEN, '招募']),
  late('PetRecruitChooseWishItemPanel', [OPEN, '招募', 'gGroupWish']),
  late('PetRecruitRewardPreviewPanel', [OPEN, '招募', 'gBtnOdds']),
  late('PetRecruitStageRewardPanel', [OPEN, '招募', 'gBtnStage']),
  late('PetRecruitResultPanel', [OPEN, '招募', 'gBtnTen', { wait: 3000 }]),
  late('PetHatchSelectEggPanel', [...EGGS, 'gItem']),
  late('PetHatchComposePanel', [...EGGS, '合成']),
  late('PetHatchUnlockPanel', [OPEN, '孵化', '可解锁']),
  late('PetReleaseTabView', [OPEN, '放生', '梅花鹿']),
  late('PetReleasePreviewPanel', [OPEN, '放生', '梅花鹿', 'gBtnRelease']),
  { ...late('PetHatchTabView', [OPEN, '孵化', '放入兽卵', 'gItem', 'gBtnStart']), gm: ['add pet 1'] },
  {
    ...late('PetNewTipsView', [
      OPEN,
      '孵化',
      '放入兽卵',
      'gItem',
      'gBtnStart',
      { until: '点击破壳', within: 60_000 },
      '点击破壳',
      { wait: 1500 },
    ]),
    gm: ['add pet 2'],
  },
] satisfies Visit[];
