import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { HousekeeperStates, HousekeeperType, Manner } from './HousekeeperType';
import type { HousekeeperMsgVo, HousekeeperSettingBackMsgVo } from './messages';

const FUNCTIONS: Readonly<Record<number, number>> = {
  [HousekeeperType.BUILD]: SystemIconID.HOUSEKEEPER_BUILD,
  [HousekeeperType.RESEARCH]: SystemIconID.HOUSEKEEPER_RESEARCH,
  [HousekeeperType.RECRUIT]: SystemIconID.HOUSEKEEPER_RECRUIT,
};

/** A project that the player has chosen: a kind of building, a science or a barracks. */
export interface HousekeeperSettingVo {
  readonly id: number;
  readonly manner: number;
}

/** A project that the player can choose, with his choice until it is sent. */
export interface HousekeeperSelectVo {
  readonly typeId: number;
  readonly projectId: number;
  /** The building that represents the project; 0 for other kinds of work. */
  readonly buildId: number;
  isSelect: boolean;
  manner: number;
}

/** One kind of the housekeeper's work, and its settings. */
export class HousekeeperTypeVo {
  isOpen = false;
  isPause = true;
  remianTimes = 0;
  remianBuyTimes = 0;
  idDic = new Map<number, HousekeeperSettingVo>();

  constructor(public typeId: number = HousekeeperType.BUILD) {}

  /** One of `SystemIconID`. */
  get systemId(): number {
    return FUNCTIONS[this.typeId];
  }

  get isRunning(): boolean {
    return this.isOpen && !this.isPause;
  }

  paraseData({ type, states, remianTimes, remianBuyTimes, settingList }: HousekeeperMsgVo): void {
    this.typeId = type.value;
    this.setStates(states.value);
    this.remianTimes = remianTimes.value;
    this.remianBuyTimes = remianBuyTimes.value;
    this.updateList(settingList);
  }

  setStates(states: number): void {
    this.isPause = states === HousekeeperStates.PAUSED;
  }

  updateList(list: readonly HousekeeperSettingBackMsgVo[]): void {
    this.idDic = new Map(list.map(({ id, manner }) => [id.value, { id: id.value, manner: manner.value }]));
  }

  getIdList(): number[] {
    return [...this.idDic.keys()].sort((a, b) => a - b);
  }

  getCurIdIsSelect(projectId: number): boolean {
    return this.idDic.has(projectId);
  }

  getCurIdMannerType(projectId: number): number {
    return this.idDic.get(projectId)?.manner ?? Manner.ONE;
  }

  /** Returns whether `isOpen` has changed. */
  updateIsOpen(): boolean {
    const before = this.isOpen;
    this.isOpen = SystemOpenManager.getInstance().isSystempOpen(this.systemId);
    return this.isOpen !== before;
  }
}
