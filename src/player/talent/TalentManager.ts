import { Manager } from '#core/state/Manager';
import type { M_TALENT_LV_CFG, M_TALENT_STATE, TalentLvMsgVo, TalentValueMsgVo } from './messages';
import type { TalentInfoVo, TalentRow } from './talentRecords';
import { TalentBaseCfgVo, TalentGroupVo } from './talentRecords';

export class TalentManager extends Manager {
  useGroupId = 1;
  /** How many marches can still be recalled for free. */
  mapRecallCount = 0;
  private totalPt = 0;
  private effects: readonly TalentValueMsgVo[] = [];
  private readonly configs = this.kept(new Map<number, TalentBaseCfgVo>());
  private readonly groups = new Map<number, TalentGroupVo>();
  /** The levels that the server has sent so far. The key is "talent_level". */
  private readonly levels = new Map<string, TalentLvMsgVo>();

  parseConfig(table: Readonly<Record<string, TalentRow>>): void {
    this.configs.clear();
    for (const [id, row] of Object.entries(table)) this.configs.set(Number(id), new TalentBaseCfgVo(Number(id), row));
  }

  setState({ totalPt, useGroupId, recallCount, effects }: M_TALENT_STATE): void {
    this.totalPt = totalPt;
    this.useGroupId = useGroupId.value;
    this.mapRecallCount = recallCount;
    this.effects = effects;
  }

  addLvCfgs({ id, list }: M_TALENT_LV_CFG): void {
    for (const level of list) this.levels.set(`${id}_${level.lv.value}`, level);
  }

  getTalentCfgVo(id: number): TalentBaseCfgVo | null {
    return this.configs.get(id) ?? null;
  }

  /** Returns an empty group if the server hasn't sent it. */
  getGroupVo(groupId: number): TalentGroupVo {
    const group = this.groups.get(groupId) ?? new TalentGroupVo(groupId);
    this.groups.set(groupId, group);
    return group;
  }

  getTalentInfoVo(groupId: number, id: number): TalentInfoVo | null {
    return this.groups.get(groupId)?.talentDic.get(id) ?? null;
  }

  levelOf(groupId: number, id: number): number {
    return this.getTalentInfoVo(groupId, id)?.lv ?? 0;
  }

  getTypeTalentPt(groupId: number, type: number): number {
    return this.groups.get(groupId)?.typeUsedPt.get(type) ?? 0;
  }

  getRemainTalentPt(groupId: number): number {
    return this.totalPt - (this.groups.get(groupId)?.usedPt ?? 0);
  }

  isComplete(groupId: number, id: number): boolean {
    const talent = this.configs.get(id);
    return !!talent && this.levelOf(groupId, id) >= talent.maxLv;
  }

  /** A talent is unlocked if at least one of its parents is complete. */
  isUnlocked(groupId: number, { isRoot, parentId }: TalentBaseCfgVo): boolean {
    return isRoot || parentId.some((parent) => this.isComplete(groupId, parent));
  }

  /**
   * The layers of a tree, starting at the root. Talents are sorted like their parents, so that each one stands below
   * its own parent.
   */
  getTreeArrByType(type: number): number[][] {
    const root = [...this.configs.values()].find((talent) => talent.type === type && talent.isRoot);
    const layers: number[][] = [];
    const placed = new Set<number>();
    for (let layer = root ? [root.id] : []; layer.length; ) {
      layers.push(layer);
      for (const id of layer) placed.add(id);
      const children = new Set(layer.flatMap((id) => this.configs.get(id)?.childId ?? []));
      layer = [...children].filter((id) => this.configs.has(id) && !placed.has(id));
    }
    return layers;
  }

  /** Null until the server has sent it. */
  getLvCfg(id: number, level: number): TalentLvMsgVo | null {
    return this.levels.get(`${id}_${level}`) ?? null;
  }

  /** The effect of a talent at this level; null until the server has sent it. */
  valueAt(id: number, level: number): number | null {
    if (level === 0) return 0;
    const row = this.getLvCfg(id, level);
    return row && (row.data > 0 ? row.data : (row.attData[0]?.value ?? 0));
  }

  /** The player's total bonus for an effect, in hundredths of a percent. */
  bonusOf(effectType: number): number {
    return this.effects.find(({ type }) => type === effectType)?.value ?? 0;
  }

  /** Whether the current group has points left, and a talent to spend them on. */
  isShowTips(): boolean {
    const { useGroupId } = this;
    return (
      this.getRemainTalentPt(useGroupId) > 0 && [...this.configs.keys()].some((id) => !this.isComplete(useGroupId, id))
    );
  }
}
