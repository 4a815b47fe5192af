import { LangManager } from '../../../core';

/** The stages of the championship, by their numbers. */
export const CLOSED = 0;
export const PREPARATION = 1;
const stageNames = ['尚未开启', '备战期', '128强', '64强', '32强', '16强', '8强', '4强', '决赛', '活动结束'];

/** What a stage goes through, from 1 on. */
export const PREPARING = 1;
export const BETTING = 2;
export const FIGHTING = 3;
const roundNames = ['', '准备阶段', '竞猜阶段', '战斗阶段', '展示阶段'];

export const getStateName = (stage: number): string => stageNames[stage] ?? '';
export const getRoundName = (phase: number): string => LangManager.getLang(roundNames[phase] ?? '');
