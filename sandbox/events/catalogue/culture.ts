export const CULTURE = `
cinema-plein-air | cinema | +4j | 72 | une, noor Oui 1000
Un premier film remporte le grand prix du festival ?
Le palmarès est lu en public le soir de la clôture.

cinema-projecteur | cinema | +2j8h | [L'Été des phares 38, La Cabane du garde 26, Minuit moins deux 21, Les Cousines de Brest 15] |
Quel film fait le plus d'entrées à sa sortie ?
Les entrées en salle des cinq premiers jours, en France.

cinema-projecteur | cinema | +9j | 44 |
« Minuit moins deux » passe le million d'entrées ?
Le total publié trente jours après la sortie compte.

cinema-plein-air | awards | +17j | [Le son 12, La photographie 33, Le montage 21, Le scénario 34] |
Dans quelle catégorie « L'Été des phares » est-il primé en premier ?
La première statuette remise au film pendant la soirée. Sans prix, les mises sont rendues.

musique-scene | musique | +6h15 | 66 | une
La France dans les cinq premiers du concours de la chanson ?
Le classement final, votes du public et des jurys additionnés.

musique-scene | musique | +1j1h | [Une ballade 41, Un titre dansant 38, Un morceau de rock 21] |
Quel genre de chanson gagne la grande finale ?
La fiche officielle du titre indique son genre.

musique-vinyle | musique | +8j | 51 |
Les ventes de vinyles dépassent encore celles des CD ?
Le bilan du semestre publié par les disquaires indépendants fait foi.

musique-vinyle | musique | +27m | 35 |
Le groupe surprise commence par son plus grand tube ?
La première chanson jouée sur scène, telle qu'elle est annoncée au public.

television-plateau | tv-streaming | +7h50 | [Anaïs 29, Bakary 26, Colombe 24, Désiré 21] |
Qui quitte la cuisine en direct ?
La personne éliminée à la fin de l'émission. En cas de double départ, la première annoncée.

television-salon | tv-streaming | +3j5h | 63 |
La saison finale de « Val-d'Ombre » finit bien ?
Le vote des spectateurs sur la page de la série tranche : plus de 50 % de « oui ».

television-plateau | tv-streaming | +44m | Plus de 4 millions 47, Moins de 4 millions 53 |
Combien de téléspectateurs pour le grand débat ?
L'audience moyenne publiée le lendemain matin.

television-salon | celebrites | +15j | 39 |
Le duo du samedi soir rempile pour une saison ?
Une annonce de la chaîne ou des deux animateurs suffit.

litterature-rayons | societe | +5j | [Un premier roman 27, Un récit 33, Une saga familiale 40] |
Quel genre de livre reçoit le prix des libraires ?
La quatrième de couverture indique le genre retenu.

litterature-livre | societe | +10j | 55 |
Le lauréat du prix des Lycéens aura moins de 40 ans ?
L'âge au jour de la remise du prix.

litterature-rayons | education | +2j11h | 31 |
La philosophie tombe sur la liberté cette année ?
Le mot « liberté » ou « libre » figure dans au moins un sujet de dissertation.

cuisine-table | societe | +33m | 52 |
Le jury donne 18 ou plus au menu de Colombe ?
La moyenne des quatre notes, arrondie au demi-point le plus proche.

cuisine-flamme | paris-fous | +4j7h | Sucrée 46, Salée 54 |
La meilleure crêpe du pays sera sucrée ou salée ?
La crêpe qui reçoit le premier prix au concours de Plouvarec.

societe-fenetres | societe | +12j | 43 |
La fête des voisins bat son record de participation ?
Le nombre de communes inscrites, publié le lendemain de la fête.

societe-place | religion | +19j | 58 |
Plus de 10 000 marcheurs au pèlerinage des Monts ?
Le comptage des organisateurs à l'arrivée.

musique-scene | musique | -20h | Oui 64, Non* 36 | noor Non 1500
Le concert d'adieu se termine par un inédit ?
Une chanson jamais jouée en public avant ce soir-là.

cinema-projecteur | cinema | -3j | [L'Été des phares* 49, La Cabane du garde 28, Les Cousines de Brest 23] |
Quel film ouvre le festival de Port-Azur ?
Le programme officiel de la soirée d'ouverture.

television-plateau | tv-streaming | -2h>+5h | Anaïs 55, Bakary 45 |
Anaïs ou Bakary remporte l'épreuve des desserts ?
L'émission est enregistrée, le résultat sera bientôt diffusé.

litterature-livre | societe | -9j | Oui* 61, Non 39 |
Le prix des Deux-Rives va à une traduction ?
Un texte écrit à l'origine dans une autre langue que le français.
`;
