// The beginning of a French table: no phone gets it yet, and no screen asks for these texts.
export const lang: Readonly<Record<string, string>> = {
  首页: "Page d'accueil",
  经纪人: 'Courtier',
  指标: 'Indice',
  我的: 'Mon',
}
