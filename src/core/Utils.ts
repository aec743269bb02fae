// The helpers that every part of the game uses, under one name: `Utils.getRootModel('DataMgr')`.
export * as Utils from './helpers';
