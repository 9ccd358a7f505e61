/*
 * Shows one knockout match as two players with their tallies above a list of rounds. showPanel
 * stores which match is wanted, blanks the window and opens it; the details come in through an
 * event, and fill draws them if they belong to that match. From there, each row can send a request
 * to replay its round.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { verdictOf } from '../../shared/PlaybackResultView';
import type { PvpHead } from '../../shared/PvpHead';
import type { TeamHeads } from '../../shared/teams/TeamHeroHead';
import { type BattleKey, byPlace, type TotalWarBattleDetailVo, type TotalWarBattleRecordVo } from '../data/records';
import { MatchState } from '../data/rules';
import { TotalWarHeroHead } from '../teams/TotalWarHeroHead';

const TITLE = 7624003;
const TEXT_ROUND = 32454;
const TEXT_TALLY = 7624117;

/**
 * The match travels with each round, because a replay request needs the ids of the match as well
 * as the round's playbackId.
 */
interface RoundLine {
  readonly detail: TotalWarBattleDetailVo;
  readonly round: TotalWarBattleRecordVo;
  readonly number: number;
}

class TotalWarBattleDetailItem extends BaseItemRenderer<RoundLine> {
  gTxtRound: Label;
  gHeads1: TeamHeads;
  gHeads2: TeamHeads;
  gImgResult1: Image;
  gImgResult2: Image;
  gBtnReplay: SimpleButton;

  constructor() {
    super('skins.totalWarBattleDetailItem');
    this.gHeads1.Head = this.gHeads2.Head = TotalWarHeroHead;
    // The handler reads this.data at the time of the tap, so a renderer that has been given
    // another row replays the round it shows now.
    this.onTap(this.gBtnReplay, () => {
      const { seasonId, zoneId, battleId } = this.data.detail;
      const { playbackId } = this.data.round;
      this.appDispatcher(EventName.SEND_TOTAL_WAR_TOP_PLAYBACK, { seasonId, zoneId, battleId, playbackId });
    });
  }

  protected override drawRow(line: RoundLine): void {
    const { attackerHeroList, defenderHeroList, state } = line.round;
    this.gTxtRound.text = LanguageUtil.getLanguage(TEXT_ROUND, line.number);
    this.gHeads1.show(byPlace(attackerHeroList));
    this.gHeads2.show(byPlace(defenderHeroList));
    // Each side is compared with its own winning state, so a round that neither has won gives both
    // sides the verdict for false.
    this.gImgResult1.source = verdictOf(state === MatchState.ATTACKER_WON);
    this.gImgResult2.source = verdictOf(state === MatchState.DEFENDER_WON);
  }
}

/** A match of the knockout, round by round. */
export class TotalWarBattleDetailPanel extends PopPanel {
  gGroupPlayer: Group;
  gHead1: PvpHead;
  gHead2: PvpHead;
  gTxtName1: Label;
  gTxtName2: Label;
  gTxtTally1: Label;
  gTxtTally2: Label;
  gImgResult1: Image;
  gImgResult2: Image;
  private readonly gList = new LumScroller(TotalWarBattleDetailItem, 564, 590, 0, 6);
  private key?: BattleKey;

  constructor() {
    super('skins.totalWarBattleDetailPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.addChild(this.gList).position.set(12, 252);
  }

  showPanel(season: number, zoneId: number, battleId: number): void {
    this.key = { season, zoneId, battleId };
    // Hides the players and empties the list, so that the previous match isn't seen until fill has
    // the new one.
    this.gGroupPlayer.visible = false;
    this.gList.updateData([], true);
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.TOTAL_WAR_BATTLE_DETAIL_UPDATE, this.fill);
  }

  private fill({ data: detail }: LumEvent<TotalWarBattleDetailVo>): void {
    // Before the first showPanel there is no key; the empty object then leaves all three ids
    // undefined, and the details are dropped by the comparison below.
    const { season, zoneId, battleId } = this.key ?? {};
    if (detail.seasonId !== season || detail.zoneId !== zoneId || detail.battleId !== battleId) return;
    const { battleList: rounds } = detail;
    // The const assertion keeps 1 and 2 as literal types, which lets the compiler check names such
    // as gTxtTally1 that are built from the side.
    const sides = [
      [1, detail.attacker[0], MatchState.ATTACKER_WON],
      [2, detail.defender[0], MatchState.DEFENDER_WON],
    ] as const;
    for (const [side, player, won] of sides) {
      // What a side hasn't won counts as lost. If the attacker has won 3 of 5 rounds and the
      // defender 2, the tallies are 3 and 2, then 2 and 3.
      const wins = rounds.filter(({ state }) => state === won).length;
      this[`gTxtTally${side}`].text = LanguageUtil.getLanguage(TEXT_TALLY, wins, rounds.length - wins);
      this[`gImgResult${side}`].source = verdictOf(detail.state === won);
      // A side may have no player. Its name is then cleared and its head hidden, so nothing of an
      // earlier match remains.
      this[`gTxtName${side}`].text = player?.face.playerName ?? '';
      this[`gHead${side}`].visible = !!player;
      if (player) this[`gHead${side}`].show(player.face);
    }
    this.gGroupPlayer.visible = true;
    this.gList.updateData(
      rounds.map((round, at): RoundLine => ({ detail, round, number: at + 1 })),
      true,
    );
  }
}
