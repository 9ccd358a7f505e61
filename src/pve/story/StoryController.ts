/*
 * Lets other modules start a battle's dialogue through the bus.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { CityBattleDialogueView } from './CityBattleDialogueView';
import { DialogView } from './DialogView';

export class StoryController extends Controller {
  private readonly view = new CityBattleDialogueView();

  override listNotification(): void {
    // Without a parent the dialogue goes on the top layer.
    this.addEventListener(EventName.SHOW_CITY_BATTLE_DIALOG_VIEW, ({ data }) =>
      this.view.show(data.dialogData, data.parent ?? LayerManager.topLayer, data.callback, data.thisObj, data.param),
    );
  }

  /**
   * Drops the lines without calling back, so a story cut off by a logout doesn't continue its
   * battle.
   */
  override clear(): void {
    DialogView.dismiss();
  }
}
