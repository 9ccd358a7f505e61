/*
 * Shows one opponent in the arena's list and lets the player challenge him or look at his team.
 * The page hands in a player or undefined through updateEnemyInfo, and the stored playerInfo then
 * decides what both taps do. Neither tap asks the server: each sends an event that ArenaController
 * answers with a panel.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_SCORE } from '#core/text/words';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { ChallengePrice, mayChallenge } from '../shared/challengePrice';
import type { PvpHead } from '../shared/PvpHead';
import { ArenaManager } from './ArenaManager';
import { fightLine } from './lines';
import type { ArenaPlayerVo } from './records';

const leftCount = () => ArenaManager.getInstance().arenaVo?.leftCount;

export class ArenaEnemyItem extends BaseContainer {
  gPlace: RankPlace;
  gHead: PvpHead;
  gTxtName: Label;
  gTxtScore: Label;
  gTxtFight: Label;
  gBtnFight: SimpleButton;
  playerInfo?: ArenaPlayerVo;
  private gPrice: ChallengePrice;

  constructor() {
    super('skins.arenaEnemyItem');
  }

  protected override configUI(): void {
    this.gPrice = new ChallengePrice(this.gBtnFight);
    this.onTap(this.gBtnFight, this.challenge);
    this.onTap(this.gHead, this.look);
  }

  updateEnemyInfo(player: ArenaPlayerVo | undefined): void {
    // Stored even when it is undefined, so that a row left over by a shorter list can't challenge
    // the opponent it showed before.
    this.playerInfo = player;
    this.visible = !!player;
    if (!player) return;
    this.gPlace.place = player.rank;
    this.gHead.show(player);
    this.gTxtName.text = player.playerName;
    this.gTxtScore.htmlText = LanguageUtil.getLanguage(TEXT_SCORE, player.score);
    this.gTxtFight.htmlText = fightLine(player);
    this.gPrice.show(leftCount());
  }

  /**
   * Public because the tutorial runs it as the tap on the button. The price is checked before the
   * player arranges his team, and the controller checks it again when the challenge is to be sent.
   */
  challenge(): void {
    const { playerInfo } = this;
    if (!playerInfo || !mayChallenge(leftCount())) return;
    this.appDispatcher(EventName.OPEN_ARENA_BATTLE_PANEL, { playerInfo, battle: true });
  }

  private look(): void {
    const { playerInfo } = this;
    // With battle set, the detail panel shows its buttons for the team and the challenge.
    if (playerInfo) this.appDispatcher(EventName.OPEN_ARENA_PLAYER_DETAIL_PANEL, { playerInfo, battle: true });
  }
}
