/*
 * Draws one expected attack and sends the player on to a defence or to a place on the map.
 * `drawRow` hands the warning to `setData`, which fills the texts and picks the buttons. The
 * handlers from `configUI` read the row's data at the tap, so they fit whatever warning it shows
 * by then. The countdown stops in `deActive` and is started again by `active` from the stored
 * warning.
 */
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { escapeMarkup } from '#engine/text/markup';
import { RoleManager } from '#player/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { MapConst } from '../tile/MapConst';
import type { MapWarningVo } from './MapWarningVo';

const TEXT_FROM = 7505000;
const TEXT_TARGET = 7505001;
const TEXT_OWN_CITY = 7505002;
const TEXT_ARRIVES_IN = 7505003;
const TEXT_BATTLE_IN = 7505004;
const CAMP_STYLE = { PLAIN: 1, MERGED: 2 } as const;

/**
 * Taken off its class, so it is called without a `this` and must work without one.
 */
const { getLanguage } = LanguageUtil;

/** The row of an expected attack: who attacks, from where, what and when, with the buttons for the defence. */
export class MapWarningItem extends BaseItemRenderer<MapWarningVo> {
  static readonly HEIGHT = 156;

  gTxtName: Label;
  gTxtFrom: Label;
  gTxtTarget: Label;
  gTxtTime: Label;
  gBtnHelp: SimpleButton;
  gBtnTruce: SimpleButton;
  gBtnGo: SimpleButton;
  private gHead: HeadGrid;

  constructor() {
    super('skins.mapWarningItem');
    this.height = MapWarningItem.HEIGHT;
  }

  protected override configUI(): void {
    this.gHead = this.addChild(new HeadGrid());
    this.gHead.position.set(20, 12);
    this.onTap(this.gTxtFrom, () => this.look(this.data.enemyX, this.data.enemyY));
    for (const part of [this.gTxtTarget, this.gBtnGo])
      this.onTap(part, () => this.look(this.data.targetX, this.data.targetY));
    this.onTap(this.gBtnTruce, () => this.appDispatcher(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL));
    // Help is asked for the player's own city, hence his own id and not the attacker's.
    this.onTap(this.gBtnHelp, () =>
      this.appDispatcher(EventName.OPEN_CO_DEFENSE_ARMY_PANEL, RoleManager.selfPlayerVo.userId),
    );
  }

  protected override drawRow(warning: MapWarningVo): void {
    this.setData(warning);
  }

  setData(warning: MapWarningVo): void {
    this.gItemData = warning;
    const { name, headId, camp, enemyX, enemyY, targetX, targetY, mapType, mapName } = warning;
    const style = GameManager.getInstance().isMergeServer ? CAMP_STYLE.MERGED : CAMP_STYLE.PLAIN;
    this.gHead.setData(headId, 0, camp, 1, 0, false, style);
    this.gTxtName.text = name;
    const isCity = mapType === MapType.PLAYER;
    // The own city needs no name, and any other target without a `mapName` gets the name of its
    // map type. The name is escaped because it goes into `htmlText`. The attacker's name goes into
    // plain `text`, which shows it as typed.
    const target = isCity ? getLanguage(TEXT_OWN_CITY) : escapeMarkup(mapName) || MapConst.getMapTypeName(mapType);
    this.gTxtTarget.htmlText = getLanguage(TEXT_TARGET, target, StringUtil.getPosStr(targetX, targetY));
    // Barbarians come from no tile, and a truce doesn't stop them.
    const isPlayer = enemyX > 0 || enemyY > 0;
    // Coordinates that were never set are 0, so one above 0 is enough to tell a player: (1,0)
    // counts, (0,0) doesn't. The text is emptied too, since the row may have shown another attack
    // before.
    this.gTxtFrom.htmlText = isPlayer ? getLanguage(TEXT_FROM, StringUtil.getPosStr(enemyX, enemyY)) : '';
    this.gTxtFrom.visible = isPlayer;
    this.gBtnTruce.visible = isCity && isPlayer;
    this.gBtnHelp.visible = isCity;
    // The truce and the go button never show together. A player's attack on the city offers truce
    // and help, barbarians leave help and go, and a march on a farm leaves go alone.
    this.gBtnGo.visible = !this.gBtnTruce.visible;
    this.showTime();
  }

  override active(): void {
    super.active();
    // A row can become active before it has a warning. `setData` then starts the countdown.
    if (this.gItemData) this.showTime();
  }

  override deActive(): void {
    super.deActive();
    stopCountDown(this.gTxtTime);
  }

  private showTime(): void {
    const { arrivalTime, battleTime } = this.gItemData;
    // A march leaves `battleTime` at 0, so both the text and the end fall back to the arrival.
    // Wars and barbarian waves have a `battleTime`.
    const text = battleTime ? TEXT_BATTLE_IN : TEXT_ARRIVES_IN;
    // The row may get a new warning while the countdown of the last one still runs on the same
    // label.
    stopCountDown(this.gTxtTime);
    countDown(this.gTxtTime, battleTime || arrivalTime, (left) =>
      getLanguage(text, TimeUtil.getTimeStrBySeconds(left)),
    );
  }

  private look(x: number, y: number): void {
    this.appDispatcher(EventName.ENTER_WARFARE_MAP, { pos: { x, y } });
  }
}
