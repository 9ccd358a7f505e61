class Node {
  constructor(
    readonly cityId = 0,
    readonly posId = 0,
    readonly name = '',
    readonly x = 0,
    readonly y = 0,
  ) {}
}

/** What a search knows of one city. */
class NodeInfo {
  /** The hops from the start, which has 1; 0 where the search hasn't been. */
  index = 0;
  blocked = false;
  readonly childrens: NodeInfo[] = [];

  constructor(readonly node: Node) {}

  reset(): void {
    this.index = 0;
    this.blocked = false;
  }
}

interface CityGraph {
  readonly cityCfgList: readonly { cityId: number; cityPos: number; name: string; neighborCitys: readonly number[] }[];
  getBuildingPos(posId: number): { posX: number; posY: number } | null;
}

/** Routes from city to city, by the fewest hops. */
export class AStarCityPath {
  private readonly nodes = new Map<number, NodeInfo>();
  private readonly queue: NodeInfo[] = [];
  private readonly route: NodeInfo[] = [];

  /** Builds the graph, unless that has been done. */
  init(graph: CityGraph): this {
    if (this.nodes.size) return this;
    const cities = graph.cityCfgList.filter(({ neighborCitys }) => neighborCitys.length);
    for (const { cityId, cityPos, name } of cities) {
      const point = graph.getBuildingPos(cityPos);
      this.nodes.set(cityId, new NodeInfo(new Node(cityId, cityPos, name, point?.posX, point?.posY)));
    }
    for (const { cityId, neighborCitys } of cities) {
      this.nodes.get(cityId)?.childrens.push(...neighborCitys.flatMap((id) => this.nodes.get(id) ?? []));
    }
    return this;
  }

  reset(): void {
    for (const node of this.nodes.values()) node.reset();
  }

  setBlackedIds(cityIds?: readonly number[] | null): void {
    for (const id of cityIds ?? []) {
      const node = this.nodes.get(id);
      if (node) node.blocked = true;
    }
  }

  /** The start first; empty without a route. The list serves the next search too. */
  findPath(from: number, to: number, blocked: readonly number[] = []): readonly NodeInfo[] {
    const { route } = this;
    route.length = 0;
    if (blocked.includes(from) || blocked.includes(to)) return route;
    let step = this.spread(from, blocked, ({ node }) => node.cityId === to);
    while (step) {
      route.unshift(step);
      const { index } = step;
      if (index === 1) return route;
      step = step.childrens.find((neighbour) => neighbour.index === index - 1) ?? null;
    }
    route.length = 0;
    return route;
  }

  findNearBlacked(cityId: number, blocked?: readonly number[] | null): NodeInfo | null {
    return blocked?.length ? this.spread(cityId, blocked, (node) => node.blocked) : null;
  }

  /** Labels the cities ring by ring up to the first that is sought, and passes through none that is blocked. */
  private spread(from: number, blocked: readonly number[], isSought: (node: NodeInfo) => boolean): NodeInfo | null {
    const start = this.nodes.get(from);
    if (!start) return null;
    const { queue } = this;
    this.reset();
    this.setBlackedIds(blocked);
    start.index = 1;
    queue.length = 0;
    queue.push(start);
    for (const city of queue) {
      if (isSought(city)) return city;
      for (const neighbour of city.childrens) {
        if (neighbour.index || (neighbour.blocked && !isSought(neighbour))) continue;
        neighbour.index = city.index + 1;
        queue.push(neighbour);
      }
    }
    return null;
  }
}

export const cityAStar = new AStarCityPath();
