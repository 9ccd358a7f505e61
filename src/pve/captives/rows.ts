/** The system parameter with the id of the item that pays for a second attempt. */
export const SECOND_ATTEMPT_PARAM = 38401;

/** The id of a row of `cityHeroChat`, divided by 100. */
export const ChatGroup = { PERSUADE: 1, JOIN: 2, REFUSE: 3, RELEASE: 4 } as const;

export interface ChatRow {
  readonly chatWord: string;
}

export class CityHeroChatVo {
  id = 0;
  chatWord = '';

  get group(): number {
    return Math.floor(this.id / 100);
  }

  parseData(id: number, { chatWord }: ChatRow): this {
    return Object.assign(this, { id, chatWord });
  }
}

/** A row of the table `capitalateItem`. */
export interface WineRow {
  readonly tID: number;
  /** What each cup adds to the chance, in hundredths of a percent. */
  readonly addValue: number;
  readonly useMaxCount: number;
  /** The highest quality of captives who accept this wine. */
  readonly quality: number;
}

export class CapitalateItemCfgVo implements WineRow {
  id = 0;
  tID = 0;
  addValue = 0;
  useMaxCount = 0;
  quality = 0;

  parseCfg(id: number, row: WineRow): this {
    return Object.assign(this, row, { id });
  }
}
