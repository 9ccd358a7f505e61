/*
 * Runs on import and connects the card game to the application: its controller, its two windows
 * and its page among the operating activities. The page entry supplies the check for its dot and
 * the event that goes with it.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { CardGameController } from './CardGameController';
import { CardGameManager } from './CardGameManager';
import { CardGameView } from './CardGameView';
import { CardGameBoxPanel, CardGameLevelAwardPanel } from './windows';

/**
 * Exists only for the type checker; the names match those registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    CardGameBoxPanel: CardGameBoxPanel;
    CardGameLevelAwardPanel: CardGameLevelAwardPanel;
  }
}

registerController(CardGameController);
registerWindow('CardGameBoxPanel', CardGameBoxPanel);
registerWindow('CardGameLevelAwardPanel', CardGameLevelAwardPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.CARD_GAME, CardGameView, {
  hasDot: () => CardGameManager.getInstance().isShowBubble(),
  on: EventName.UPDATE_GAME_CARD_BUBBLE,
});
