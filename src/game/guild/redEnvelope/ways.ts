/*
 * Gives ways to open three envelope panels with ready-made arguments, the third with an envelope
 * built here.
 */
import { Hero } from '../../../core';
import { RoleBase, UnionRedBagNet } from '../../../net';
import { FRedEnvelopePanel } from './FRedEnvelopePanel';
import { NewRedBagPanel } from './NewRedBagPanel';
import { RedEnvelopeDescPanel } from './RedEnvelopeDescPanel';

/**
 * Builds a new envelope on each call, with a copy of the hero's role, so that setting fields on it
 * leaves Hero.roleBase alone.
 */
const envelope = () => Object.assign(new UnionRedBagNet(), { id: 1, roleBase: Object.assign(new RoleBase(), Hero.roleBase) });

export default {
  'FRedEnvelopePanel:send': () => FRedEnvelopePanel.instance.show(FRedEnvelopePanel.YUANBAO),
  RedEnvelopeDescPanel: () => RedEnvelopeDescPanel.instance.show(1),
  NewRedBagPanel: () => NewRedBagPanel.instance.GC_UNION_REDBAG_NEW(envelope()),
};
