/*
 * Keeps two display switches for the game, sends them on request and overwrites them when the
 * client saves. Feedback gets a bare acknowledgement.
 */
import {
  C_CLIENT_CONFIG,
  C_SAVE_CLIENT_CONFIG,
  C_SUBMIT_FEEDBACK,
  M_CLIENT_CONFIG,
  M_SUBMIT_FEEDBACK,
} from '#player/settings/messages';
import type { Game } from '../Game';

class Settings {
  /**
   * Both switches are 1 until the client first saves.
   */
  isShowEffect = 1;
  isShowFightDataView = 1;
}

export default function settings(game: Game): void {
  game.on(C_CLIENT_CONFIG, () => game.send(M_CLIENT_CONFIG, game.state(Settings)));
  game.on(C_SAVE_CLIENT_CONFIG, ({ isShowEffect, isShowFightDataView }) => {
    const kept = game.state(Settings);
    kept.isShowEffect = isShowEffect.value;
    kept.isShowFightDataView = isShowFightDataView.value;
  });
  game.on(C_SUBMIT_FEEDBACK, () => game.send(M_SUBMIT_FEEDBACK));
}
