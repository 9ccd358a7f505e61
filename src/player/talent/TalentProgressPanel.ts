/*
 * Shows one talent and lets the player raise it. showPanel stores the group and the talent, which
 * everything else here reads, and updateView then draws either the parents to complete or the
 * levels with their effects. Effects that TalentManager doesn't have yet are requested, and
 * updateAttrText writes them when TALENT_LV_CFG_UPDATE arrives. Raising a talent sends a request;
 * the new level is drawn, or the window closed, on TALENT_UPDATE.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_TALENT_UPDATE } from './messages';
import { TalentConst } from './TalentConst';
import { TalentManager } from './TalentManager';
import type { TalentBaseCfgVo } from './talentRecords';
import { TEXT_NO_POINTS } from './texts';

const TITLE = 7605007;
const TEXT_LEVEL = 44008;

const levelText = (level: number): string => LanguageUtil.getLanguage(TEXT_LEVEL) + level;

/**
 * Shows a parent with its maximum level instead of the current one, because that is the level it
 * must reach to unlock the talent.
 */
class ParentSlot extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtLevel: Label;

  constructor(parent: TalentBaseCfgVo) {
    super('skins.talentItem');
    this.gImgIcon.source = parent.iconUrl;
    this.gTxtName.text = parent.name;
    this.gTxtLevel.text = levelText(parent.maxLv);
  }
}

/** The window of a talent. It shows the effect of the next level, or the talents that unlock this one. */
export class TalentProgressPanel extends PopPanel {
  gImgIcon: Image;
  gTxtLevel: Label;
  gTxtDes: Label;
  gGroupOpen: Group;
  gGroupRaise: Group;
  gTxtNow: Label;
  gTxtNext: Label;
  gTxtValue: Label;
  gTxtMax: Label;
  gBar: Image;
  gGroove: Image;
  gBtnOnce: SimpleButton;
  gBtnMax: SimpleButton;
  gGroupLocked: Group;
  gParents: Group;
  private gProgress: UIProgressBar;
  private gGroupId: number;
  private gTalent: TalentBaseCfgVo;

  constructor() {
    super('skins.talentProgressPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gProgress = UIManager.createProgressBar(this.gBar, this.gGroove);
    this.onTap(this.gBtnOnce, () => this.raiseTalent(TalentConst.TALENT_UPGRADE_TYPE_ONCE));
    this.onTap(this.gBtnMax, () => this.raiseTalent(TalentConst.TALENT_UPGRADE_TYPE_MAX));
  }

  /**
   * An unknown id opens nothing. The fields are set before the window opens, since its listeners
   * read them. The value text is emptied so that the effect of the previous talent doesn't show
   * while the levels are on their way.
   */
  showPanel(groupId: number, id: number): void {
    const talent = TalentManager.getInstance().getTalentCfgVo(id);
    if (!talent) return;
    this.gGroupId = groupId;
    this.gTalent = talent;
    this.gTxtValue.text = '';
    this.open();
    this.updateView();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.TALENT_LV_CFG_UPDATE, this.updateAttrText);
    // The check must run before updateView, while gTxtMax still tells what was drawn last.
    this.listen(EventName.TALENT_UPDATE, () => {
      // A talent that was complete already stays open, since the player is reading about it.
      if (this.level >= this.gTalent.maxLv && !this.gTxtMax.visible) this.close();
      else this.updateView();
    });
  }

  private get level(): number {
    return TalentManager.getInstance().levelOf(this.gGroupId, this.gTalent.id);
  }

  /** The levels whose effects are compared. */
  private get levels(): number[] {
    const { level, gTalent } = this;
    // With a maximum of 10, level 3 gives [3, 4] and level 10 gives [10], as there is no next
    // level.
    return level >= gTalent.maxLv ? [gTalent.maxLv] : [level, level + 1];
  }

  private updateView(): void {
    const talents = TalentManager.getInstance();
    const { gTalent: talent, gGroupId, level } = this;
    const isUnlocked = talents.isUnlocked(gGroupId, talent);
    this.setTitleName(talent.name);
    this.gImgIcon.source = talent.iconUrl;
    this.gImgIcon.filters = isUnlocked ? null : [ColorUtil.GRAY_FILTER];
    this.gTxtLevel.text = `${level}/${talent.maxLv}`;
    this.gTxtDes.htmlText = talent.content;
    this.gGroupOpen.visible = isUnlocked;
    this.gGroupLocked.visible = !isUnlocked;
    // A locked talent needs no levels or buttons, so the method ends here and requests nothing.
    if (!isUnlocked) {
      this.gParents.removeChildren();
      for (const parent of talent.parentId.map((id) => talents.getTalentCfgVo(id)))
        if (parent) this.gParents.addChild(new ParentSlot(parent));
      return;
    }
    this.gTxtMax.visible = level >= talent.maxLv;
    this.gGroupRaise.visible = !this.gTxtMax.visible;
    this.gTxtNow.text = levelText(level);
    this.gTxtNext.text = levelText(level + 1);
    this.gBtnOnce.enabled = this.gBtnMax.enabled = talents.getRemainTalentPt(gGroupId) > 0;
    this.gProgress.setValue(level, talent.maxLv);
    // valueAt knows the effect of level 0 without the server, so a talent at level 0 requests [1]
    // alone. At level 1, with that level already received, it requests [2].
    const lvList = this.levels.filter((lv) => talents.valueAt(talent.id, lv) === null);
    if (lvList.length) this.appDispatcher(EventName.SEND_TALENT_LV_CFG, { id: talent.id, lvList });
    else this.updateAttrText();
  }

  /**
   * A null effect hasn't arrived, so the text waits for a later update. An undefined next means
   * that the talent is complete and has no gain to show. Plain effects of 20 now and 40 next are
   * written as "20 + 20": the second number is the difference, not the next value.
   */
  private updateAttrText(): void {
    const { gTalent: talent } = this;
    const [now, next] = this.levels.map((lv) => TalentManager.getInstance().valueAt(talent.id, lv));
    if (now === null || next === null) return;
    const gain = next === undefined ? '' : HtmlUtil.color(` + ${talent.valueText(next - now)}`, ColorUtil.GREEN_STR);
    this.gTxtValue.htmlText = talent.valueText(now) + gain;
  }

  /**
   * The points are read again at the tap, and without any the player gets a message and nothing is
   * sent.
   */
  private raiseTalent(type: number): void {
    const { gGroupId: groupId, gTalent } = this;
    if (TalentManager.getInstance().getRemainTalentPt(groupId) <= 0) Message.say(TEXT_NO_POINTS);
    else attempt(EventName.SEND_TALENT_UPGRADE, { groupId, id: gTalent.id, type }).until(M_TALENT_UPDATE);
  }
}
