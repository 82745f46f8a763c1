export const SOCIETY = `
politique-hemicycle | politique | +9j4h | 47 | une, noor Non 2000
La loi logement passe dès la première lecture ?
Le vote solennel sur l'ensemble du texte, amendements compris.

politique-urne | elections | +16j | [Moins de 45 % 22, De 45 à 55 % 41, Plus de 55 % 37] |
Quelle participation aux élections locales ?
Le taux national du premier tour, publié par le ministère.

politique-urne | elections | +1j13h | 68 |
Un second tour à la mairie de Valbrume ?
Si une liste dépasse la moitié des voix au premier tour, il n'y en aura pas.

politique-hemicycle | geopolitique | +7j | 36 |
Un accord signé au sommet du climat avant la date prévue ?
La signature de toutes les délégations présentes, avant la clôture officielle.

politique-hemicycle | politique | +3h45 | Moins de 3 heures 39, 3 heures ou plus 61 |
Combien de temps va durer la séance de nuit ?
De l'ouverture à la levée de la séance, suspensions comprises.

politique-urne | politique-afrique | +21j | [Au premier tour 46, Au second tour 41, Report du scrutin 13] |
Comment se décide la présidentielle des Îles ?
La proclamation officielle des résultats fait foi.

economie-port | matieres-premieres | +2j16h | 42 |
Le cacao finit la semaine au-dessus de son record ?
Le dernier cours de la semaine sur la place de référence.

economie-port | economie-afrique | +14j | 57 |
Le port de Lomé bat son record de conteneurs ?
Le total du trimestre publié par l'autorité du port.

economie-tours | entreprises | +11h30 | En hausse 54, En baisse 46 |
La Bourse de Paris finit la journée en hausse ou en baisse ?
La clôture du jour comparée à celle de la veille. À l'équilibre parfait, les mises sont rendues.

economie-tours | startups-tech | +6j9h | [Énergie 31, Santé 27, Transport 18, Alimentation 24] |
Quel secteur lève le plus d'argent ce mois-ci ?
Le baromètre mensuel des jeunes pousses françaises.

economie-tours | finance-mondiale | +4j20h | [Elle baisse 35, Elle ne bouge pas 52, Elle monte 13] |
Que fait la banque centrale de son taux directeur ?
Le communiqué publié à la fin de la réunion.

economie-port | entreprises | +22m | 49 |
L'euro vaut plus d'un dollar dix à la clôture ?
Le taux de référence publié en fin d'après-midi.

meteo-canicule | climat-meteo | +1j6h | 47 | une
Plus de 40 °C relevés à Paris cette semaine ?
Une seule station officielle suffit, à l'ombre et sous abri.

meteo-orage | climat-meteo | +47m | 59 |
Un orage éclate sur Port-Azur dans l'heure ?
Au moins un éclair relevé à moins de dix kilomètres du phare.

meteo-orage | meteo | +3j14h | [Moins de 100 km/h 33, De 100 à 130 km/h 48, Plus de 130 km/h 19] |
Quelle rafale maximale pour la tempête d'équinoxe ?
La plus forte valeur relevée en plaine, hors sommets et caps.

meteo-canicule | meteo | +25j | 28 |
De la neige en plaine avant la fin du mois ?
Un centimètre au sol dans une préfecture sous 300 mètres d'altitude.

societe-fenetres | societe | +8j15h | 53 |
Les Français préfèrent rester à l'heure d'été ?
Le sondage publié à la veille du changement d'heure.

societe-place | societe | +29j | 37 |
Le prénom Jade revient à la première place ?
La liste officielle des prénoms de l'année, filles et garçons séparés.

politique-hemicycle | politique | -5h>-25m | Oui 58, Non* 42 | noor Non 1000
La motion recueille plus de 250 voix ?
Le décompte lu à la tribune fait foi.

economie-tours | entreprises | -1j6h | En hausse* 51, En baisse 49 |
La semaine boursière finit en hausse ou en baisse ?
La clôture de vendredi comparée à celle du vendredi précédent.

meteo-orage | climat-meteo | -8j | Oui* 70, Non 30 | noor Oui 3000
Il pleut le jour de la fête du lac ?
Un millimètre ou plus au pluviomètre du port.

politique-urne | elections | -35m | 50 | pot
Belmarais finit son dépouillement avant Valbrume ?
Les heures inscrites sur les procès-verbaux des derniers bureaux.

societe-place | education | -7h>+9h | 62 |
La mention « très bien » progresse encore au bac ?
Les résultats sont connus, le ministère les publie demain.
`;
