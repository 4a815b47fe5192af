import type { CaoyunShipConf, CaoyunShipNet } from '../../net';
import { Status } from './Status';

/** A ship on the river, with the moment of its arrival on the local clock, in ms. */
export type Ship = CaoyunShipNet & { arrival: number };

const withArrival = (ship: CaoyunShipNet): Ship => Object.assign(ship, { arrival: Date.now() + ship.sailTime * 1000 });

/** The ships of all lanes, whether or not a screen shows them. */
export class ShipData {
  /** By quality, from 1 to 5. */
  static shipConf = new Map<number, CaoyunShipConf>();
  /** Most ships on a lane. */
  static shipMax = 0;
  /** By lane, from 1 on. */
  static data = new Map<number, Ship[]>();

  /** Colours for the names of the kinds, by quality. */
  static readonly colors: Readonly<Record<number, string>> = {
    1: '#2f6b28',
    2: '#23548f',
    3: '#6a2f9c',
    4: '#9a4d08',
    5: '#a82a20',
  };

  static GC_CAOYUN_SHIP_CONF(list: readonly CaoyunShipConf[], shipMax: number): void {
    ShipData.shipConf = new Map(list.map(kind => [kind.quality, kind]));
    ShipData.shipMax = shipMax;
  }

  static GC_CAOYUN_LIST(ind: number, list: readonly CaoyunShipNet[], isFirst: number): void {
    if (isFirst === 1) ShipData.data.clear();
    ShipData.data.set(ind, [...list.map(withArrival), ...ShipData.shipsOn(ind)]);
  }

  static GC_CAOYUN_ADD_SHIP(ind: number, ship: CaoyunShipNet): void {
    ShipData.data.set(ind, [...ShipData.shipsOn(ind), withArrival(ship)]);
  }

  static GC_CAOYUN_DALAO(id: readonly number[]): void {
    for (const ships of ShipData.data.values()) for (const ship of ships) if (id.includes(ship.id)) ship.status = Status.SALVAGED;
  }

  static disShip(ind: number, id: number): void {
    const ships = ShipData.data.get(ind);
    const index = ships?.findIndex(ship => ship.id === id) ?? -1;
    if (index >= 0) ships!.splice(index, 1);
  }

  static shipsOn(ind: number): readonly Ship[] {
    return ShipData.data.get(ind) ?? [];
  }

  /** Lets time pass for all ships, however long nobody has looked, and takes out those that have arrived. */
  static sail(): Ship[] {
    const arrived: Ship[] = [];
    for (const [ind, ships] of ShipData.data)
      for (const ship of [...ships]) {
        ship.sailTime = Math.max(Math.ceil((ship.arrival - Date.now()) / 1000), 0);
        if (ship.sailTime > 0) continue;
        ShipData.disShip(ind, ship.id);
        arrived.push(ship);
      }
    return arrived;
  }
}
