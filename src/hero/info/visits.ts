/*
 * Describes as data how to reach the hero windows and some of their states. Each entry names a
 * destination and lists the steps towards it, and `start: 'late'` begins from a later game state.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * For example, `open('信息', 2010)` gives `gBtnHero > cell:2010 > 信息`.
 */
const open = (tab: string, heroId: number) => `gBtnHero > cell:${heroId} > ${tab}`;
/** The hero is shared in the chat first, since other players' windows open from there. */
const shared = ['gBtnHero > cell:2010 > gBtnShare > 确定', { clear: true }, 'gImgChatPlate > 赵云】'] as const;

export default [
  { name: 'HeroInfoPanel', steps: [open('信息', 2010)] },
  { name: 'a golden hero', start: 'late', steps: [open('信息', 2003), { wait: 3200 }] },
  { name: 'HeroLevelUpTabView', steps: [open('升级', 1002)] },
  { name: 'ten levels', start: 'late', steps: [open('升级', 3005), '升十级'] },
  { name: 'the star tab', steps: [open('信息', 1002), '升星'] },
  { name: 'HeroEquipSelectPanel', steps: [open('信息', 2010), 'gEquip_1', '替换'] },
  { name: 'HeroAttrDetailPanel', steps: [open('信息', 2010), '详细属性'] },
  { name: 'HeroSkillTips3', steps: [open('信息', 2010), 'gLevelBg#1'] },
  { name: 'OtherHeroInfoPanel', steps: shared },
  { name: 'HeroPropertyView', steps: [...shared, '详细属性'] },
] satisfies Visit[];
