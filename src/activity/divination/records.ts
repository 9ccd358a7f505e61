import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { DivineTicketMsgVo, DivineWinnerMsgVo, M_DIVINE_INFO, M_DIVINE_TICKET_UPDATE } from './messages';

/** An award of divination, a row of the table `divineAward`. */
export class DivineAwardVo {
  tid = 0;
  num = 0;
  /** The award's chance, in hundredths of a percent. */
  rate = 0;
}

export interface DivineTicketVo {
  /** The slot in which the ticket lies, from 1. */
  readonly index: number;
  /** One of `TicketState`. */
  readonly state: number;
  readonly num: number;
}

export interface DivineGiftInfoVo {
  readonly awardList: readonly PropBaseMsgVo[];
  readonly buyTime: number;
  readonly limitNum: number;
}

export type DivineWinnerVo = Pick<DivineWinnerMsgVo, 'playerName' | 'serverId' | 'time'>;

/** Players first divine, then wait for the draw, then see the winning number. */
export const DivinePhase = { DIVINING: 0, WAITING: 1, OPENED: 2 } as const;

const ticketOf = ({ index, state, num }: DivineTicketMsgVo): DivineTicketVo => {
  return { index: index.value, state: state.value, num };
};

export class DivineInfoVo {
  remainNum = 0;
  lotteryEndTime = 0;
  openTime = 0;
  winningNum = 0;
  /** One of `JoinAward`. */
  state = 0;
  /** Sorted by slot. */
  divineTickets: readonly DivineTicketVo[] = [];

  /** One of `DivinePhase`. */
  get phase(): number {
    const now = GameManager.getInstance().clientTime;
    if (now < this.lotteryEndTime) return DivinePhase.DIVINING;
    return now < this.openTime ? DivinePhase.WAITING : DivinePhase.OPENED;
  }

  setData(message: M_DIVINE_INFO): this {
    fillFrom(this, message);
    this.setTickets(message.divineTickets.map(ticketOf));
    return this;
  }

  updateTickets({ divineTicket }: M_DIVINE_TICKET_UPDATE): void {
    const ticket = ticketOf(divineTicket);
    this.setTickets([...this.divineTickets.filter(({ index }) => index !== ticket.index), ticket]);
    GameDispatcher.send(EventName.DIVINE_TICKET_UPDATE, ticket);
  }

  private setTickets(tickets: DivineTicketVo[]): void {
    this.divineTickets = tickets.sort((a, b) => a.index - b.index);
  }
}
