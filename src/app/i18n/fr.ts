// A draft: no phone gets French yet, and no screen uses these texts.
export const lang: Readonly<Record<string, string>> = {
  首页: "Page d'accueil",
  经纪人: 'Courtier',
  指标: 'Indice',
  我的: 'Mon',
}
