/*
 * Decides what the phone's back key does from the current scene and the player's progress. The
 * first step that applies wins, and the question whether to leave is what remains, so a press
 * always has an effect.
 */
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Alert } from '#ui/alert/Alert';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WebInterfaceUtil } from './WebInterfaceUtil';

const TEXT_LEAVE = 72;
const TEXT_YES = 73;
const TEXT_NO = 74;

/** Handles the phone's back key: closes the windows, leads back to the city, or asks whether to leave the game. */
export function goBack(): void {
  const { isStageGuideEnd, isGameStart, isFight } = GameManager.getInstance();
  if (SceneManager.getInstance().inMainCityMap()) {
    // During the tutorial, or with no window open, the city falls through to the question.
    if (isStageGuideEnd && PopPanelManager.hasOpenView()) {
      PopPanelManager.closeAll();
      return;
    }
  } else if (isStageGuideEnd && isGameStart && !isFight) {
    GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
    return;
  }
  // The order of the ids has to match that of the names on the left.
  const [text, yes, no] = [TEXT_LEAVE, TEXT_YES, TEXT_NO].map((id) => LanguageUtil.getStaticLanguage(id));
  Alert.show({ text, yes, onYes: () => WebInterfaceUtil.callNativeAppExit(''), no });
}
