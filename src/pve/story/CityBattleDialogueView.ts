/*
 * Turns the lines of a battle's dialogue into calls of `DialogView.tell`, which queues them in the
 * one shared box. When the last line has ended, the caller is called back and an event follows.
 */
import type { Container } from '#engine/display/Container';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { TalkLine } from '../campaign/data/rows';
import { DialogView } from './DialogView';
import { heroSpeaker, playerSpeaker } from './speakers';

/** Shows the dialogue before or after a battle in the dialogue box. */
export class CityBattleDialogueView extends EventDispatcher {
  static readonly REMOVE_CITY_BATTLE_DIALOG_VIEW = 'REMOVE_CITY_BATTLE_DIALOG_VIEW';

  show(
    dialogData: readonly TalkLine[],
    parent: Container,
    callback: (param?: unknown) => void,
    thisObj?: unknown,
    param?: unknown,
  ): void {
    const end = () => {
      callback.call(thisObj, param);
      this.dispatchEventWith(CityBattleDialogueView.REMOVE_CITY_BATTLE_DIALOG_VIEW);
    };
    // Without lines nothing would ever end, so the callback runs at once, before `show` returns.
    if (!dialogData.length) end();
    dialogData.forEach(({ heroId, text }, at) => {
      // A `heroId` of 0 stands for the player.
      const speaker = heroId ? heroSpeaker(heroId) : playerSpeaker();
      // Only the last line carries `end`, so the callback runs once, however many lines there are.
      DialogView.tell(parent, speaker, text, at === dialogData.length - 1 ? end : undefined);
    });
  }
}
