import { LangManager, RoleAttr } from '../../core';
import type { Attr, PetTujian } from '../../net';

export const ownedOf = ({ petList }: PetTujian) => petList.filter(({ status }) => status === 1).length;
/** All gods of the set are there. */
export const isActive = (set: PetTujian) => ownedOf(set) === set.petList.length;
/** As high as the god with the fewest stars. */
export const levelOf = ({ petList }: PetTujian) => Math.min(...petList.map(({ star }) => star));

export const attrsText = (attrs: readonly Attr[]) =>
  attrs.map(({ key, value }) => `${RoleAttr.getAttrNameByKey(key)}+${RoleAttr.formatAttrValue(key, value)}`).join('  ');

export const nameOf = ({ name }: PetTujian) => LangManager.getLang(name);
