/*
 * Shows one stage before its battle: the enemies, the conditions for the team, the award and, for
 * a boss, the choice of difficulty. `open` and `chooseDifficulty` both go through `turnTo`, which
 * stores the stage in `gFloorVo` and redraws the parts that depend on it. On opening, the
 * controller has already asked for the enemies. On a change of difficulty, the window asks for
 * them itself and redraws the line-up when the answer comes.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { EmbattleId } from '#core/const/EmbattleId';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { HeroManager } from '#hero/own/HeroManager';
import { BattleBossDetailsViewItem } from '#hero/team/place/BattleBossDetailsViewItem';
import type { EnemyLineUp } from '#hero/team/place/EnemyLineUp';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { ExtendBtnData } from '#ui/widget/ExtendBtnData';
import { ExtendBtnGroup } from '#ui/widget/ExtendBtnGroup';
import { ExtendBtnType } from '#ui/widget/ExtendBtnType';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ConquerController } from './ConquerController';
import { ConquerManager } from './ConquerManager';
import type { ConquerConfigVo } from './records';
import { TEXT_CONDITIONS_UNMET } from './texts';

const TITLE = 280;
const TEXT_BOSS = 994633;
const TEXT_STAGE = 994634;
const FIRST_PASS_MARK = 'thousandFloorsTower_json.first_pass_png';

const { getLanguage } = LanguageUtil;
const manager = () => ConquerManager.getInstance();

class ConquerBossDetailsItemView extends BattleBossDetailsViewItem {}

export class ConquerBattlePanel extends PopPanel {
  gBgImage: Image;
  gFightTxt: ImageFront;
  gLineUp: EnemyLineUp;
  gTxtLimit: Label;
  gGroupRecord: Group;
  gTxtStarCount: Label;
  gGroupStar: Group;
  gGroupSelect: Group;
  gGroupDropDown: Group;
  gScroller: Scroller;
  gRewards: PropRow;
  gGroupMarks: Group;
  gTxtNoAward: Label;
  gBtnArmyRelation: SimpleButton;
  gBtnEmbattle: SimpleButton;
  gBtnAttack: SimpleButton;
  /**
   * The stage on show. The other methods read it, so `turnTo` has to run before them.
   */
  private gFloorVo: ConquerConfigVo;
  private gDifficulty: ExtendBtnGroup;

  constructor() {
    super('skins.conquerBossDetailsView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gBgImage.loadByURL(UrlManager.getHeroEmbattleBg());
    this.gLineUp.Cell = ConquerBossDetailsItemView;
    this.gDifficulty = this.gGroupDropDown.addChild(new ExtendBtnGroup(0, ExtendBtnType.DOWN, 997, 130, 50, 24));
    this.gDifficulty.addEventListener(ExtendBtnGroup.SELECT, this.chooseDifficulty, this);
    this.onTap(this.gBtnArmyRelation, () => this.appDispatcher(EventName.OPEN_HERO_ARMY_RELATION_TIPS));
    this.onTap(this.gBtnAttack, this.attack);
    this.onTap(this.gBtnEmbattle, () => {
      this.close();
      ConquerController.getInstance().embattleFun(this.gFloorVo);
    });
  }

  /**
   * Needs `gDifficulty`, so `configUI` must have run. `turnTo` comes first because `levels` takes
   * the floor from `gFloorVo`.
   */
  override open(stage: ConquerConfigVo): void {
    this.turnTo(stage);
    this.gGroupSelect.visible = stage.isBoss;
    this.gDifficulty.extend = false;
    this.gDifficulty.setBtnList(this.levels.map((level) => new ExtendBtnData(`×${level.sort}`, level.sort)));
    // Difficulties count from 1 and buttons from 0, so `sort` 3 selects index 2. This holds as
    // long as `levels` is in the order of `sort`, without gaps.
    this.gDifficulty.setIndex(stage.sort - 1);
    super.open();
  }

  override active(): void {
    super.active();
    // The conditions are checked against the saved team, so their colour has to follow each change
    // to it.
    this.listen(HeroManager.getInstance(), EventName.HERO_BATTLE_UPDATE, this.setBattleTip);
  }

  /**
   * The boss difficulties of the floor on show, even when the stage itself is an ordinary one.
   */
  private get levels(): ConquerConfigVo[] {
    return manager().getCurrentbossList(this.gFloorVo.floor);
  }

  /** Shows the chosen difficulty at once. Its enemies follow when the server has answered. */
  private chooseDifficulty(): void {
    const stage = this.levels[this.gDifficulty.index];
    this.turnTo(stage);
    // When the answer comes, the player may have closed this window or opened that of his team. Then this window must
    // not open again.
    ConquerController.getInstance()
      .askForEnemies(stage.id)
      .done(() => {
        // Compares objects, which works because the manager hands out the same object for a stage
        // on each call. If the player picks difficulty 2 and then 3, the answer for 2 is ignored.
        if (this.isPop && this.gFloorVo === stage) this.showEnemies();
      });
  }

  private turnTo(stage: ConquerConfigVo): void {
    const { floor, sort, isBoss } = stage;
    this.gFloorVo = stage;
    this.setTitleName(getLanguage(isBoss ? TEXT_BOSS : TEXT_STAGE, floor, sort));
    this.showEnemies();
    this.setBattleTip();
    this.updateAward();
  }

  private showEnemies(): void {
    const { heroList } = this.gFloorVo;
    this.gFightTxt.setText(
      ArrayUtls.sum(heroList, ({ fight }) => fight),
      'front_signIn',
    );
    // The enemies carry their level as `lvl`, but the line-up is given it as `level`.
    this.gLineUp.show(heroList.map((hero) => ({ ...hero, level: hero.lvl })));
  }

  private setBattleTip(): void {
    const { limit, floor } = this.gFloorVo;
    const { passStar, allStar } = manager().getCurrentBossPassVoDic(floor);
    // The index of the first unpassed difficulty is also the number passed before it: with 1 and 2
    // passed, it's 2. If none is left, `findIndex` gives -1 and the total is shown.
    const firstUnpassed = this.levels.findIndex(({ isPass }) => !isPass);
    const color = manager().meetsLimits(this.gFloorVo) ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    this.gTxtLimit.htmlText = HtmlUtil.color(manager().setLimitTxtTips(limit), color);
    // Without conditions the limit text is empty, and the record shows instead.
    this.gGroupRecord.visible = !limit.length;
    this.gTxtStarCount.text = `×${firstUnpassed < 0 ? allStar : firstUnpassed}`;
    this.gGroupStar.children.forEach((star, at) => {
      star.visible = at < passStar;
    });
  }

  /** Shows the award. A boss also pays the first awards of all lower difficulties that haven't been passed. */
  private updateAward(): void {
    const { floor, sort, isBoss, isPass, firstAward } = this.gFloorVo;
    // A boss's own first award is due only while no difficulty on the floor has been beaten. An
    // ordinary stage goes by its own pass.
    const isFirst = isBoss ? !manager().isPassCurrentBoss(floor) : !isPass;
    // The chosen difficulty is included. For `sort` 3 with difficulty 1 passed, `slice` takes 1 to
    // 3 and the filter leaves 2 and 3.
    const owed = isBoss ? this.levels.slice(0, sort).filter((level) => !level.isPass) : [];
    const awards = [
      ...(isFirst ? firstAward : []).map((award) => ({ ...award, mark: FIRST_PASS_MARK })),
      ...owed.flatMap((level) =>
        level.awardList.map((award) => ({ ...award, mark: `conquer_json.deffcult_${level.sort}_png` })),
      ),
    ];
    const { gRewards, gGroupMarks, gScroller } = this;
    gScroller.scrollH = 0;
    // `atAwardRate` returns only `tid` and `count`, so the marks are drawn separately below. They
    // match the items by index, which needs both lists in the same order.
    gRewards.show(manager().atAwardRate(awards));
    gRewards.centerIn(gScroller.width);
    // Read after `centerIn`, which moves the row; otherwise the marks would sit beside their
    // items.
    gGroupMarks.x = gRewards.x;
    gGroupMarks.removeChildren();
    awards.forEach(({ mark }, at) => {
      gGroupMarks.addChild(new Image(mark)).position.set(at * gRewards.pitchX + 4, 4);
    });
    this.gTxtNoAward.visible = !awards.length;
  }

  private attack(): void {
    // Without a team the conditions aren't mentioned. `attackFun` then says that fighters are
    // lacking and opens the team window.
    const hasTeam = HeroManager.getInstance().checkCanFight(EmbattleId.CONQUER_DEPLOY_ID);
    if (hasTeam && !manager().meetsLimits(this.gFloorVo)) Message.say(TEXT_CONDITIONS_UNMET);
    else ConquerController.getInstance().attackFun(this.gFloorVo);
  }
}
