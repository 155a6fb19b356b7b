/** What the club's newsroom wrote in the last year, beside the matches. */
import { lists } from '../../src/assembly/lists'
import type { Titles } from '../common/in_language'
import { type Photo, pictureFor } from '../common/pictures'
import type { Story, Told } from './story'

interface Entry {
  readonly id: string
  /** How many days ago it was published; today's stories count in hours. */
  readonly days: number
  readonly hours?: number
  readonly title: Titles
  readonly picture: Photo
  readonly isMostRead?: boolean
}

/** The newest are translated; the older ones stay as they were written. */
type Feature = Entry & Told

const candidates = (word: string) =>
  `<ul>${lists.map(({ letter, name, head }) => `<li>${word} ${letter}: ${name}, ${head}</li>`).join('')}</ul>`

const written: readonly Feature[] = [
  {
    id: 'selas-2030',
    days: 0,
    hours: 2,
    title: ['Duarte Selas renova até 2030', 'Duarte Selas signs until 2030', 'Duarte Selas renueva hasta 2030'],
    intro: [
      'O médio formado na academia assinou com a família na sala e a camisola 8 em cima da mesa.',
      'The midfielder came through the academy. He signed with his family in the room and the number 8 shirt on the table.',
      'El centrocampista formado en la cantera firmó con la familia en la sala y la camiseta 8 sobre la mesa.',
    ],
    text: [
      [
        'Duarte Selas chegou ao Quelmar com nove anos, numa bicicleta emprestada e com as botas do irmão. Dezasseis anos depois, tem 143 jogos pela equipa principal e mais quatro épocas de contrato pela frente.',
        'Duarte Selas came to Quelmar at the age of nine, on a borrowed bike and in his brother’s boots. Sixteen years on, he has played 143 games for the first team and has four more seasons ahead of him.',
        'Duarte Selas llegó al Quelmar con nueve años, en una bici prestada y con las botas de su hermano. Dieciséis años después, suma 143 partidos con el primer equipo y le quedan cuatro temporadas más de contrato.',
      ],
      [
        '«Houve outras propostas, não vou dizer que não», contou o médio. «Mas de minha casa vejo o farol, e do relvado também. Não é toda a gente que pode dizer isto do seu trabalho.»',
        '“There were other offers, I won’t pretend there weren’t,” he said. “But I can see the lighthouse from home, and I can see it from the pitch. Not everyone can say that about their job.”',
        '«Hubo otras ofertas, no voy a decir que no», contó el centrocampista. «Pero desde mi casa veo el faro, y desde el césped también. No todo el mundo puede decir eso de su trabajo.»',
      ],
      [
        '<blockquote>O Duarte é o que a academia promete aos miúdos: que isto é possível.</blockquote>',
        '<blockquote>Duarte is what the academy promises the kids: that it can be done.</blockquote>',
        '<blockquote>Duarte es lo que la cantera promete a los chavales: que se puede.</blockquote>',
      ],
      [
        'A presidente, Leonor Sarmento, lembrou que é o sexto jogador da formação a renovar esta época. A camisola 8 com o ano da renovação está à venda a partir de amanhã na <a href="/pt-PT/loja/produtos">loja do clube</a>.',
        'The president, Leonor Sarmento, pointed out that he is the sixth academy player to sign a new contract this season. The number 8 shirt with the year 2030 goes on sale tomorrow in the <a href="/en-US/loja/produtos">club store</a>.',
        'La presidenta, Leonor Sarmento, recordó que es el sexto canterano que renueva esta temporada. La camiseta 8 con el año de la renovación sale a la venta mañana en la <a href="/es-ES/loja/produtos">tienda del club</a>.',
      ],
    ],
    picture: 'red-shirt-on-a-hook',
    isMostRead: true,
  },
  {
    id: 'assembleia-voto',
    days: 2,
    title: [
      'Assembleia geral: vota até domingo, às 20h',
      'General assembly: vote by Sunday, 8 pm',
      'Asamblea general: vota hasta el domingo a las 20 h',
    ],
    intro: [
      'Há três listas para a nova direção. Os sócios com as quotas em dia inscrevem-se e votam na aplicação.',
      'Three lists are standing for the new board. Members who are up to date with their fees register and vote in the app.',
      'Hay tres listas para la nueva directiva. Los socios al día con las cuotas se inscriben y votan en la app.',
    ],
    text: [
      [candidates('Lista'), candidates('List'), candidates('Lista')],
      [
        'Para votar são precisos o número de sócio, um documento de identificação e o telemóvel que está na ficha. O voto é secreto e não pode ser alterado depois de entregue.',
        'To vote you need your member number, an identity document and the mobile phone that the club has on file. The vote is secret, and you can’t change it once it is cast.',
        'Para votar necesitas tu número de socio, un documento de identidad y el móvil que consta en tu ficha. El voto es secreto y no se puede cambiar una vez emitido.',
      ],
      [
        'Os programas das listas podem ser lidos na secretaria e no site do clube. Os resultados saem no domingo, às 21h30, no auditório.',
        'You can read what each list stands for at the club’s office or on its website. The results come out on Sunday at 9.30 pm, in the auditorium.',
        'Los programas de las listas se pueden leer en la secretaría y en la web del club. Los resultados salen el domingo a las 21:30, en el auditorio.',
      ],
      [
        'Quem preferir vota em pessoa no pavilhão, no sábado e no domingo, entre as 10h00 e as 20h00.',
        'If you would rather vote in person, come to the sports hall on Saturday or Sunday, between 10 am and 8 pm.',
        'Quien lo prefiera puede votar en persona en el pabellón, el sábado y el domingo, de 10:00 a 20:00.',
      ],
    ],
    picture: 'microphones-on-the-press-table',
    isMostRead: true,
  },
  {
    id: 'transportes-jogo',
    days: 1,
    title: [
      'Como chegar ao estádio sem levar o carro',
      'How to reach the stadium without your car',
      'Cómo llegar al estadio sin coche',
    ],
    intro: [
      'Há comboios de vinte em vinte minutos, um barco da outra margem e lugar para 400 bicicletas.',
      'There is a train every twenty minutes, a ferry from across the river and room for 400 bikes.',
      'Hay trenes cada veinte minutos, un barco desde la otra orilla y sitio para 400 bicicletas.',
    ],
    text: [
      [
        'O parque poente está fechado para obras até ao fim do mês. Em dias de jogo, a linha da costa tem comboios extraordinários desde três horas antes do apito inicial e até uma hora e meia depois do fim.',
        'The west car park is closed for building work until the end of the month. On match days, extra trains run on the coast line from three hours before kick-off until an hour and a half after the final whistle.',
        'El aparcamiento oeste está cerrado por obras hasta final de mes. Los días de partido, la línea de la costa tiene trenes especiales desde tres horas antes del inicio hasta una hora y media después del final.',
      ],
      [
        'O barco da outra margem faz a travessia de meia em meia hora e é gratuito para quem mostrar o bilhete ou o cartão de sócio. As bicicletas ficam guardadas junto à porta 7.',
        'The ferry crosses every half hour, and it is free if you show your ticket or member card. You can leave your bike by gate 7, where someone keeps an eye on it.',
        'El barco cruza cada media hora y es gratis si enseñas la entrada o el carné de socio. Las bicicletas se quedan vigiladas junto a la puerta 7.',
      ],
    ],
    picture: 'harbour-and-lighthouse-at-dusk',
  },
  {
    id: 'captacoes-raparigas',
    days: 2,
    title: ['Captações para raparigas no sábado', 'Open trials for girls on Saturday', 'Pruebas para chicas el sábado'],
    intro: [
      'Dos oito aos quinze anos, sem inscrição prévia. Basta trazer sapatilhas e um adulto.',
      'For ages eight to fifteen, with no need to sign up. Just bring trainers and a grown-up.',
      'De ocho a quince años, sin inscripción previa. Basta con traer zapatillas y un adulto.',
    ],
    text: [
      [
        'A academia abre as portas às nove e meia, no campo 2. Haverá exercícios por idades, um jogo no fim e lanche para todas.',
        'The academy opens its doors at half past nine, on pitch 2. There are drills for each age group, a game at the end and a snack for everyone.',
        'La cantera abre sus puertas a las nueve y media, en el campo 2. Habrá ejercicios por edades, un partido al final y merienda para todas.',
      ],
      [
        'Matilde Ramires e mais quatro jogadoras da equipa principal vão orientar os grupos. «A mim ninguém me perguntou se jogava bem. Perguntaram-me se queria jogar», lembra a avançada.',
        'Matilde Ramires and four more first-team players will lead the groups. “Nobody asked me if I was any good. They asked me if I wanted to play,” the striker remembers.',
        'Matilde Ramires y otras cuatro jugadoras del primer equipo dirigirán los grupos. «A mí nadie me preguntó si jugaba bien. Me preguntaron si quería jugar», recuerda la delantera.',
      ],
    ],
    picture: 'small-boots-in-a-row',
  },
  {
    id: 'sub15-torneio',
    days: 3,
    title: [
      'Sub-15 ganham o torneio da serra',
      'Under-15s win the mountain cup',
      'Los sub-15 ganan el torneo de la sierra',
    ],
    intro: [
      'Quatro jogos, quatro vitórias e um autocarro a cantar até casa.',
      'Four games, four wins and a coach that sang all the way home.',
      'Cuatro partidos, cuatro victorias y un autobús cantando hasta casa.',
    ],
    text: [
      [
        'Na final, os miúdos de Telma Guedes estiveram a perder até dez minutos do fim. Marcou Afonso Lapa, duas vezes, e o guarda-redes Martim defendeu um penálti com a cara. Está bem e já anda a mostrar a fotografia.',
        'In the final, Telma Guedes’ youngsters were behind until ten minutes from the end. Afonso Lapa scored, twice, and goalkeeper Martim saved a penalty with his face. He is fine, and already showing everyone the photo.',
        'En la final, los chavales de Telma Guedes fueron perdiendo hasta diez minutos del final. Marcó Afonso Lapa, dos veces, y el portero Martim paró un penalti con la cara. Está bien y ya anda enseñando la foto.',
      ],
    ],
    picture: 'corner-flag-in-the-wind',
  },
  {
    id: 'penedo-300',
    days: 4,
    title: [
      'Rui Penedo, trezentas vezes Quelmar',
      'Rui Penedo: 300 games for Quelmar',
      'Rui Penedo, 300 veces Quelmar',
    ],
    intro: [
      'O capitão chega esta semana aos trezentos jogos. Só três homens vestiram mais vezes esta camisola.',
      'The captain reaches 300 games this week. Only three men have worn this shirt more often.',
      'El capitán llega esta semana a los trescientos partidos. Solo tres hombres han vestido más veces esta camiseta.',
    ],
    text: [
      [
        'Estreou-se numa tarde de chuva, a doze minutos do fim, e a primeira coisa que fez foi um passe para fora. «O mister disse-me: já está, agora só pode melhorar», ri-se.',
        'He made his debut on a rainy afternoon, with twelve minutes to go, and the first thing he did was pass the ball into touch. “The gaffer told me: that’s done, it can only get better now,” he laughs.',
        'Debutó una tarde de lluvia, a doce minutos del final, y lo primero que hizo fue un pase fuera. «El míster me dijo: ya está, ahora solo puede ir a mejor», se ríe.',
      ],
      [
        'Catorze épocas depois, Rui Penedo tem duas taças, quarenta golos, quase todos de cabeça, e uma regra para os mais novos: cumprimentar primeiro a senhora da rouparia e só depois o treinador.',
        'Fourteen seasons later, Rui Penedo has two cups, forty goals, nearly all of them headers, and one rule for the youngsters: say good morning to the kit lady first, and only then to the coach.',
        'Catorce temporadas después, Rui Penedo tiene dos copas, cuarenta goles, casi todos de cabeza, y una regla para los más jóvenes: saludar primero a la señora de la lavandería y solo después al entrenador.',
      ],
      [
        'Antes do próximo jogo em casa recebe uma camisola assinada por todos os capitães vivos do clube.',
        'Before the next home game he will be given a shirt signed by every living captain of the club.',
        'Antes del próximo partido en casa recibirá una camiseta firmada por todos los capitanes vivos del club.',
      ],
    ],
    picture: 'red-shirt-back-for-a-number',
    isMostRead: true,
  },
  {
    id: 'zolten-padarias',
    days: 5,
    title: [
      'Cinco padarias novas no cartão Zolten',
      'Five new bakeries join the Zolten card',
      'Cinco panaderías nuevas en la tarjeta Zolten',
    ],
    intro: [
      'O pequeno-almoço de domingo passa a dar saldo. A lista completa está na rede de parceiros.',
      'Sunday breakfast now earns you credit. The full list is among the partners in the app.',
      'El desayuno del domingo ahora da saldo. La lista completa está en la red de comercios.',
    ],
    text: [
      [
        'Com as cinco casas que aderiram esta semana, o cartão Zolten passa a ter 214 parceiros. Uns descontam logo na conta, outros devolvem 5 % ou 10 % em saldo, que pode ser usado em bilhetes, quotas e na loja do clube.',
        'With the five that joined this week, the Zolten card now has 214 partners. Some take money off at the till, others give you 5% or 10% back in credit, which you can spend on tickets, membership fees and in the club store.',
        'Con las cinco que se han sumado esta semana, la tarjeta Zolten ya tiene 214 comercios asociados. Unos descuentan al momento, otros devuelven un 5 % o un 10 % en saldo, que puedes usar en entradas, cuotas y en la tienda del club.',
      ],
      [
        'No último mês, os sócios juntaram 18 400 euros de saldo. O parceiro mais visitado continua a ser o Cinema Farol.',
        'Last month, members earned 18,400 euros of credit. The most popular partner is still Cinema Farol.',
        'El mes pasado, los socios acumularon 18 400 euros de saldo. El comercio más visitado sigue siendo el Cinema Farol.',
      ],
    ],
    picture: 'ticket-and-coffee',
  },
  {
    id: 'resende-entrevista',
    days: 8,
    title: [
      'Simão Resende: «Um guarda-redes vive de memória curta»',
      'Simão Resende: “A goalkeeper needs a short memory”',
      'Simão Resende: «Un portero vive de la mala memoria»',
    ],
    intro: 'Com seis jogos sem sofrer golos esta época, o guardião fala de luvas, de penáltis e do mar.',
    text: [
      '<h3>Lembra-se do último golo que sofreu?</h3>',
      'Lembro-me da bola a sair do pé dele e depois de a ir buscar. O meio já apaguei. Um guarda-redes vive de memória curta, senão não dorme.',
      '<h3>O que faz nas manhãs de jogo?</h3>',
      'Vou ao paredão ver as ondas. São todas diferentes e chegam todas. É parecido com os cruzamentos.',
      '<h3>E os penáltis?</h3>',
      'Não há segredo. Estudo, escolho um lado e acredito nele como se fosse verdade.',
    ],
    picture: 'gloves-by-the-post',
  },
  {
    id: 'relvado-inverno',
    days: 10,
    title: ['O relvado também dorme a sesta', 'Even the pitch takes a nap', 'El césped también duerme la siesta'],
    intro: 'Lâmpadas, cobertores e silêncio: assim se trata da relva em janeiro.',
    text: [
      'Entre as duas e as quatro da tarde ninguém pisa o campo principal. É quando a equipa do senhor Abílio liga as lâmpadas que dão à Bancada Sul o sol que lhe falta no inverno.',
      '«A relva é como as pessoas: precisa de luz, de água e de que a deixem em paz», explica o jardineiro, que trata dela há 31 anos.',
    ],
    picture: 'corner-flag-in-the-wind',
  },
  {
    id: 'escolas-visita',
    days: 12,
    title: [
      'Quarenta turmas no estádio até à Páscoa',
      'Forty school classes visit the stadium',
      'Cuarenta clases visitan el estadio',
    ],
    intro: 'Começaram as visitas de escola. A pergunta mais feita: onde é que os jogadores fazem chichi?',
    text: [
      'As visitas passam pelo balneário, pelo museu e pelo túnel, e acabam com um remate à baliza norte. As escolas da região não pagam.',
      'Há ainda vagas para março. A marcação faz-se pelo telefone da secretaria.',
    ],
    picture: 'tunnel-to-the-pitch',
  },
  {
    id: 'lameira-lesao',
    days: 15,
    title: [
      'Ivo Lameira volta a treinar com o grupo',
      'Ivo Lameira back in full training',
      'Ivo Lameira vuelve a entrenar con el grupo',
    ],
    intro: 'O avançado recuperou da entorse no tornozelo direito e está às ordens do treinador.',
    text: [
      'Lameira fez todo o treino desta manhã, a primeira vez em cinco dias, e ainda ficou a bater livres. O departamento médico dá-o como apto.',
      'Fora continua Nuno Carvalhal, que deve voltar à corrida no início do próximo mês.',
    ],
    picture: 'boots-on-the-bench',
  },
  {
    id: 'cachecol-mar',
    days: 19,
    title: [
      'Um cachecol feito de redes de pesca',
      'A scarf made from old fishing nets',
      'Una bufanda hecha con redes de pesca',
    ],
    intro: 'A nova edição do cachecol Farol usa fio de redes recolhidas no porto. São 1912 exemplares.',
    text: [
      'Foram precisas duas toneladas de redes velhas, que os pescadores entregaram ao longo do verão. O fio é feito numa tecelagem da serra e cada cachecol traz o nome do barco de onde veio a rede.',
      'Parte do valor vai para a escola de vela. À venda na <a href="/pt-PT/loja/produtos">loja do clube</a> e no quiosque da porta 3.',
    ],
    picture: 'scarf-on-an-empty-seat',
  },
  {
    id: 'feminino-lider',
    days: 23,
    title: ['Equipa feminina passa para a frente', 'Women’s team go top', 'El equipo femenino, líder'],
    intro: 'Vitória por 3–1 em Montefoz, com dois golos de Matilde Ramires, e primeiro lugar isolado.',
    text: [
      'O jogo começou mal, com um golo sofrido aos quatro minutos, e mudou com a entrada de Joana Freixo ao intervalo. Ramires empatou de cabeça, voltou a marcar de livre e ofereceu o terceiro.',
      'Faltam seis jornadas. O próximo encontro é em casa, com entrada livre para sócios.',
    ],
    picture: 'ball-on-wet-grass',
  },
  {
    id: 'museu-1912',
    days: 27,
    title: ['A bola de 1912 voltou a casa', 'The 1912 ball comes home', 'El balón de 1912 vuelve a casa'],
    intro: 'Esteve quarenta anos numa arca em Ribadouça. Agora tem uma vitrina só para ela.',
    text: [
      'Foi com esta bola, cosida à mão por um sapateiro da Rua do Cais, que onze estivadores jogaram o primeiro encontro do clube, no areal da foz. Perderam por 4–0 e foram festejar na mesma.',
      'A família de um dos fundadores encontrou-a ao esvaziar uma casa. «Tinha um papel que dizia: isto é do Quelmar», conta a bisneta.',
    ],
    picture: 'old-leather-ball-in-the-museum',
    isMostRead: true,
  },
  {
    id: 'natal-loja',
    days: 33,
    title: ['Horário da loja na época festiva', 'Club shop: holiday opening hours', 'Horario de la tienda en fiestas'],
    intro: 'Aberta até às 22h00 nos dias úteis, e com embrulho feito por jogadores da academia.',
    text: [
      '<ul><li>Dias úteis: das 10h00 às 22h00</li><li>Sábados e domingos: das 10h00 às 20h00</li><li>Dias de jogo: até uma hora depois do fim</li></ul>',
      'As encomendas feitas na aplicação até quarta-feira chegam antes do fim de semana.',
    ],
    picture: 'red-shirt-on-a-hook',
  },
  {
    id: 'valadas-cem',
    days: 40,
    title: ['Cem jogos de Henrique Valadas', 'Henrique Valadas reaches 100 games', 'Cien partidos de Henrique Valadas'],
    intro: 'O treinador chegou para três meses. Vai em três anos.',
    text: [
      'Era o adjunto dos juniores quando lhe pediram que segurasse a equipa até ao Natal. Segurou-a: 54 vitórias, 25 empates e 21 derrotas depois, continua a chegar às sete da manhã com o pão para o pequeno-almoço do plantel.',
      '«O que mudou? Tenho mais cabelos brancos e melhores jogadores», responde. Sobre o futuro, só uma frase: «Perguntem-me em maio.»',
    ],
    picture: 'training-in-the-morning-fog',
  },
  {
    id: 'sangue',
    days: 47,
    title: ['Dar sangue vale um lugar na bancada', 'Give blood, get a seat', 'Donar sangre da derecho a un asiento'],
    intro: 'A unidade móvel está no parque da porta 2 na quinta-feira, das 9h00 às 19h00.',
    text: [
      'É a nona recolha organizada com o hospital da região. Na última, 312 pessoas deram sangue, mais do que num dia normal no hospital inteiro.',
      'Cada dador recebe um convite para o próximo jogo em casa da equipa feminina ou dos sub-23.',
    ],
    picture: 'rows-of-seats',
  },
  {
    id: 'luzes',
    days: 55,
    title: [
      'O estádio gasta menos 60 % de luz',
      'Stadium lights use 60% less power',
      'El estadio gasta un 60 % menos de luz',
    ],
    intro: 'Os 148 projetores novos acendem-se num instante e desligam-se por sectores.',
    text: [
      'A troca custou três noites de trabalho e paga-se em quatro épocas. Nos treinos só se acende metade do campo.',
      'Os projetores antigos seguiram para os campos de Cerzeda e Penhavela, que até agora treinavam à luz dos carros.',
    ],
    picture: 'floodlight-mast-in-the-mist',
  },
  {
    id: 'nucleo-luxemburgo',
    days: 62,
    title: [
      'O núcleo mais a norte faz vinte anos',
      'Our northernmost fan club turns twenty',
      'La peña más al norte cumple veinte años',
    ],
    intro: 'Começou com seis emigrantes e uma televisão pequena. Hoje são 480 sócios e uma cozinha.',
    text: [
      'Juntam-se todos os fins de semana, com ou sem jogo. O prato da casa é caldeirada, feita com peixe que chega de camião à sexta-feira.',
      'No aniversário estiveram Anselmo Brito e a taça de 1978, que viajou em cadeira própria.',
    ],
    picture: 'board-and-crowd-with-scarves',
  },
  {
    id: 'quotas-familia',
    days: 70,
    title: ['Nova quota para famílias', 'New family membership', 'Nueva cuota familiar'],
    intro: 'Dois adultos e todos os filhos até aos 17 anos por 19 euros por mês.',
    text: [
      'A modalidade junta os cartões da casa numa só conta e num só pagamento. Cada pessoa mantém o seu número de sócio e a sua antiguidade.',
      'A mudança faz-se em <a href="/pt-PT/loja/socios">quotas e sócios</a> e vale a partir do mês seguinte.',
    ],
    picture: 'rows-of-seats',
    isMostRead: true,
  },
  {
    id: 'varela-mes',
    days: 76,
    title: ['Tomé Varela é o jogador do mês', 'Tomé Varela is player of the month', 'Tomé Varela, jugador del mes'],
    intro: 'Três golos em cinco jogos e 61 % dos votos dos adeptos.',
    text: [
      'O avançado recebeu o troféu das mãos de Carminda Reis, sócia número 41, que vê os jogos do mesmo lugar desde 1959. «Disse-me que rematasse mais. Vou rematar mais», prometeu Varela.',
    ],
    picture: 'ball-in-the-net',
  },
  {
    id: 'lugares-anuais',
    days: 104,
    title: [
      'Vantix: 14 200 lugares renovados',
      'Vantix: 14,200 season tickets renewed',
      'Vantix: 14 200 abonos renovados',
    ],
    intro: 'É o maior número de sempre. Os lugares que sobram ficam à venda a partir de segunda-feira.',
    text: [
      'Nove em cada dez sócios ficaram no mesmo lugar. Quem não puder vir a um jogo pode emprestar o lugar na carteira da aplicação, até ao apito inicial, ou pô-lo à venda até uma hora antes.',
      'Os lugares livres aparecem em <a href="/pt-PT/loja/bilhetes/vantix">bilhetes de época</a>.',
    ],
    picture: 'empty-stand-at-dusk',
    isMostRead: true,
  },
  {
    id: 'camisola-nova',
    days: 112,
    title: ['A gola amarela do farol', 'A yellow collar, like the lighthouse beam', 'El cuello amarillo del faro'],
    intro: 'A camisola da nova época é vermelha inteira, com um feixe de luz na gola.',
    text: [
      'Foi escolhida por voto dos sócios entre três propostas e é feita a quarenta quilómetros do estádio. A segunda camisola é branca, a dos guarda-redes cor de nevoeiro.',
      'Quem tiver a camisola de há duas épocas pode entregá-la na loja: segue para as escolas de futebol parceiras em Cabo Verde e na Guiné-Bissau.',
    ],
    picture: 'red-shirt-back-for-a-number',
  },
  {
    id: 'estagio',
    days: 121,
    title: [
      'Dez dias na serra para começar',
      'Pre-season starts with ten days in the hills',
      'Diez días en la sierra para empezar',
    ],
    intro: 'Vinte e oito jogadores, dois treinos por dia e telemóveis guardados até ao jantar.',
    text: [
      'O plantel fica na pousada de sempre, a 1100 metros de altitude. Estão previstos três jogos de preparação, o último deles aberto ao público.',
      'Quatro jovens da academia seguem com o grupo: Lapa, Freitas, Moutela e o guarda-redes Sampaio.',
    ],
    picture: 'training-in-the-morning-fog',
  },
  {
    id: 'relvado-novo',
    days: 140,
    title: ['Relvado novo em nove dias', 'A new pitch in nine days', 'Césped nuevo en nueve días'],
    intro: 'Saíram 900 toneladas de areia, entraram 8200 metros quadrados de relva.',
    text: [
      'A relva cresceu dezoito meses num campo junto ao rio e veio em rolos de vinte metros, sempre de madrugada, para não aquecer. A primeira risca foi pintada pela sócia mais nova do clube, com ajuda do avô.',
    ],
    picture: 'penalty-spot-from-above',
  },
  {
    id: 'brito-despedida',
    days: 152,
    title: [
      'Anselmo Brito passa da defesa à academia',
      'Anselmo Brito moves from defence to the academy',
      'Anselmo Brito pasa de la defensa a la cantera',
    ],
    intro: 'O antigo capitão vai treinar os sub-13. «Já me chamaram velho no primeiro dia», diz.',
    text: [
      'Depois de 411 jogos e de uma volta de honra que demorou quarenta minutos, Brito troca o balneário principal pelo campo 3. Fez o curso de treinador à noite, nos últimos dois anos, sem contar a ninguém.',
      'Começa em agosto. A lista de pais que querem inscrever os filhos nos sub-13 triplicou.',
    ],
    picture: 'small-boots-in-a-row',
    isMostRead: true,
  },
  {
    id: 'arraial',
    days: 164,
    title: [
      'Sábado há arraial no largo do farol',
      'Summer party at the lighthouse',
      'El sábado, fiesta en la plaza del faro',
    ],
    intro: 'Sardinhas, bailarico e uma baliza para quem quiser tentar a sorte com os guarda-redes.',
    text: [
      'A festa começa às seis da tarde e acaba quando acabar o carvão. Os lucros pagam as deslocações das equipas de formação.',
      'O largo fica fechado ao trânsito desde as duas. Há lugar para carrinhos de bebé e cadeiras de rodas junto ao palco.',
    ],
    picture: 'harbour-and-lighthouse-at-dusk',
  },
  {
    id: 'contas',
    days: 178,
    title: [
      'Contas com saldo positivo pelo quinto ano',
      'Fifth year in a row in the black',
      'Quinto año seguido con beneficios',
    ],
    intro: 'O clube fecha a época com 1,2 milhões de euros de resultado e menos dívida.',
    text: [
      'As receitas de bilhetes subiram 9 % e as da loja 14 %. A maior despesa continua a ser a academia, que recebeu 3,1 milhões de euros.',
      'O relatório completo é discutido na próxima assembleia geral.',
    ],
    picture: 'microphones-on-the-press-table',
  },
  {
    id: 'juniores-campeoes',
    days: 214,
    title: ['Juniores são campeões regionais', 'Juniors are regional champions', 'Los juveniles, campeones regionales'],
    intro: 'O golo que valeu o título chegou no último minuto do último jogo.',
    text: [
      'Precisavam de ganhar e, aos 89 minutos, estavam empatados. Lapa recuperou a bola no meio-campo, correu quarenta metros e deu-a a Freitas, que só teve de encostar.',
      'O campo 1 foi invadido com educação: os adeptos limparam o relvado antes de sair.',
    ],
    picture: 'cup-and-confetti',
  },
  {
    id: 'praia-limpa',
    days: 228,
    title: ['Plantel limpa a praia da foz', 'Players clean up the beach', 'La plantilla limpia la playa'],
    intro: 'Oitenta pessoas, duas horas e 640 quilos de lixo, entre eles três bolas e uma porta de frigorífico.',
    text: [
      'A manhã foi organizada pela escola de vela. O saco mais pesado foi o de Rui Penedo, que se recusou a largar uma âncora enferrujada. Está agora à entrada do museu.',
    ],
    picture: 'harbour-and-lighthouse-at-dusk',
  },
  {
    id: 'linguagem-gestual',
    days: 243,
    title: [
      'Relato em língua gestual nos jogos em casa',
      'Sign-language commentary at home games',
      'Los partidos en casa, en lengua de signos',
    ],
    intro: 'Passa nos ecrãs da Bancada Nascente e nesta aplicação.',
    text: [
      'O serviço foi pedido por um grupo de sócios surdos e começa já no próximo jogo. Dois intérpretes revezam-se de quinze em quinze minutos.',
      'Como se diz «golo» em língua gestual? Com os dois braços no ar, como toda a gente.',
    ],
    picture: 'stadium-by-night-from-the-rail',
  },
  {
    id: 'aniversario',
    days: 268,
    title: ['Parabéns, Quelmar', 'Happy birthday, Quelmar', 'Felicidades, Quelmar'],
    intro: 'Houve banda, bolo para oitocentas pessoas e emblemas para quem cá está há cinquenta anos.',
    text: [
      'O clube nasceu numa tasca da Rua do Cais, que já não existe, com uma ata escrita no verso de uma conta. A conta ainda está por pagar: a presidente levou este ano o dinheiro aos netos do dono.',
      'Receberam emblemas de ouro 61 sócios, entre eles três irmãs que se fizeram sócias no mesmo dia.',
    ],
    picture: 'old-leather-ball-in-the-museum',
  },
  {
    id: 'hospital',
    days: 301,
    title: ['Matraquilhos na pediatria', 'Table football on the children’s ward', 'Futbolín en pediatría'],
    intro: 'Os capitães foram visitar o hospital e perderam todos os jogos.',
    text: [
      'A mesa foi oferecida pelo clube e fica na sala de brincar. Os médicos garantem que as partidas das cinco da tarde fazem mais pela boa disposição do que qualquer xarope.',
    ],
    picture: 'small-boots-in-a-row',
  },
  {
    id: 'bancada-familia',
    days: 347,
    title: ['Abriu a bancada das famílias', 'Family stand opens', 'Abre la grada de las familias'],
    intro: 'Sem fumo, com fraldário e com lugares mais baratos para quem vem pela mão.',
    text: [
      'São 1800 lugares na Bancada Norte, a que se chega pela porta 5, sem escadas. Ao intervalo há histórias contadas por antigos jogadores.',
    ],
    picture: 'rows-of-seats',
  },
  {
    id: 'reforco-inverno',
    days: 359,
    title: ['Simão Resende é reforço', 'Simão Resende joins Quelmar', 'Simão Resende, nuevo fichaje'],
    intro: 'O guarda-redes de 27 anos assina por três épocas e meia e vai usar o número 1.',
    text: [
      'Chega de Serralume, onde foi o guarda-redes menos batido da primeira volta. Fez os exames de manhã, treinou à tarde e jantou caldeirada com o grupo à noite. «Já sei tudo o que é preciso saber», disse.',
    ],
    picture: 'gloves-by-the-post',
  },
]

const start = Date.now()

function publishedOn({ days, hours }: Feature, index: number): Date {
  if (hours !== undefined) return new Date(Math.floor(start / 60_000 - hours * 60) * 60_000)
  return new Date(new Date(start).setHours(9 + (index % 9), (index * 13) % 60, 0, 0) - days * 86_400_000)
}

/** Their pictures are fixed, so they take them before the other stories choose theirs. */
export const features: readonly Story[] = written.map((feature, index) => {
  const on = publishedOn(feature, index)
  return { ...feature, on, picture: pictureFor([feature.picture], on), isFlash: false }
})
