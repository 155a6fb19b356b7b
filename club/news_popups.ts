/** How the loyalty programme introduces itself in the app. */
import { ApiV_versionZoltenGetIntro, ApiV_versionZoltenGetJoin, ZoltenCard } from '../src/common/pop_endpoints'
import { blank } from '../src/runtime/record'
import { answer } from './answers'
import { pictureOf } from './pictures'

answer(ApiV_versionZoltenGetIntro, () => ({
  Response: [
    blank(ZoltenCard, {
      Index: 1,
      Title: 'O seu cartão de sócio dá saldo',
      Body: 'Mostre o cartão Zolten nas 214 lojas parceiras e receba de volta entre 2 % e 10 % de cada compra.',
      ImageUrl: pictureOf('city', 40),
    }),
    blank(ZoltenCard, {
      Index: 2,
      Title: 'O saldo paga bilhetes e quotas',
      Body: 'Use-o no próximo jogo, na loja do clube ou nas quotas do mês. Não perde a validade durante um ano.',
      ImageUrl: pictureOf('stadium', 41),
    }),
  ],
}))

answer(ApiV_versionZoltenGetJoin, () => ({
  Response: [
    blank(ZoltenCard, {
      Index: 1,
      Title: 'Ainda não é sócio?',
      Body: 'Inscreva-se em cinco minutos. O cartão fica logo na carteira da aplicação.',
      ImageUrl: pictureOf('crowd', 42),
      actionText: 'Fazer-me sócio',
      actionUrl: '/site/pt-PT/loja/socios',
    }),
  ],
}))
