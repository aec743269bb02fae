// What the gallery shows of this bundle.
export default {
  'yinsi/Launcher': {},
  'yinsi/yinsi_tishi': {},
  'yinsi/yinsi_neizhi': {},
};
