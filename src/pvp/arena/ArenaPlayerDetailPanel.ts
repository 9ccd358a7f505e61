/*
 * Presents one player with his defence team and, if he may be challenged, the buttons for doing
 * so. The caller passes an Opponent to showPanel, which keeps it for refreshView and for both
 * buttons. The battle flag in it decides whether the buttons are visible and whether a new list of
 * opponents matters. Challenges and changes of the team are passed on as events to
 * ArenaController.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_SCORE } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { BattleBossDetailsViewItem } from '#hero/team/place/BattleBossDetailsViewItem';
import type { EnemyLineUp } from '#hero/team/place/EnemyLineUp';
import type { TeamSkillBar } from '#hero/team/TeamSkillBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ChallengePrice } from '../shared/challengePrice';
import { leaveIfReplaced } from '../shared/leaveIfReplaced';
import type { PvpHead } from '../shared/PvpHead';
import { ArenaManager } from './ArenaManager';
import { fightLine } from './lines';
import type { Opponent } from './records';

const TITLE = 271;

class ArenaOtherHeroItemView extends BattleBossDetailsViewItem {}

/** Another player with his defence team. */
export class ArenaPlayerDetailPanel extends PopPanel {
  gBgImage: Image;
  gHead: PvpHead;
  gTxtName: Label;
  gTxtScore: Label;
  gTxtFight: Label;
  gTxtTalk: Label;
  gLineUp: EnemyLineUp;
  gSkillBar: TeamSkillBar;
  gGroupBtn: Group;
  gBtnEmbattle: SimpleButton;
  gBtnFight: SimpleButton;
  private gPrice: ChallengePrice;
  /**
   * Must be set before the panel opens, because active reads it through refreshView.
   */
  private opponent: Opponent;

  constructor() {
    super('skins.arenaPlayerDetailPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gBgImage.loadByURL(UrlManager.getHeroEmbattleBg());
    // The class of the cells has to be in place before refreshView fills the line-up.
    this.gLineUp.Cell = ArenaOtherHeroItemView;
    this.gPrice = new ChallengePrice(this.gBtnFight);
    this.onTap(this.gBtnEmbattle, () => {
      this.close();
      this.appDispatcher(EventName.OPEN_ARENA_BATTLE_PANEL, this.opponent);
    });
    // The controller may drop the challenge, for example during the pause after the last one, so
    // closing is tied to the request and not to the tap.
    this.onTap(this.gBtnFight, () =>
      this.closeIfSent(() => this.appDispatcher(EventName.SEND_ARENA_BATTLE_CMD, this.opponent)),
    );
  }

  showPanel(opponent: Opponent): void {
    this.opponent = opponent;
    // A panel that is already open gets the next player here; otherwise active fills it.
    if (this.isPop) this.refreshView();
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(ArenaManager.getInstance(), EventName.ARENA_MSG_VO_UPDATE, () => {
      // A player who is merely looked at, such as one from the podium, needn't be among the
      // opponents, so a new list is no reason to leave him.
      if (this.opponent.battle) leaveIfReplaced(this, this.opponent, ArenaManager.getInstance().arenaVo?.playerList);
    });
    this.refreshView();
  }

  private refreshView(): void {
    const { playerInfo: player, battle = false } = this.opponent;
    const arena = ArenaManager.getInstance();
    this.gHead.show(player);
    this.gTxtName.text = player.playerName;
    this.gTxtScore.htmlText = LanguageUtil.getLanguage(TEXT_SCORE, player.score);
    this.gTxtFight.htmlText = fightLine(player);
    this.gTxtTalk.text = arena.getPlayerDetailDesc();
    // Yields one entry for each place, with undefined where nobody stands. If the team has a
    // single hero on the third place, he stays third and doesn't move up to the first.
    const heroes = PLACES.map((place) => player.heroList.find(({ pos }) => pos === place));
    // The heroId is added to a copy, so the player's own record stays as it is.
    this.gLineUp.show(heroes.map((hero) => hero && { ...hero, heroId: hero.id }));
    this.gSkillBar.showEarned(player.heroList.map(({ id }) => id));
    this.gGroupBtn.visible = battle;
    this.gPrice.show(arena.arenaVo?.leftCount);
  }
}
