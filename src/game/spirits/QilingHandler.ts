import { handle, listen } from '../../net';
import { HeroMainPanel } from '../hero/HeroMainPanel';
import { QiLingPanel } from './QiLingPanel';
import { QiLingSelectPanel } from './QiLingSelectPanel';
import { ZhuLingPanel } from './ZhuLingPanel';

const panel = QiLingPanel.instance;

/** The player may have gone on to another hero before the answer came. */
const isShown = (heroIndex: number) => heroIndex === HeroMainPanel.instance.herIndex;

listen('HeroHandler', {
  GC_HERO_EQUIP_QUERY: (_id, index, equips, _fuwens, _grid, _levels, spirits) =>
    void (isShown(index) && panel.GC_HERO_EQUIP_QUERY(equips, spirits)),
  GC_HERO_EQUIP_PUTON: (_id, index, equip, _level, spirits) => void (isShown(index) && panel.GC_HERO_EQUIP_PUTON(equip, spirits)),
  GC_HERO_EQUIP_PUTOFF: (_id, index, slot) => void (isShown(index) && panel.GC_HERO_EQUIP_PUTOFF(slot)),
});

handle('HeroHandler', {
  GC_QILING_PUT(_id, index, subType, pos, spirits): void {
    panel.setSpirit(index, subType, pos, spirits);
    QiLingSelectPanel.instance.GC_QILING_PUT();
  },
  GC_QILING_UP_QUERY: (...terms) => ZhuLingPanel.instance.GC_QILING_UP_QUERY(...terms),
  GC_QILING_UP_DO(_id, index, subType, pos, items, spirit): void {
    panel.setSpirit(index, subType, pos, [spirit]);
    ZhuLingPanel.instance.GC_QILING_UP_DO(index, subType, pos, items, spirit);
  },
  // Supreme levels have no screen of their own.
  GC_ZHIZUN_UP_QUERY: () => {},
  GC_ZHIZUN_UP_DO: (_id, index, subType, equip) => panel.GC_ZHIZUN_UP_DO(index, subType, equip),
});
