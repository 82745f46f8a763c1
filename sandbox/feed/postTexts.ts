// Each line: French | English. {camp} is the side that the author backs, {ami} another member.
const pairs = (table: string) =>
  table
    .trim()
    .split('\n')
    .map((line) => line.split(' | ') as [french: string, english: string]);

export const OPINIONS = pairs(`
Je pars sur « {camp} » et je ne changerai pas d'avis. | I'm going with “{camp}” and I won't change my mind.
Tout le monde hésite, moi pas : « {camp} ». | Everyone's hesitating. Not me: “{camp}”.
« {camp} », les yeux fermés. On en reparle au résultat. | “{camp}”, eyes closed. Let's talk once the result is in.
@{ami} tu disais le contraire hier. Toujours aussi sûr de toi ? | @{ami} you said the opposite yesterday. Still so sure?
J'ai changé trois fois d'avis depuis ce matin. Dernier mot : « {camp} ». | I've changed my mind three times since this morning. Final answer: “{camp}”.
Avis impopulaire, mais pour moi c'est « {camp} ». | Unpopular opinion, but for me it's “{camp}”.
Mon instinct dit « {camp} », et il s'est rarement trompé ce mois-ci. | My gut says “{camp}”, and it has rarely been wrong this month.
Qui prend l'autre camp ? @{ami}, je t'attends. | Who's taking the other side? @{ami}, I'm waiting.
Ça va se jouer à rien, mais je penche pour « {camp} ». | It'll be close, but I'm leaning towards “{camp}”.
On en a débattu tout le dîner avec @{ami}. Verdict : « {camp} ». | @{ami} and I argued about it all through dinner. Verdict: “{camp}”.
Les parts bougent vite depuis une heure, quelqu'un sait pourquoi ? | The shares have been moving fast for an hour. Does anyone know why?
Ma grand-mère dit « {camp} ». Elle a eu raison les cinq dernières fois. | My grandmother says “{camp}”. She's been right the last five times.
Pas le choix le plus populaire, et c'est justement pour ça qu'il me plaît. | Not the most popular choice, which is exactly why I like it.
Je le note ici pour pouvoir dire que je l'avais dit : « {camp} ». | Putting it here so I can say I told you so: “{camp}”.
J'ai passé la soirée à relire tout ce qui s'est écrit sur le sujet. Les deux dernières fois, la majorité s'est trompée parce qu'elle ne regardait que la semaine d'avant. Sur un an, la tendance est nette, et rien ne dit qu'elle va s'inverser. Donc « {camp} ». | I spent the evening reading everything written on this. The last two times the majority got it wrong because it only looked at the week before. Over a year the trend is clear, and nothing suggests it will turn. So, “{camp}”.
Trois raisons de dire « {camp} » : la dynamique du moment, les précédents, et le fait que @{ami} pense l'inverse. La troisième suffirait presque. Plus sérieusement, je trouve que les parts sous-estiment beaucoup ce scénario depuis l'ouverture. | Three reasons to say “{camp}”: current form, past cases, and the fact that @{ami} thinks otherwise. The third would almost do. Seriously though, I think the shares have badly underrated this since the start.
`);

export const ON_A_PICTURE = pairs(`
L'ambiance est déjà là. « {camp} », évidemment. | The mood is set. “{camp}”, obviously.
Une image vaut mieux qu'un long discours. | A picture is worth a thousand words.
Vu d'ici, ça sent « {camp} ». | From here it looks like “{camp}”.
`);

export const ON_A_SOUND = pairs(`
Trop long à écrire, je le fredonne : « {camp} ». | Too long to type, so I'm humming it: “{camp}”.
Mon petit air porte-bonheur avant le résultat. | My lucky little tune before the result.
`);

export const ON_A_BET = pairs(`
C'est misé. Maintenant, j'attends. | Bet placed. Now I wait.
Je ne fais pas que le dire : j'ai misé sur « {camp} ». | I'm not just saying it: I've bet on “{camp}”.
Petite mise, grande conviction. | Small stake, big conviction.
`);

export const ON_A_REPOST = pairs(`
Bien essayé, mais pour moi c'est « {camp} ». | Nice try, but for me it's “{camp}”.
Je garde ça sous le coude pour le jour du résultat. | Keeping this handy for results day.
À lire avant de miser. De mon côté : « {camp} ». | Worth reading before you bet. As for me: “{camp}”.
`);

export const COMMENTS = [
  'Pas convaincu, mais je respecte le panache.',
  'Même camp, même raisonnement.',
  "Je prends l'autre camp quand tu veux.",
  'Tu disais déjà ça la dernière fois 😄',
  'Enfin un avis argumenté, merci.',
  "J'hésitais, tu viens de me décider.",
  'Capture faite, on se retrouve au résultat.',
  "Regarde les parts d'hier soir, ça bouge dans l'autre sens.",
  'Courageux. Je passe mon tour.',
  "C'est plus serré que ça, à mon avis.",
];

export const REPLIES = ['On verra bien !', "C'est noté 👀", "Justement, c'est le moment d'y aller.", 'Pas faux.'];

export const EMOJIS = ['❤️', '❤️', '❤️', '🔥', '😂', '👍'];

export const HASHTAGS = ['pronostic', 'instinct', 'analyse', 'contreLaFoule', 'jeLAvaisDit'];
