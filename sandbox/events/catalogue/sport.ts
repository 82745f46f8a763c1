/** How to read these tables: see `readEvents.ts`. */
export const SPORT = `
football-stade | football | +3h12 | 62 | une, noor Oui 2500
La France gagne la finale ?
Le résultat compte à la fin du match, prolongation et tirs au but compris.

football-lucarne | football | +1j2h | [Port-Azur 44, Match nul 25, Valbrume 31] | blasons
Port-Azur – Valbrume : qui l'emporte ?
Seul le temps réglementaire compte. Les deux clubs se sont quittés dos à dos lors des trois derniers derbys.

football-lucarne | football | +52m | 48 |
Plus de 2,5 buts entre Sarmance et Ostrelle ?
Il faut trois buts ou plus, temps additionnel compris, tirs au but exclus.

football-stade | football | +24j | [Port-Azur 31, Sarmance 24, Valbrume 17, Ostrelle 12, Marvive 9, Vigneray 7] | blasons
Qui finira champion d'automne ?
Le club en tête du classement au soir de la dix-septième journée. En cas d'égalité, la différence de buts tranche.

football-stade | football-afrique | +5j6h | [Bénin 22, Gabon 19, Togo 27, Guinée 32] |
Qui sort premier du groupe des Lagunes ?
Le classement officiel après le dernier match de poule fait foi.

football-lucarne | football | +9h | Avant la pause 57, Après la pause 43 |
Le premier but de la soirée tombera quand ?
Sans but dans le match, toutes les mises sont rendues.

tennis-terre | tennis | +4h40 | 58 | une
Dorvelle garde sa couronne sur terre battue ?
La tenante du titre joue sa troisième finale de suite. Un abandon compte comme une défaite.

tennis-gazon | tennis | +2j | 36 |
Un cinquième set en finale sur gazon ?
Le résultat est connu dès que le cinquième set commence, quel que soit le vainqueur.

tennis-terre | tennis | +18m | [Dorvelle 61, Kaltès 39] |
Dorvelle ou Kaltès : qui prend le premier set ?
Le jeu décisif compte. Si le match ne commence pas, les mises sont rendues.

cyclisme-montagne | cyclisme | +21h | [Morvance 34, Delcorte 27, Sunvik 14, Arroyal 9, Pelvet 6, Brennan-Ost 4, Quillevain 3, Un autre coureur 3] | une, noor Morvance 3000
Qui portera le maillot de leader en haut du Ventoux ?
Le classement général à l'arrivée de l'étape, après application des bonifications et des pénalités.

cyclisme-peloton | cyclisme | +38m | Au sprint 66, En échappée 34 |
L'étape des lavandes se joue au sprint ou en échappée ?
Un groupe de plus de quinze coureurs dans le même temps compte comme un sprint.

cyclisme-montagne | cyclisme | +6j | 29 |
Un coureur de moins de 21 ans sur le podium final ?
L'âge au jour du départ compte. Le podium est celui du classement général.

basket-panier | basket | +5h20 | [Rochefière 53, Marvive 47] | blasons, noor Rochefière 1500
Rochefière – Marvive : qui gagne le match décisif ?
Trois victoires partout. La salle est pleine depuis des semaines. La prolongation compte.

basket-parquet | basket | +1j9h | 24 |
Un triple-double dans le derby du lac ?
Dix unités ou plus dans trois catégories, d'après la feuille de match.

basket-panier | basket | +3j | Moins de 210 41, 210 ou plus 59 |
Combien de points au total dans le match des étoiles ?
Les deux équipes additionnées, prolongation comprise.

automobile-depart | course-auto | +1j4h | [Ferrand-Luce 36, Okabe 24, Lindqvale 19, Moretta 13, Un autre pilote 8] |
Qui part en tête au Grand Prix des Corniches ?
La grille officielle fait foi, pénalités comprises.

automobile-virage | course-auto | +1j22h | 71 |
La voiture de sécurité sort avant le vingtième tour ?
La voiture de sécurité virtuelle ne compte pas.

automobile-virage | course-auto | +11j | 45 |
Le record du tour tombe sur le circuit des Étangs ?
Seuls les temps de la course comptent, pas ceux des essais.

 | mma-boxe | +2j3h | Aux points 55, Avant la limite 45 |
Quintaval – Brumelle : un combat aux points ou avant la limite ?
Un arrêt du médecin compte comme une fin avant la limite.

societe-place | sport | +13j | 33 |
Le record du marathon de la Corniche va tomber ?
Le chronomètre officiel de la première femme ou du premier homme à franchir la ligne.

football-stade | football | -3h>-40m | Oui* 57, Non 43 | noor Non 2000
Ostrelle reste invaincu à domicile ?
Un match nul suffit. Le résultat est celui du temps réglementaire.

tennis-gazon | tennis | -1j | Kaltès 48, Sorvane* 52 | noor Sorvane 4000
Kaltès ou Sorvane en demi-finale ?
La joueuse qui gagne le match va en finale.

automobile-depart | course-auto | -2j4h | [Okabe* 31, Ferrand-Luce 44, Lindqvale 25] | noor Ferrand-Luce 1500
Qui monte sur la plus haute marche aux Salines ?
Le classement officiel, après examen des réclamations.

basket-parquet | basket | -4h>+3h | [Vigneray 60, Cendrelac 40] | blasons
Vigneray – Cendrelac : qui passe en finale ?
Le match est joué, la feuille de match est en cours de contrôle.

cyclisme-peloton | cyclisme | -6j | annulé 52 | noor Oui 1000
L'étape des pavés arrive avant 17 h ?
L'heure d'arrivée du vainqueur fait foi. Si l'étape n'a pas lieu, les mises sont rendues.
`;
