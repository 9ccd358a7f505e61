/*
 * Adds the head frame, talk frame and title a speaker wears to his lines, replacing the default
 * head frame.
 */
import { lookOf } from '../chart/ranking';
import type { Game } from '../Game';
import { SpeakerLooks } from './channels';

export default function speakerLooks(game: Game): void {
  game.rules(SpeakerLooks).all.push((speaker) => ({
    headFrameId: lookOf(game, speaker, 'headFrame'),
    talkFrameId: lookOf(game, speaker, 'talkFrame'),
    titleId: lookOf(game, speaker, 'title'),
  }));
}
