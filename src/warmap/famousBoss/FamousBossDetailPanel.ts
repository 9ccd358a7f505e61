/*
 * Shows one boss on the map: his health, his drops, the ranking by damage, the time left and the
 * player's remaining attacks. showPanel stores the tile and its details, and activation then
 * subscribes to the changes and draws each part. Ranks, count and activity come from the manager,
 * while the boss's own state comes from the tile and the details. The attack button either goes on
 * to the formation window with this tile as target, or offers to buy another attack.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER, TEXT_NO_RANKING, TEXT_TIME_LEFT } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { RankBoard } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { greenTime } from '../activity/timeTexts';
import { WarfareManager } from '../army/WarfareManager';
import { famousBossName } from '../label/tileNames';
import type { MapAwardStrip } from '../point/MapAwardStrip';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapVo } from '../tile/MapVo';
import { FamousBossController } from './FamousBossController';
import { FamousBossManager } from './FamousBossManager';
import { hpPercentOf } from './records';
import { TEXT_NO_ATTACKS, TEXT_NOT_RUNNING } from './texts';

const { getLanguage } = LanguageUtil;
const TITLE = 7622101;
const TEXT_POSITION = 65729;
const TEXT_FIGHT = 68138;
const TEXT_DAMAGE = 1000623;
const TEXT_NOBODY = 994225;
const TEXT_ASK_BUY = 994216;
const TEXT_GONE = 1000557;
const TEXT_ATTACKS_LEFT = 7622107;

/**
 * No damage, which includes a player without a rank, reads as two dashes instead of 0.
 */
const hurtText = (hurt: number) => (hurt > 0 ? MoneyUtil.formatMoney(hurt) : '--');

class FamousBossDetailRankItem extends RankRow {}

export class FamousBossDetailPanel extends PopPanel {
  gGroupBoss: Group;
  gImgHead: Image;
  gTxtName: Label;
  gTxtFight: Label;
  gBar: ProgressBar;
  gTxtPercent: Label;
  gDrops: MapAwardStrip;
  gBoard: RankBoard;
  gTxtTime: Label;
  gTxtCount: Label;
  gBtnAttack: SimpleButton;
  private readonly manager = FamousBossManager.getInstance();
  private tile: MapVo;
  private details: MapCheckVo;
  private gEffect?: Effect;

  constructor() {
    super('skins.famousBossDetailPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    this.gBoard.Row = FamousBossDetailRankItem;
    this.onTap(this.gBtnAttack, this.onBtnAttackClickedHandler);
  }

  showPanel(tile: MapVo, details: MapCheckVo): void {
    // Both fields are set before the window opens, because active and the refresh methods read
    // them without a check.
    this.tile = tile;
    this.details = details;
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.WAR_ACTIVITY_UPDATE, this.addActivityTimer);
    this.listen(EventName.FAMOUS_BOSS_RANK_UPDATE, this.refreshRanks);
    this.listen(EventName.FAMOUS_BOSS_ATTACK_RECORD_UPDATE, this.refreshCount);
    // The tile object outlives the boss. When an update leaves it without one, there is nothing
    // more to show, and the window closes.
    this.listen(this.tile, MapVo.MAP_VO_UPDATE, () =>
      this.tile.isFamousBossType ? this.refreshBossInfo() : this.close(),
    );
    this.listen(EventName.MAP_CHECK_VO_UPDATE, ({ data }) => {
      // Details come in for any tile that is checked, so those of other tiles are ignored.
      if (data.posKey !== this.tile.posKey) return;
      this.details = data;
      this.refreshBossInfo();
    });
    const effectId = this.manager.getBossEffect(this.tile.bossId);
    // An id of 0 or less means that this boss has no effect.
    this.gEffect = effectId > 0 ? Effect.createEffect(effectId) : undefined;
    this.gEffect?.showEffect(85, 80, this.gGroupBoss);
    this.refreshBossInfo();
    this.refreshRanks();
    this.refreshCount();
    this.addActivityTimer();
  }

  override deActive(): void {
    super.deActive();
    // A countdown left running would reach its end after the window has closed, and would still
    // show its message and call close.
    stopCountDown(this.gTxtTime);
    this.gEffect?.reset();
    // Clearing the field drops the released effect; the next activation sets it anew for the boss
    // shown then.
    this.gEffect = undefined;
  }

