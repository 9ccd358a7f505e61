import { expect, test } from 'vitest';
import { playBuilt } from './playBuilt';

const table = playBuilt();

test('a late player opens a window of each room, and visits every scene', async () => {
  const { sandbox, player, found } = table();
  await player.page.goto(`${sandbox.address}/?start=late&gm`, { waitUntil: 'commit' });
  await player.tap('同意');
  await player.tap('gBtnClose');
  await player.tap('gBtnStart');

  for (const button of ['武将', '背包', '邮件', '国家', '玩法', '日历']) {
    await player.tap(button);
    await player.tap('gBtnClose');
  }

  await player.tap('征战');
  await player.read('下一城');
  sandbox.game.gm('fight quick');
  await player.tap('跳过');

  await player.tap('世界');
  await player.read('我的主城');

  sandbox.game.gm('join contest');
  await player.tap('争鼎');
  await player.read('返回蜀都');
  await player.tap('回城');
  await player.read('征收');
  expect(found).toEqual([]);
});
