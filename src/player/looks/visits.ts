/*
 * Lists the visits of the test tour to the looks window, one for each page, with commands that
 * first give the player some looks.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['add look 1 3', 'add look 4 3'];
const tab = (name: string, ...steps: string[]): Visit => ({
  name,
  gm,
  steps: ['gGroupPortrait > gBtnChangHead', ...steps],
});

export default [
  { name: 'MainRoleChangHeadView', gm, steps: ['gGroupPortrait', 'gBtnChangHead'] },
  tab('head frames', '头像框', '青玉云纹'),
  tab('chat frames', '聊天框'),
  tab('city skins', '城池'),
  tab('titles', '称号', '一方诸侯'),
  tab('name plates', '名牌'),
] satisfies Visit[];
