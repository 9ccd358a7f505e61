/*
 * Shows the outcome of a replayed duel with both players' heads, names and a win or lose picture
 * for each. The owner calls `showDuel`, which fills the skin, presents the neutral title and
 * starts the countdown. `showContent` then has just the buttons to add, as there are no awards.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { ResultPanel } from '#fight/result/show/ResultPanel';
import type { Label } from '#ui/text/Label';
import type { Combatant, Face } from './Combatant';
import type { PvpHead } from './PvpHead';

export type NamedFace = Face & Pick<Combatant, 'playerName'>;

interface Duel {
  readonly attacker?: NamedFace;
  readonly defender?: NamedFace;
  readonly hasAttackerWon: boolean;
}

export const verdictOf = (isWin: boolean): string => (isWin ? 'arena_json.arena_win_png' : 'arena_json.arena_lose_png');

/** The result view for a replay between any two players. It is neutral, since the viewer may be neither of them. */
export class PlaybackResultView extends ResultPanel {
  readonly topPlayback = true;
  gGroupPlayer: Group;
  gAttackerHeadGrid: PvpHead;
  gDefenderHeadGrid: PvpHead;
  gLblAttackerName: Label;
  gLblDefenderName: Label;
  gImgResult1: Image;
  gImgResult2: Image;

  constructor() {
    super('skins.playbackResultView', UrlManager.getFightAreaResultBg2());
  }

  showDuel(duel: Duel | null): this {
    // With null there is no duel to show: both sides are undefined, so the group of players is
    // hidden and only the title remains. The same happens if one side is missing.
    const { attacker, defender, hasAttackerWon = false } = duel ?? {};
    this.gGroupPlayer.visible = !!attacker && !!defender;
    if (attacker && defender) {
      this.gAttackerHeadGrid.show(attacker);
      this.gDefenderHeadGrid.show(defender);
      this.gLblAttackerName.text = attacker.playerName;
      this.gLblDefenderName.text = defender.playerName;
      this.gImgResult1.source = verdictOf(hasAttackerWon);
      // The two pictures are opposites, so a duel has exactly one winner here.
      this.gImgResult2.source = verdictOf(!hasAttackerWon);
    }
    // `isWin` is fixed to true whoever won, and the title's picture names no winner.
    this.present(null, { isWin: true, source: 'tournament_json.title_end_png', shinesEarly: true });
    this.countdown.start();
    return this;
  }

  protected showContent(): void {
    this.showButtons();
  }
}
