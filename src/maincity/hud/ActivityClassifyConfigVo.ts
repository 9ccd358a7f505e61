export interface ActivityClassifyRow {
  readonly id: number;
  readonly name?: string;
  readonly icon?: number;
}

/** A group of activities whose icons share one place in the column at the top right. */
export class ActivityClassifyConfigVo {
  classifyId = 0;
  name = '';
  /** The function whose picture is used for the group. With 0, it is the picture of the first member. */
  icon = 0;

  setData({ id, name = '', icon = 0 }: ActivityClassifyRow): void {
    this.classifyId = id;
    this.name = name;
    this.icon = icon;
  }
}
