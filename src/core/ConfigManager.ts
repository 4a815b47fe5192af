import { MassLoader } from './MassLoader';

/** A row: cells at fixed places, each an object whose one member is named after its column. */
export type Row = Record<string, any>[];

/** The tables of the city economy and the advisors. The row of record n stands at n - 1. */
export class ConfigManager {
  static stragegyConfig: { title: string; content: string }[];
  static businessTechList: any[][];
  static epochList: Row[];
  static buildList: Row[];
  static popList: Row[];
  static armyList: Row[];
  static moduleList: Row[];
  static attrList: Row[];
  static attrDefine: Row[];
  static loveAttr: Row[];
  static attrCalcu: Row[];
  static zdlShowList: Row[];
  static staffPlace: Row[];
  static staffClass: Row[];
  static staffBonds: Row[];
  static staffList: Row[];

  static init(): void {
    const data = MassLoader.getRes('data.bytes');
    ConfigManager.stragegyConfig = data.gonglue;
    ConfigManager.businessTechList = data.businessTechList;
    ConfigManager.epochList = data.epochList;
    ConfigManager.buildList = data.buildList;
    ConfigManager.popList = data.popList;
    ConfigManager.armyList = data.armyList;
    ConfigManager.moduleList = data.moduleList;
    ConfigManager.attrList = data.attrList;
    ConfigManager.attrDefine = data.attrDefine;
    ConfigManager.loveAttr = data.loveAttr;
    ConfigManager.attrCalcu = data.attrCalcu;
    ConfigManager.zdlShowList = data.zdlShowList;
    ConfigManager.staffPlace = data.staffPlace;
    ConfigManager.staffClass = data.staffClass;
    ConfigManager.staffBonds = data.staffBonds;
    ConfigManager.staffList = data.staffList;
    console.log('------配置初始化');
  }
}
