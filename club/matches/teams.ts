/** The eighteen teams of the league. */
import { crestOf, type Drawing } from '../common/crests'

export interface Team {
  /** At the provider of sports data. */
  readonly id: string
  readonly name: string
  readonly shortName: string
  readonly color: string
  /** The address of its picture. */
  readonly crest: string
}

function team(number: number, shortName: string, name: string, color: string, drawing: Drawing): Team {
  return { id: `sr:competitor:${number}`, name, shortName, color, crest: crestOf(shortName, color, drawing) }
}

export const quelmar = team(7100, 'Quelmar', 'QM Quelmar', '#c30000', 'beam')

/** In the order in which Quelmar meets them. */
export const opponents = {
  montefoz: team(7101, 'Montefoz', 'Clube Montefoz', '#1d4e89', 'disc'),
  ribadouca: team(7102, 'Ribadouça', 'União de Ribadouça', '#e07a1f', 'shield'),
  oliqueira: team(7103, 'Oliqueira', 'Oliqueira Futebol Clube', '#5a7d2a', 'shield'),
  arcozelha: team(7104, 'Arcozelha', 'Grupo Arcozelha', '#6b3fa0', 'square'),
  valeCerdo: team(7105, 'Vale Cerdo', 'Desportivo de Vale Cerdo', '#222222', 'disc'),
  lagomar: team(7106, 'Lagomar', 'Clube Naval Lagomar', '#0f7c8a', 'diamond'),
  torrebela: team(7107, 'Torrebela', 'Sociedade Torrebela', '#8a5a1f', 'square'),
  vilanova: team(7108, 'Vilanova', 'Vilanova da Costa', '#20639b', 'shield'),
  cerzeda: team(7109, 'Cerzeda', 'Cerzeda Atlético', '#b5338a', 'disc'),
  penhavela: team(7110, 'Penhavela', 'União Penhavela', '#3c6e47', 'square'),
  fontarem: team(7111, 'Fontarém', 'Clube de Fontarém', '#2b9eb3', 'disc'),
  serra: team(7112, 'Atl. Serra', 'Atlético da Serra', '#444b6e', 'diamond'),
  portazul: team(7113, 'Portazul', 'Portazul Sport', '#0b4fd6', 'shield'),
  castroLuzim: team(7114, 'Castro Luzim', 'Castro Luzim Futebol', '#a23b12', 'diamond'),
  vilarem: team(7115, 'Vilarém', 'União de Vilarém', '#1f5c4a', 'diamond'),
  moinhal: team(7116, 'Moinhal', 'Grupo do Moinhal', '#7a7a1f', 'disc'),
  serralume: team(7117, 'Serralume', 'Serralume Desportivo', '#d1495b', 'square'),
}

export const teams: readonly Team[] = [quelmar, ...Object.values(opponents)]
