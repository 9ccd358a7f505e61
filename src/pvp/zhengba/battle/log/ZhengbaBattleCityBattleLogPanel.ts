/*
 * Shows the fights at one city as a paged list whose rows can each ask for a replay. Opening the
 * panel stores the city and clears the list; the rows come later, when the update event carries
 * the same city id. The panel then reads the whole list from the manager and hands it to the row
 * class, which draws attacker and defender with the same code. Taps on the replay button leave as
 * an event with the city and the replay id.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PvpHead } from '../../../shared/PvpHead';
import type { TeamHeads } from '../../../shared/teams/TeamHeroHead';
import type { ZhengbaBattleCityBattleLogVo } from '../../data/battleRecords';
import { ZhengbaCityBattleType } from '../../data/constants';
import { ZhengbaManager } from '../../data/ZhengbaManager';
import { TEXT_BATTLE, TEXT_NO_REPORTS } from '../../texts';
import { ZhengbaCityBattleManager } from '../ZhengbaCityBattleManager';
import { facesOf } from './faces';

const TEXT_KILLED = 1000498;
const TEXT_LOST = 1000499;
const TEXT_RULES = 1020258;
const TITLE = 465;
/**
 * Divisor for the server number in a name: server 1234567 is shown as [s34567].
 */
const SERVER_NUMBERS = 100000;

const { getLanguage } = LanguageUtil;

class ZhengbaBattleCityLogItem extends BaseItemRenderer<ZhengbaBattleCityBattleLogVo> {
  gTxtName: Label;
  gTxtTime: Label;
  gAtkHead: PvpHead;
  gDefHead: PvpHead;
  gTxtAtkName: Label;
  gTxtDefName: Label;
  gTxtAtkKillNum: Label;
  gTxtDefKillNum: Label;
  gTxtAtkLostNum: Label;
  gTxtDefLostNum: Label;
  gImgAtkResult: Image;
  gImgDefResult: Image;
  gGroupAtkHeroHead: TeamHeads;
  gGroupDefHeroHead: TeamHeads;
  gImgPk: Image;
  gBtnPlayback: SimpleButton;

  constructor() {
    super('skins.zhengbaBattleCityLogItem');
    // The entry is read at the tap, because a row has no data yet when it is built.
    this.onTap(this.gBtnPlayback, () => {
      const { cityId, playbackId } = this.data;
      this.appDispatcher(EventName.SEND_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK, { cityId, playbackId });
    });
  }

  protected override drawRow(log: ZhengbaBattleCityBattleLogVo): void {
    this.gTxtName.text = getLanguage(TEXT_BATTLE, ZhengbaManager.getInstance().getCityCfgNameById(log.cityId));
    this.gTxtTime.text = TimeUtil.getTimeStr(log.time, '/');
    this.gImgPk.visible = log.type === ZhengbaCityBattleType.SINGLE_PICK;
    const faces = facesOf(log, SERVER_NUMBERS);
    // The parts complete the field names, so 'Atk' leads to gAtkHead, gTxtAtkName and so on.
    // Renaming a field for one side breaks this loop; "as const" lets the compiler notice it.
    for (const [part, role] of [
      ['Atk', 'attacker'],
      ['Def', 'defender'],
    ] as const) {
      const { killNum, deadNum, heroList } = log[role];
      // A winSide of 0 means that the attacker won; any other value counts as a win for the
      // defender.
      const hasWon = (role === 'attacker') === (log.winSide === 0);
      // Heroes are put in the order of PLACES. A place without a hero stays undefined, so the
      // others keep their positions.
      const heroes = PLACES.map((place) => heroList.find(({ pos }) => pos === place));
      // The zero stands after the spread and so replaces the player's level that facesOf supplies.
      this[`g${part}Head`].show({ ...faces[role], lv: 0 });
      this[`gTxt${part}Name`].text = faces[role].playerName;
      this[`gTxt${part}KillNum`].htmlText = getLanguage(TEXT_KILLED, HtmlUtil.color(killNum, '#ffffff'));
      // Losses are shown as a negative number: 250 dead give -250, while zero or less gives 0.
      this[`gTxt${part}LostNum`].htmlText = getLanguage(
        TEXT_LOST,
        HtmlUtil.color(deadNum > 0 ? -deadNum : 0, ColorUtil.RED_STR),
      );
      this[`gImg${part}Result`].source = hasWon ? 'zhengba_json.win_2_png' : 'zhengba_json.lose_2_png';
      this[`gGroup${part}HeroHead`].show(heroes.map((hero) => hero && { ...hero, level: hero.heroLv }));
    }
  }
}

/** The fights at one city, each with its replay. */
export class ZhengbaBattleCityBattleLogPanel extends PopPanel {
  gBtnDesc: SimpleButton;
  private readonly gList = this.addChild(pageList(ZhengbaBattleCityLogItem, 80, 1054));
  private cityId = 0;

  constructor() {
    super('skins.zhengbaFightLogPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
    this.onTap(this.gBtnDesc, () => RulesPanel.getInstance().show(getLanguage(TEXT_RULES)));
  }

  /**
   * The id is set before the window opens, since the update listener compares against it.
   */
  showCity(cityId: number): void {
    this.cityId = cityId;
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_BATTLE_CITY_BATTLE_LOG_UPDATE, ({ data }) => data === this.cityId && this.updateUI());
    // Rows from an earlier opening must not stand under the new city while its log is still on the
    // way.
    this.gList.dataProvider = [];
  }

  /**
   * The list in the manager is read without a look at its city. The id check in the listener is
   * what ties it to this panel.
   */
  private updateUI(): void {
    const { battleLogList } = ZhengbaCityBattleManager.getInstance();
    this.gList.dataProvider = battleLogList;
    BeautyTipsManager.showIfNone(this, battleLogList.length, TEXT_NO_REPORTS, 150, 350);
  }
}
