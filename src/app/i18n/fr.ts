// The French texts, each under the Chinese text that a screen asks for.
export const lang: Readonly<Record<string, string>> = {
  首页: "Page d'accueil",
  经纪人: 'Courtier',
  指标: 'Indice',
  我的: 'Mon',
}
