import type { Visit } from '#test/tour/Visit';

const open = (tab: number, heroId: number) => `@SHOW_HERO_PANEL=[${tab},${heroId}]`;
const rival = '@VIEW_OTHER_HERO={"playerId":"4295057297","heroId":2003}';

export default [
  { name: 'HeroInfoPanel', steps: [open(0, 2010)] },
  { name: 'a golden hero', start: 'late', steps: [open(0, 2003), { wait: 3200 }] },
  { name: 'HeroLevelUpTabView', steps: [open(1, 1002)] },
  { name: 'ten levels', start: 'late', steps: [open(1, 3005), '升十级'] },
  { name: 'the star tab', steps: [open(0, 1002), '升星'] },
  { name: 'HeroEquipSelectPanel', steps: [open(0, 2010), 'gEquip_1', '替换'] },
  { name: 'HeroAttrDetailPanel', steps: [open(0, 2010), '详细属性'] },
  { name: 'HeroSkillTips3', steps: [open(0, 2010), '120,900'] },
  { name: 'OtherHeroInfoPanel', steps: [rival] },
  { name: 'HeroPropertyView', steps: [rival, '详细属性'] },
] satisfies Visit[];
