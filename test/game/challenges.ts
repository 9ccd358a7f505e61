import { ResultPanel } from '#fight/result/show/ResultPanel';
import type { TestGame, Touchable } from './TestGame';

/** Taps the places one after the other, with a pause in which each window can open. */
export const tapAll = (game: TestGame, ...places: Touchable[]) => game.tapAll(places, 600);

/** Waits for the end of the fight and closes the view with its result. Returns the texts of that view. */
export async function seeFightOut(game: TestGame): Promise<string[]> {
  const view = () => game.find(ResultPanel);
  await game.run(6000);
  if (!view()) await game.tap('跳过');
  await game.until(view, 'the result');
  await game.run(2500);
  const said = game.texts();
  await game.tap(view()?.gBtnSure ?? '确定');
  await game.run(1500);
  return said;
}
