/*
 * Shows the report of a fight against a field boss: both sides, their losses, the deeds of the
 * players and the awards. `updateView` hands the same log to each step. The award section also
 * depends on the current state of `FieldBossManager`, so the same report can look different when
 * it's opened again later.
 */
import { EventName } from '#core/bus/EventName';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { FieldBossManager } from '../fieldBoss/FieldBossManager';
import type { MapAwardStrip } from '../point/MapAwardStrip';
import { MapConst } from '../tile/MapConst';
import { leaderHead } from './heads';
import type { FightKDAColumns } from './kda/FightKDAColumns';
import type { MapFightReportVo } from './MapFightReportVo';
import type { ReportBanner } from './ReportBanner';
import { ReportPanel } from './ReportPanel';
import type { ReportSideView } from './ReportSideView';
import { hasWon } from './viewer';

const TEXT_LEVEL = 30125;
const TEXT_BOSS_TOTAL = 59046;
const TEXT_BOSS_LEFT = 59047;
const TEXT_TOTAL = 59048;
const TEXT_LEFT = 59049;
const TEXT_RETURNED = 56104;
const TEXT_AWARDS_FULL = 30153;
const TEXT_NO_AWARD = 30165;

const text = (id: number, ...values: number[]) => LanguageUtil.getLanguage(id, ...values);

export class MapFieldBossReportPanel extends ReportPanel {
  gBanner: ReportBanner;
  gAttacker: ReportSideView;
  gDefender: ReportSideView;
  gColumns: FightKDAColumns;
  gTxtReturn: Label;
  gAwardBg: Image;
  gAwards: MapAwardStrip;
  gTxtNoAward: Label;
  gBtnReceive: SimpleButton;

  constructor() {
    super('skins.mapFieldBossReportPanel', 960, 7510, MailPanelTabType.MONSTER);
  }

  protected override configUI(): void {
    super.configUI();
    this.gAwardBg.source = UrlManager.getFightReportAwardBgUrl();
    this.onTap(this.gBtnReceive, () => {
      // Closes the report first, so it isn't left open when the main panel of the field boss is
      // asked for.
      this.close();
      this.appDispatcher(EventName.OPEN_FIELD_BOSS_MAIN_PANEL);
    });
  }

  protected updateView(log: MapFightReportVo): void {
    this.gBanner.show(log);
    this.refreshPlayerInfo(log);
    this.refreshFightDetail(log);
    this.refreshAwardItemList(log);
  }

  private refreshPlayerInfo(log: MapFightReportVo): void {
    const boss = `${text(TEXT_LEVEL, log.level)}\n${MapConst.getMapTypeName(log.type)}`;
    this.gAttacker.showLeader(leaderHead(log.ackHeadId), log.campId, log.attackName, log.attackPosX, log.attackPosY);
    // The boss is the defender and has no nation, hence camp 0. Its picture is chosen by type: 12
    // would give `boss_json.boss_12_png`.
    this.gDefender.showLeader(`boss_json.boss_${log.type}_png`, 0, boss, log.posX, log.posY);
  }

  private refreshFightDetail(log: MapFightReportVo): void {
    const { totalHp, leftHp, targetTotalHp: bossTotal, targetLeftHp: bossLeft } = log;
    // The third value is the loss: 1000 troops with 400 left give 600. The attacker's texts are
    // joined to their numbers directly, while the boss's get a colon here.
    this.gAttacker.showTroops(text(TEXT_TOTAL) + totalHp, text(TEXT_LEFT) + leftHp, totalHp - leftHp);
    this.gDefender.showTroops(
      `${text(TEXT_BOSS_TOTAL)}：${bossTotal}`,
      `${text(TEXT_BOSS_LEFT)}：${bossLeft}`,
      bossTotal - bossLeft,
    );
    this.gColumns.show(log);
    // A `returnHpPercent` of 2500 is shown as 25.
    this.gTxtReturn.text = text(TEXT_RETURNED, log.returnHpPercent / 100);
  }

  private refreshAwardItemList(log: MapFightReportVo): void {
    const [isWin, isFull] = [hasWon(log), FieldBossManager.getInstance().isAwardFull];
    this.gAwards.show(log.awards);
    // Awards appear only after a victory and while the limit isn't reached. The button below needs
    // just the victory, so it stays even when the awards are full.
    this.gAwards.visible = isWin && !isFull;
    this.gBtnReceive.visible = isWin;
    // Exactly one of the award strip and this text is visible.
    this.gTxtNoAward.visible = !this.gAwards.visible;
    this.gTxtNoAward.text = text(isFull ? TEXT_AWARDS_FULL : TEXT_NO_AWARD);
  }
}
