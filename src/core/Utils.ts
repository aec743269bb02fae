// Helpers for all parts of the game, under one name: `Utils.getRootModel('DataMgr')`.
export * as Utils from './helpers';
