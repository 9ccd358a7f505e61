/*
 * Shows a city's defenders, its awards and the power an attack costs, and starts the battle.
 * `open` chooses the city, draws what `MapManager` already holds and then calls
 * `CityMapController` for the city's data. The line-up is drawn again when
 * `CITY_ENEMY_DATA_CALLBACK` names the same city. The attack button leads through checks of power,
 * team and level before `ATTACK_CITY` is sent.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { EmbattleId } from '#core/const/EmbattleId';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Group } from '#engine/layout/Group';
import { pointAt, tutorial } from '#guide/tutorial/tutorial';
import { HeroManager } from '#hero/own/HeroManager';
import { BattleBossDetailsViewItem } from '#hero/team/place/BattleBossDetailsViewItem';
import type { EnemyLineUp } from '#hero/team/place/EnemyLineUp';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { CityVo } from '../data/CityVo';
import { CityState } from '../data/constants';
import { MapManager } from '../data/MapManager';
import { GUARD_PLACES } from '../data/rows';
import { CityMapController } from '../map/CityMapController';
import { TEXT_ALL_TAKEN } from '../texts';
import { hasLevelFor, offerSweepPower } from './requirements';

const TITLE = 280;
const TEXT_NO_TEAM = 44029;
const POWER_COLORS = { enough: ColorUtil.GREEN_NUM, short: ColorUtil.RED_NUM };
const embattleId = EmbattleId.NORMAL_ONE;

/**
 * Pairs of a guide's name and a step in it, at which the tutorial points to the attack button.
 * `TEAM_STEPS` does the same for the team button.
 */
const ATTACK_STEPS = [
  ['CITY_CONQUER_INCOME', 7],
  ['NOBILITY_AWARD', 7],
  ['BATTLE_5', 3],
  ['BATTLE_6', 3],
] as const;
const TEAM_STEPS = [
  ['BATTLE_7', 4],
  ['BATTLE_4', 4],
] as const;

class CityEnemyEmbattleItem extends BattleBossDetailsViewItem {}

/** Who holds a city and what it yields; the battle for it starts here. */
export class CityEnemyEmbattlePanel extends PopPanel {
  gBgImage: Image;
  gFightTxt: ImageFront;
  gGrpPower: Group;
  gLblPower: Label;
  gLineUp: EnemyLineUp;
  gRewards: PropRow;
  gTxtTaken: Label;
  gBtnEmbattle: SimpleButton;
  gBtnAttack: SimpleButton;
  /**
   * Set only by `open`. The handlers and update methods read it without a check, so none of them
   * may run before a city has been chosen.
   */
  private city: CityVo;

  constructor() {
    super('skins.CityEnemyEmbattlePanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gBgImage.loadByURL(UrlManager.getHeroEmbattleBg());
    this.gLineUp.Cell = CityEnemyEmbattleItem;
    this.onTap(this.gGrpPower, offerSweepPower);
    this.onTap(this.gBtnEmbattle, this.openTeam);
    this.onTap(this.gBtnAttack, this.attack);
  }

  /** Opens the window for a city; without an id, for the next one. */
  override open(cityId = 0): void {
    const manager = MapManager.getInstance();
    // An id without a table row, such as the default 0, gives null and falls through to the first
    // city not yet taken. That is null too once every city is taken, and then the window stays
    // closed and `attackId` keeps its old value.
    const city = manager.getCityData(cityId) ?? manager.getNewestOpenCityVo()?.cityvo;
    if (!city) {
      Message.say(TEXT_ALL_TAKEN);
      return;
    }
    // Comes before `super.open()` and the updates, because they and the listeners from `active`
    // rely on `this.city`.
    this.city = city;
    manager.attackId = city.id;
    this.setTitleName(city.title);
    super.open();
    this.updateAward();
    this.updateView();
    this.updatePower();
    CityMapController.getInstance().getCityData(city.id);
    this.addGuide();
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_SWEEP_POWER, this.updatePower);
    // The idle scene asks for cities' enemies too, so an answer may be about another city.
    this.listen(EventName.CITY_ENEMY_DATA_CALLBACK, ({ data }) => data === this.city.id && this.updateView());
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
  }

  updateView(): void {
    const { enemyCityId, currentCityEnemyList } = MapManager.getInstance();
    // The manager holds the defenders of one city at a time. Until the answer for this city has
    // arrived, the list may belong to another, so an empty line-up is shown instead of the wrong
    // heroes.
    const enemies = enemyCityId === this.city.id ? currentCityEnemyList : [];
    this.gLineUp.show(
      GUARD_PLACES.map((place) => {
        const enemy = enemies.find(({ pos }) => pos === place);
        return enemy && { heroId: enemy.tid, level: enemy.lv, fight: enemy.fight, quality: 0, star: 0 };
      }),
    );
    this.gFightTxt.setText(
      ArrayUtls.sum(enemies, ({ fight }) => fight),
      'front_signIn',
    );
  }

  updateAward(): void {
    this.gRewards.show(this.city.awardProps);
    this.gTxtTaken.visible = this.city.state === CityState.PASS;
  }

  private updatePower(): void {
    const manager = MapManager.getInstance();
    // With 12 power and a cost of 5 the label reads "12/5" in green, since 12 / 5 rounds down to 2
    // attacks. With 4 power it rounds down to 0, and the label turns red.
    this.gLblPower.text = `${RoleManager.selfPlayerVo.citySweepPower}/${manager.sweepPowerCost}`;
    this.gLblPower.textColor = manager.isSweepPowerEnough() ? POWER_COLORS.enough : POWER_COLORS.short;
  }

  /**
   * The first check that fails decides what the player sees: the offer of power, the team window,
   * or the message that `hasLevelFor` shows itself, which is why there is no last `else`. When no
   * untaken city is left, `hasLevelFor` gets undefined and lets the attack pass.
   */
  private attack(): void {
    const manager = MapManager.getInstance();
    if (!manager.isSweepPowerEnough()) offerSweepPower();
    else if (!HeroManager.getInstance().checkCanFight(embattleId)) {
      Message.say(TEXT_NO_TEAM);
      this.openTeam();
    } else if (hasLevelFor(manager.getNewestOpenCityVo()?.cityvo)) {
      this.closeIfSent(() => this.appDispatcher(EventName.ATTACK_CITY, { embattleId, cityId: this.city.id }));
    }
  }

  private openTeam(): void {
    this.close();
    this.appDispatcher(EventName.OPEN_HERO_BATTLE_PANEL, { embattleId, isDirectlyAttack: true, cityId: this.city.id });
  }

  private addGuide(): void {
    // A task may open this window directly, without the map's button. That step of the tutorial is done then.
    if (tutorial.checkIsInGuide('NOBILITY_AWARD', 6)) tutorial.recordNextGuideStep();
    pointAt(this.gBtnAttack, ATTACK_STEPS, () => this.attack());
    pointAt(this.gBtnEmbattle, TEAM_STEPS, () => this.openTeam());
  }
}
