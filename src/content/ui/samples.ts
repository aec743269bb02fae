// What the gallery opens each panel with.
export default {
  'prefabs/CommonDialog': { content: '此操作会删除缓存的更新文件并重新下载，是否继续？' },
  'prefabs/CommonDialogTip': { content: '当前版本过低，\n请到应用商店下载最新版本！' },
  'prefabs/CommonTip': { text: '金币不足！' },
  'prefabs/SettingPanel': {},
};
