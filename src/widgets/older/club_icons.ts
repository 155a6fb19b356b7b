/**
 * What the club calls its icons, in its data too: each entry is the end of a class name, after "icon-". Nothing uses the
 * list yet: a screen names its picture with an `Icon`.
 */
export const ICONSNAME = {
  andebol: 'Andebol-01',
  arrow_Back: 'Arrow_Back-01',
  arrow_Forward: 'Arrow_Forward-01',
  basquetebol: 'Basquetebol-01',
  cartoes: 'Cartoes-01',
  check: 'Check-01',
  comentar: 'Comentar',
  cross: 'Cross-01',
  downloadJogos: 'DownloadJogos',
  estrelaOutline: 'EstrelaOutline',
  external_Link: 'External_Link-01',
  facebook: 'Facebook-01',
  filtros: 'Filtros-01',
  futebol: 'Futebol-01',
  galeria: 'Galeria-01',
  galeria_full: 'Galeria_full-01',
  globe: 'Globe-01',
  infoCircle: 'InfoCircle-01',
  instagram: 'Instagram-01',
  mail: 'Mail-01',
  matchCenter: 'MatchCenter-01',
  moreVertical: 'More-Vertical',
  news: 'News-01',
  newsWeb: 'NewsWeb-01',
  playApp: 'PlayApp-01',
  playApp_full: 'PlayApp_full-01',
  qMRblack: 'QMRblack',
  search: 'Search-01',
  socio: 'Socio-01',
  telephone: 'Telephone-01',
  tickets: 'Tickets-01',
  twitter: 'Twitter-01',
  youtube: 'Youtube-01',
} as const

/** The sizes of an icon: each entry is a class name with the height in pixels. */
export const ICONSSIZE = {
  md_12: 'md-12',
  md_14: 'md-14',
  md_16: 'md-16',
  md_18: 'md-18',
  md_20: 'md-20',
  md_24: 'md-24',
  md_32: 'md-32',
} as const
