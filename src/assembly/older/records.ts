/** What the services behind the club's server hold of the assembly. Nothing uses it yet. */
import { boolean, dateTime, integer, list, longInteger, type RecordOf, shape, text } from '../../runtime/record'

const registration = {
  MyCodigo: longInteger(),
  MyNome: text(),
  MyNumero: text(),
  MyNrFormulario: longInteger(),
  MyJaEntrou: dateTime(),
  MyJaVotou: dateTime(),
  MyCodigoBarras: text(),
  MySeccaoVoto: longInteger(),
  MyEstadoVoto: text(),
  MyPinEncrypted: text(),
  MyTelemovel: text(),
}

/** A registration, as the assembly's service takes it … */
export const PostInscricao = shape({ ...registration, MyInfo: text() })
/** … and as it gives it back. */
export const GetInscricaoByNumSocioResponse = shape({ ...registration, MyPergunta: text(), MyInfo: text() })
export const InscricaoWithQuestion = shape({ NumSocio: text(), Pin: text(), Questao: text() })

/** That a member has voted; for whom stands nowhere. */
export const PostVote = shape({ NumSocio: longInteger(), Nome: text(), Info: text() })

export const GetSendSMSResponse = shape({ Id: longInteger(), Message: text() })

export const PostAlteraTelemovelRequest = shape({ NumSocio: longInteger(), Bi: text(), NumTelemovel: text() })
export const PostAlteraTelemovelResponse = shape({
  Success: boolean(),
  ErrorCode: longInteger(),
  ErrorMessage: text(),
  ErrorMessageParameters: list(text()),
})

/** The code of a text message, digit by digit. */
export const Str_CodigoAssembleiaGeral = shape({
  Cod1: integer(),
  Cod2: integer(),
  Cod3: integer(),
  Cod4: integer(),
  Cod5: integer(),
  Cod6: integer(),
})
export type Str_CodigoAssembleiaGeral = RecordOf<typeof Str_CodigoAssembleiaGeral>
