/*
 * Shows the player's wall in one window: its level and bonuses, the army that stands on it, and
 * the automatic supply setting. Each activation subscribes to the wall, army, supply and guide
 * events and then draws every part once; after that, an event redraws only the part it concerns.
 * The data stays with the city, warfare and player managers, and the view is filled from them anew
 * at each redraw. The tutorial step depends on the team row, so it runs after the row is drawn.
 */
import { EventName } from '#core/bus/EventName';
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { AttConst } from '#hero/att/AttConst';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Label } from '#ui/text/Label';
import { CheckBox } from '#ui/widget/CheckBox';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '../../army/WarfareManager';
import { MapConst } from '../../tile/MapConst';
import { MapCityWallTeamListView } from './MapCityWallTeamListView';

const TEXT_SUPPLY = 65708;
const TITLE = 57;
/**
 * The room caps the bonus window's height at 84, so two rows of 37 fit, with 74, but a third does
 * not.
 */
const BONUSES = { columns: 2, rowHeight: 37, room: 84 };
const GUIDE = { stage: 'WALL_DEFECNCE', step: 4 };

/** The player's wall: what it gives its defenders, and who they are. */
export class MapCityWallPanel extends PopPanel {
  gImgBanner: Image;
  gTxtLevel: Label;
  gBonusWindow: Group;
  gBonuses: Group;
  gCheckSupply: CheckBox;
  gTeams: Group;
  gBtnCoDefense: SimpleButton;
  private gTeam: MapCityWallTeamListView;

  constructor() {
    super('skins.mapCityWallPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgBanner.loadByURL(UrlManager.getCityWallBannerUrl());
    this.gTeam = this.gTeams.addChild(new MapCityWallTeamListView());
    this.gCheckSupply.label = LanguageUtil.getLanguage(TEXT_SUPPLY);
    this.gCheckSupply.addEventListener(CheckBox.CHANGE, this.onSupplyChange, this);
    this.onTap(this.gBtnCoDefense, () =>
      this.appDispatcher(EventName.OPEN_CO_DEFENSE_ARMY_PANEL, RoleManager.selfPlayerVo.userId),
    );
  }

  override active(): void {
    super.active();
    const armies = WarfareManager.getInstance();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_WALL_IS_AUTO_SUP_STATE_CHANGE, this.showSupply);
    this.listen(EventName.BUILDING_CHANGE, ({ data }) => {
      if (data.buildID === MainCityMapId.WALL) this.showWall();
    });
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.listen(armies, EventName.UPDATE_EMBATTLE_LIST, this.showTeam);
    this.listen(armies, EventName.MAP_EMBATTLE_UPDATE, ({ data }) => {
      // Formation updates arrive for other armies too; only those that defend the city concern
      // this row.
      if (MapConst.isCityDefendTeam(data.embattleId)) this.showTeam();
    });
    this.showWall();
    this.showTeam();
    this.showSupply();
    // This must follow showTeam, because the guide reads the row's visibility and its army.
    this.addGuide();
  }

  private showWall(): void {
    const wall = MainCityManager.getInstance().getBuildLvById(MainCityMapId.WALL);
    // The spread makes a copy, so sorting by type leaves the building's own array in its order.
    // Without a wall the list is empty.
    const bonuses = [...(wall?.curAddArr ?? [])].sort((a, b) => a.type - b.type);
    this.gTxtLevel.text = wall ? wall.level + LanguageUtil.getLanguage(TEXT_LEVEL_UNIT) : '';
    // Labels are added when they run short and never removed. Surplus ones get an empty text
    // below, so a shorter list leaves no old bonuses behind.
    while (this.gBonuses.children.length < bonuses.length) this.gBonuses.addChild(makeBonusLabel());
    (this.gBonuses.children as readonly Label[]).forEach((label, at) => {
      const bonus = bonuses[at];
      label.htmlText = bonus
        ? `${AttConst.getAttTipsName(bonus.type)}：${AttConst.getAttValue(bonus.type, bonus.value, '#ffffff', 0)}`
        : '';
    });
    // Three bonuses make 2 rows and a height of 74; five make 3 rows, or 111, which is cut to 84.
    // None gives a height of 0.
    const rows = Math.ceil(bonuses.length / BONUSES.columns);
    this.gBonusWindow.height = Math.min(BONUSES.room, BONUSES.rowHeight * rows);
  }

  private showTeam(): void {
    // Only the first army of the list is shown, and it gets team number 1.
    const [army] = WarfareManager.getInstance().getCityWallTeamList();
    this.gTeam.visible = !!army;
    if (army) this.gTeam.setData(1, army);
    else this.gTeam.reset();
  }

  private showSupply(): void {
    this.gCheckSupply.onlySelectShow = RoleManager.selfPlayerVo.cityWallIsAutoSup;
  }

  private onSupplyChange(): void {
    const isOn = this.gCheckSupply.selected;
    // The flag is stored before the event goes out, so a handler that reads the player's data
    // finds the new value.
    RoleManager.selfPlayerVo.cityWallIsAutoSup = isOn;
    this.appDispatcher(EventName.CITY_WALL_AUTO_SUP_CHANGE, isOn);
  }

  private addGuide(): void {
    const { gTeam } = this;
    if (!gTeam.visible || !tutorial.checkIsInGuide(GUIDE.stage, GUIDE.step)) return;
    // Once a hero stands on the wall, the step has reached its goal, so the stage is recorded as
    // ended and nothing is pointed at.
    if (gTeam.hasTeamDefend()) {
      tutorial.recordGuideStageEnd(GUIDE.stage);
      return;
    }
    const view = gTeam.gBtnAdd;
    tutorial.pointAt({ ...GUIDE, view, tap: () => gTeam.openFormation() });
  }
}

function makeBonusLabel(): Label {
  const label = new Label();
  label.size = 22;
  label.textColor = 0xd6cead;
  return label;
}
