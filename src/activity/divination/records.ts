import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { DivineTicketMsgVo, DivineWinnerMsgVo, M_DIVINE_INFO, M_DIVINE_TICKET_UPDATE } from './messages';

/** What a divination can bring, a row of `divineAward`. */
export class DivineAwardVo {
  tid = 0;
  num = 0;
  /** In hundredths of a percent. */
  rate = 0;
}

export interface DivineTicketVo {
  /** Its slot, from 1. */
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

/** Divinations are made, then everybody waits for the number, then it is known. */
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
  /** By their slots. */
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
