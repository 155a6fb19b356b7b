/**
 * What supporters say about what they have bought, by kind of product. A line begins with the stars that were given;
 * "→" begins an answer to the line above.
 */
const shirts = `
5 O vermelho é mesmo este. Quem tem ombros largos deve pedir o tamanho acima?
→ Pedi o L em vez do M e assenta bem, até com camisola por baixo.
5 Tecido leve, não cola às costas nem em agosto.
4 Bonita, mas a gola é um pouco justa nos primeiros dias.
5 O nome saiu direitinho e não estalou depois de dez lavagens.
→ A quantos graus lavas?
→ A 30, sempre do avesso.
3 A cor é linda. Chegou com dois dias de atraso em relação ao prometido.
5 Ofereci à minha avó, que já não a tira para ver os jogos na televisão.
4 Podia ter um bolso para o cartão de sócio, mas isso já é pedir muito.
5 Número grande e bem visível do outro lado da bancada.
2 Encolheu na máquina de secar. A etiqueta avisava, a culpa foi minha.
→ Acontece a todos uma vez.
5 Comprei uma para cada um lá de casa. Agora ninguém sabe qual é a de quem.
4 O emblema é bordado, nota-se a diferença para a do ano passado.
5 Fica bem com tudo. Até fui trabalhar com ela na segunda-feira depois do dérbi.
1 Trouxe uma costura aberta na manga. Trocaram sem perguntas, mas esperei uma semana.
5 Veste bem em corpo de mulher, coisa que nem sempre acontece.
4 Gostava que houvesse mais tamanhos para os altos e magros.
5 Comprida o suficiente para não subir quando se levantam os braços. E levantam-se muitos.
5 A primeira que comprei com o meu nome. Aos 52 anos.
→ Nunca é tarde!
4 As riscas só se veem com luz de lado, de propósito. Gosto.
5 Chegou na véspera do jogo, passada a ferro e tudo.`

const knitted = `
5 Quente e macio. Não larga pelo nas camisolas.
4 Um bocadinho mais comprido e era perfeito.
5 Aguentou uma noite de chuva na bancada nascente sem se queixar.
→ E nós também.
5 A minha filha dorme com ele.
3 Bonito, mas pica um pouco no pescoço.
→ Lavado uma vez passa.
5 As cores batem certo com as da camisola, coisa rara.
4 Bem feito. Lavar à mão, que à máquina perde a forma.
5 Levei-o para a neve e toda a gente perguntou que clube era.
5 O meu pai tem um igual de 1987. Agora fazemos conjunto.
4 Chegou depressa e bem embrulhado, a tempo do aniversário.
2 Esperava uma malha mais grossa para janeiro.
5 Simples, sem frases. Era mesmo isto.`

const clothes = `
5 Uso-o todos os dias, com e sem jogo.
4 Confortável, mas largo. Quem está entre dois tamanhos deve escolher o menor.
→ Obrigado, foi o que fiz e ficou bem.
5 O fecho corre bem, mesmo de luvas.
5 Seca de um dia para o outro.
3 Gostava que a cor fosse a mesma depois de um ano.
4 O elástico não aperta. Bom para correr junto ao rio.
5 Boas costuras. Já passou por dois filhos e segue para o terceiro.
2 O tamanho 10 é de 8. Tive de trocar.
→ Connosco foi ao contrário, ficou grande.
5 Discreto, só o emblema ao peito. Levo-o para o escritório.
4 Quente sem pesar. Falta-lhe um bolso por dentro.
5 Igual ao dos jogadores, e eu com a mesma barriga de sempre.`

const babies = `
5 Saiu da maternidade já vestido a rigor.
5 Algodão macio e molas que não magoam.
4 Aos três meses já quase não servia. Peçam acima.
→ Aqui durou até aos cinco.
5 A prenda que fez chorar o avô.
5 Lavado vinte vezes e ainda vermelho.
4 Só falta a versão para o pai.`

const balls = `
5 Salta bem na relva e no alcatrão.
4 Veio um pouco vazia, tragam a bomba.
→ A minha também. Cheia ficou ótima.
5 Três meses de recreio e ainda está redonda.
3 As cores saem depressa em piso duro.
5 Peso certo. Já não quero outra para os sábados.
5 Pequena o bastante para jogar na sala, grande o bastante para partir um candeeiro.
4 Boa prenda para quem começa.`

const things = `
5 Ainda mais bonito ao vivo.
5 Chegou bem embalado, sem um risco.
4 Bom, mas esperava um pouco maior.
5 Ofereci ao meu chefe, que é do Vilarém. Usa-o às escondidas.
→ Já somos mais um.
5 Simples e bem feito, com o emblema no sítio certo.
3 Cumpre. Pelo preço esperava uma caixa.
5 Está comigo em todos os jogos e nunca perdemos em casa. Coincidência não é.
4 Comprei dois, um para usar e outro para guardar.
5 Resistiu a uma queda na escadaria do sector N12.
2 Demorou duas semanas a chegar aos Açores.
→ A nós, na Madeira, quatro dias.
5 Prenda certa para quem já tem tudo.
4 Podia haver em mais cores. Quero dizer, em mais vermelhos.`

const gifts = `
5 Quem recebe escolhe o tamanho. Acabaram-se as trocas.
5 Chegou por e-mail em dois minutos, na véspera de Natal, às onze da noite.
4 Dá para juntar dois na mesma compra.
→ E para usar com um voucher?
→ Dá, sim.`

/** Which of them fit a product, told by its first picture. */
const saidOf = [
  [/^shirt/, shirts],
  [/^(scarf|knitted|gloves)/, knitted],
  [/^(training|sweater|shorts|socks)/, clothes],
  [/^baby/, babies],
  [/^ball/, balls],
  [/^gift/, gifts],
  [/^/, things],
] as const

export interface Said {
  readonly stars: number
  readonly text: string
  readonly answers: readonly string[]
}

const read = (lines: string): Said[] =>
  lines
    .trim()
    .split(/\n(?=\d)/)
    .map(entry => {
      const [said = '', ...answers] = entry.split('\n→ ')
      return { stars: Number(said[0]), text: said.slice(2), answers }
    })

export const saidAbout = (picture: string): Said[] => read(saidOf.find(([kind]) => kind.test(picture))?.[1] ?? '')
