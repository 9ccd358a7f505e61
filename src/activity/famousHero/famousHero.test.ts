/*
 * Plays the offer from the icon to the reward against the sandbox server, by taps on the real
 * windows. The first test follows one cycle and checks that the heroes arrive, and the second goes
 * through all cycles, including one whose condition isn't met at first. Both get their start from
 * `openCards`, whose helpers reveal and take a card and let enough game time pass for each step.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { registeredIcons } from '#guide/functionOpen/icons';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { enterWorld } from '#test/game/startClient';
import { GetFamousHeroManager } from './GetFamousHeroManager';
import { GetFamousHeroPanel } from './GetFamousHeroPanel';
import { GetFamousHeroResultPanel } from './GetFamousHeroResultPanel';
import { C_GET_FAMOUS_HERO_DRAW } from './messages';

const famous = () => GetFamousHeroManager.getInstance();

async function openCards(start: 'middle' | 'late') {
  const game = await enterWorld({ start, gm: true });
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.GET_FAMOUS_HERO);
  await game.run(500);
  const { gCards } = game.find(GetFamousHeroPanel)!;
  // The wait covers the turn, the answer and the fading of the heads. The tap near the top then
  // closes the result window, which would otherwise cover the next card.
  const reveal = async (at: number) => {
    await game.tap(gCards[at].gImgCard);
    await game.run(2000);
    const isShown = !!game.find(GetFamousHeroResultPanel);
    await game.tap({ x: 320, y: 60 });
    await game.run(300);
    return isShown;
  };
  const take = async (at: number) => {
    await game.tap(gCards[at].gBtnTake);
    await game.tap('确定');
    await game.run(800);
  };
  return { game, reveal, take };
}

test('three cards are revealed and one is taken, whose heroes join the player', async () => {
  const { game, reveal, take } = await openCards('middle');
  expect(famous().heroesLeft).toBe(45);
  for (const at of [0, 1, 2]) expect(await reveal(at)).toBe(true);
  // Read before taking, since the next cycle replaces the list. The index counts from 1, so 2 is
  // the card that `take(1)` picks from the array.
  const wanted = famous().getHeroIdList(2);
  expect([famous().isBubble, famous().heroesLeft]).toEqual([true, 36]);
  await take(1);
  expect(wanted.filter((id) => !game.server.state(Heroes).owned.has(id))).toEqual([]);
  expect([game.texts().includes('点击任意处继续'), famous().cycle, famous().isAllLottery]).toEqual([true, 2, false]);
});

test('what a cycle asks for has to be reached, and after the last one the icon goes', async () => {
  const { game, reveal, take } = await openCards('late');
  for (let cycle = 1; cycle <= 5; cycle++) {
    for (const at of [0, 1, 2]) await reveal(at);
    // All cards are revealed but too few cities are passed, so taking leaves the cycle as it is
    // and there is no bubble. Ten more cities bring the bubble back.
    if (cycle === 4) {
      await take(0);
      expect([famous().cycle, famous().isBubble]).toEqual([4, false]);
      game.server.gm('pass cities 10');
      await game.run(300);
      expect(famous().isBubble).toBe(true);
    }
    await take(0);
    await game.tap({ x: 320, y: 1100 });
    await game.run(600);
  }
  // One request for each of the five cycles, and the refused one in cycle 4.
  expect(game.server.sentOf(C_GET_FAMOUS_HERO_DRAW)).toHaveLength(6);
  expect([game.find(GetFamousHeroPanel), registeredIcons().get(SystemIconID.GET_FAMOUS_HERO)?.()]).toEqual([
    null,
    false,
  ]);
});
