import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect } from 'vitest';
import type { Sandbox } from '#sandbox/openSandbox';
import { C_CHAT } from '#social/chat/messages';
import type { Screen } from '../../tools/browser';
import type { Player } from './Player';

const PATIENCE = { timeout: 120_000 };
/**
 * Pictures are compared field by field. This is the number of fields across and down. A few fields may differ, since
 * people walk through the scene.
 */
const ACROSS = 8;
const DOWN = 14;
const FEW = 8;
/** Two fields differ if their brightness, from 0 to 255, differs by more than this. */
const APART = 40;

/** Plays as a late player: the login, the city, a window of each room, a chat, a battle, and both maps. */
export async function visitRooms(player: Player, sandbox: Sandbox): Promise<void> {
  const { game } = sandbox;
  await player.tap('同意');
  await player.tap('gBtnClose');
  await player.tap('gBtnStart');

  // Offers open when nothing has happened in the city for two seconds. On a slow machine any pause is that long.
  const tapInCity = (button: string) => player.tapPast(['gBtnLeave', 'gBtnClose'], button);
  for (const button of ['武将', '背包', '邮件', '国家', '玩法', '日历']) {
    await tapInCity(button);
    await player.tap('gBtnClose');
  }

  await tapInCity('gImgChatPlate');
  await player.tap('gInputTxt');
  await player.screen.type('hello\n');
  await expect.poll(() => game.sentOf(C_CHAT), PATIENCE).toHaveLength(1);
  await player.tap('gBtnClose');

  await tapInCity('征战');
  await player.read('下一城');
  game.gm('fight quick');
  await player.tap('跳过');

  await player.tap('世界');
  await player.read('我的主城');

  game.gm('join contest');
  await player.tap('争鼎');
  // The map's pictures load behind a curtain, so this waits until it has opened.
  await player.placeOf('返回蜀都');
  const before = await look(player.screen);
  await player.screen.evaluate(loseGraphics, null);
  const differing = async () => (await look(player.screen)).filter((field, i) => Math.abs(field - before[i]) > APART);
  await expect.poll(async () => (await differing()).length, PATIENCE).toBeLessThan(FEW);

  await player.tap('回城');
  await player.read('征收');
}

/** How bright each field of the screen is. */
async function look(screen: Screen): Promise<number[]> {
  const pen = createCanvas(ACROSS, DOWN).getContext('2d');
  pen.drawImage(await loadImage(await screen.picture()), 0, 0, ACROSS, DOWN);
  const { data } = pen.getImageData(0, 0, ACROSS, DOWN);
  return Array.from({ length: ACROSS * DOWN }, (_, i) => (data[i * 4] + data[i * 4 + 1] + data[i * 4 + 2]) / 3);
}

/**
 * Runs in the page. It takes the graphics context away, as a phone does when the app was in the background for long, and
 * once more while the client begins anew.
 */
async function loseGraphics(): Promise<void> {
  const canvas = document.querySelector('canvas');
  const gl = canvas?.getContext('webgl2') ?? canvas?.getContext('webgl');
  const loss = gl?.getExtension('WEBGL_lose_context');
  if (!canvas || !loss) throw new Error("the context of the canvas can't be lost");
  const lose = () => {
    loss.loseContext();
    setTimeout(() => loss.restoreContext(), 500);
  };
  const isBack = () => new Promise((heard) => canvas.addEventListener('webglcontextrestored', heard, { once: true }));
  // Because of `capture`, `lose` runs before the client's own listener.
  canvas.addEventListener('webglcontextrestored', lose, { capture: true, once: true });
  lose();
  await isBack();
  await isBack();
}
