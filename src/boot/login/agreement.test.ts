/*
 * Checks which agreement file a platform gets, and that the panel shows the text that was asked
 * for last. The panel is driven through the bus, with requests that the test answers by hand and
 * in an order of its choice.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { forgetSingles } from '#engine/base/single';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { platform_Id } from '../host/platform_Id';
import { network } from '../page/http';
import { AgreementController } from './AgreementController';
import { AgreementType } from './AgreementType';
import { agreementFile } from './agreementFile';
import { ConfigManager } from './ConfigManager';

beforeEach(forgetSingles);

test.each([
  ['each platform has its own', platform_Id.QUICK_QZT, AgreementType.USER, 'type1_51'],
  ['some have one text for both', platform_Id.mrwt, AgreementType.USER, 'type2_30'],
  ['a channel of the portal has others', platform_Id.KV_PORTAL, AgreementType.PRIVACY, 'type14_70'],
])('agreements: %s', (_, pf_id, type, file) => {
  // Set in all three cases, so the first two also show that the channel counts for nothing on
  // other platforms.
  vi.stubGlobal('channelType', 12);
  Object.assign(ConfigManager, { pf_id, cdn_url: 'https://cdn/', main_ver: '7' });
  // The third name comes from adding the channel to the type: 2 + 12 = 14.
  expect(agreementFile(type)).toBe(`https://cdn/agreement/${file}.json?v=7`);
  vi.unstubAllGlobals();
});

test('whoever opens the second agreement reads only that, however late the first one comes', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const answers: ((response: Response) => void)[] = [];
  // Requests stay open until the test answers them. Their place in the list is the order in which
  // they were sent.
  network.fetch = () => new Promise((answer) => answers.push(answer));
  AgreementController.getInstance().init();
  const open = (type?: number) => GameDispatcher.send(EventName.OPEN_AGREEMENT_PANEL, type);
  open();
  open(AgreementType.PRIVACY);
  await game.run();
  expect(game.texts()).toEqual(['正在加载…']);
  answers[1](Response.json(['隐私一', '隐私二']));
  await game.run();
  // The first request is answered last, and its text must not replace the one on show.
  answers[0](Response.json(['协议']));
  await game.run();
  expect(game.texts()).toEqual(['隐私一', '隐私二']);

  open(AgreementType.USER);
  answers[2](new Response('', { status: 404 }));
  await game.run();
  expect(game.texts().join()).toContain('加载失败');
});