  private refreshBossInfo(): void {
    const { tile, details } = this;
    const position = HtmlUtil.color(getLanguage(TEXT_POSITION, tile.posX, tile.posY), ColorUtil.GREEN_STR);
    this.gImgHead.loadByURL(UrlManager.getFamousBossHeadUrl(tile.bossId));
    this.gTxtName.htmlText = famousBossName(tile) + position;
    this.gTxtFight.text = getLanguage(TEXT_FIGHT) + details.totalFight;
    this.gBar.maximum = tile.totalHp;
    this.gBar.value = tile.leftHp;
    // The percentage comes from hpPercentOf, while the bar works from the raw health values.
    this.gTxtPercent.text = `${hpPercentOf(tile)}%`;
    this.gDrops.show(details.randomDropList);
  }

  private refreshRanks(): void {
    const { bossRankVoArray, myRankvo } = this.manager;
    // Entries stay undefined until the ranks have arrived, which differs from an empty ranking. A
    // rank without a name gets a placeholder text, and none of the player's fields are passed on
    // for it.
    const entries = bossRankVoArray?.map(({ rank, name, hurt, userId, headId, vipLv, campId }) => ({
      place: rank,
      name: name || getLanguage(TEXT_NOBODY),
      value: hurtText(hurt),
      ...(name && { playerId: userId, headId, vipLevel: vipLv, camp: campId }),
    }));
    // The board gets null while the ranks are unknown, and the hint about an empty ranking is
    // given only once they are known.
    this.gBoard.show(entries ?? null, {
      heading: getLanguage(TEXT_DAMAGE),
      ownPlace: myRankvo?.rank,
      ownValue: hurtText(myRankvo?.hurt ?? 0),
      hint: entries && getLanguage(TEXT_NO_RANKING),
    });
  }

  /**
   * Attacks are counted for each boss by his position, so the text needs the tile's coordinates.
   */
  private refreshCount(): void {
    this.gTxtCount.text = getLanguage(
      TEXT_ATTACKS_LEFT,
      this.manager.getAttackBossLeftCount(this.tile.posX, this.tile.posY),
    );
  }

  /** If the server reports the hunt's end early, the running countdown is left alone: it closes the window. */
  private addActivityTimer(): void {
    const { activityVo, isRunning } = this.manager;
    if (!activityVo || !isRunning) {
      this.gTxtTime.htmlText = getLanguage(TEXT_NOT_RUNNING);
      return;
    }
    const write = (left: number) => getLanguage(TEXT_TIME_LEFT, greenTime(left));
    // At zero the countdown tells the player that the event is over and closes the window.
    countDown(this.gTxtTime, activityVo.endTime, write, () => {
      Message.say(TEXT_EVENT_OVER);
      this.close();
    });
  }

  /**
   * The checks run from the cheapest outcome to the last: a hunt that is over stops everything, a
   * remaining attack is used before one is sold, and only when no purchase is left either is the
   * player turned away.
   */
  private onBtnAttackClickedHandler(): void {
    const { manager, tile } = this;
    const { posX, posY } = tile;
    if (!manager.isRunning) Message.say(TEXT_EVENT_OVER);
    else if (manager.isAttackBossCountEnough(posX, posY)) {
      this.close();
      // The target must be set before the event, which carries no army or tile itself.
      WarfareManager.getInstance().targetMapVo = tile;
      this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL);
    } else if (manager.isAttackBossBuyCountEnough(posX, posY)) {
      // The order matters, as the values fill the question's places: first the price, then the
      // number of purchases left.
      const terms = [manager.getAttackBossBuyPrice(posX, posY), manager.getAttackBossLeftBuyCount(posX, posY)];
      AlertII.ask(getLanguage(TEXT_ASK_BUY, ...terms), () => {
        // He may have fallen while the question was open.
        if (tile.isFamousBossType) FamousBossController.getInstance().buyAttackCount(posX, posY);
        else Message.say(TEXT_GONE);
      });
    } else Message.say(TEXT_NO_ATTACKS);
  }
}
