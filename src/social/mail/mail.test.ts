/*
 * Plays the mail panel through a test client and server: the tests tap texts on the screen, let
 * the game run, and compare what the panel shows with what the managers hold. Each test starts
 * from openMail, which enters the world, opens the panel and hands back a tap that waits
 * afterwards. Gifts are checked as differences in the player's food and gold, and waiting letters
 * through the count from getMailTipsIcon.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { M_MAP_BATTLE_LOG, M_MAP_BATTLE_LOG_BUBBLE } from '#warmap/report/messages';
import { M_MAP_DETECT_LOG } from '#warmap/scout/messages';
import { MailManager } from './MailManager';
import { C_MAIL_EXTRACT, M_MAIL_ADD, M_MAIL_EXTRACT } from './messages';

const pending = () => MailManager.getInstance().getMailTipsIcon();

async function openMail() {
  const game = await enterWorld();
  GameDispatcher.send(EventName.SHOW_MAIL_PANEL);
  await game.run(600);
  // The run after each tap gives the server's answer and the redraw time to arrive, so the next
  // tap or check sees the new screen.
  const tap = async (text: string) => {
    await game.tap(text);
    await game.run(800);
  };
  return { game, tap };
}

test('a player opens a letter, takes its gifts, takes all the rest and deletes what he has read', async () => {
  const { game, tap } = await openMail();
  // The amounts are copied before the first tap, as the checks below read selfPlayerVo again and
  // subtract these.
  const { goldCoin, food } = RoleManager.selfPlayerVo;
  await tap('维护补偿');
  await tap('领取');
  expect([RoleManager.selfPlayerVo.food - food, pending()]).toEqual([8000, 2]);
  await tap('维护补偿（已读）');
  await tap('一键领取');
  await tap('一键领取');
  expect([RoleManager.selfPlayerVo.goldCoin - goldCoin, pending()]).toEqual([100, 0]);
  await tap('删除已读');
  await tap('确定');
  expect(game.texts()).toContain('暂时没有邮件');
});

test('gifts stay in their letters when the bag is full or the server refuses', async () => {
  const { game, tap } = await openMail();
  const bag = BagManager.getInstance();
  const room = bag.equipBagMaxCount;
  // Answers the extract command with getState 1, where 0 would mean success, and with the same
  // ids, so the client hears a refusal for just the letters it asked about.
  game.server.instead(C_MAIL_EXTRACT, ({ mailIds }) => game.server.send(M_MAIL_EXTRACT, { getState: 1, mailIds }), {
    mailIds: [0],
  });
  bag.equipBagMaxCount = 1;
  await tap('一键领取');
  expect(game.texts()).toContain('装备背包已满，请整理后再领取');
  // The real size must be back before the second tap. Otherwise the bag check would stop the claim
  // again and the server's refusal would never be reached.
  bag.equipBagMaxCount = room;
  await tap('一键领取');
  expect([game.texts().includes('附件领取失败，请稍后再试'), pending()]).toEqual([true, 2]);
});

test('a letter that came while the connection was lost has its dot once it is back', async () => {
  const { game, tap } = await openMail();
  const mailbox = MailManager.getInstance();
  // The letters share their red dot with the reports. Without this, unread reports and their events would change the
  // result.
  const reports = vi.spyOn(MailManager, 'hasUnreadLogs').mockReturnValue(false);
  onTestFinished(() => reports.mockRestore());
  // With these messages held back, the new letter cannot announce itself, so the client has to
  // learn of it from the reconnection.
  game.server.withhold(M_MAIL_ADD, M_MAP_BATTLE_LOG, M_MAP_BATTLE_LOG_BUBBLE, M_MAP_DETECT_LOG);
  await tap('一键领取');
  await tap('一键领取');
  // The flag has to be down first, or the check at the end would prove nothing about the new
  // letter.
  expect(mailbox.tipsFlag).toBe(false);
  game.server.gm('send mail 1');
  game.server.drop();
  await game.until(() => pending(), 'the letter');
  await game.run(1000);
  expect(mailbox.tipsFlag).toBe(true);
});
