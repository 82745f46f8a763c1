export const TOMORROW = `
science-fusee | espace | +5j10h | 74 | une, noor Oui 1500
La fusée décolle avant la fin de la fenêtre de tir ?
Le décollage suffit, même si la mission échoue ensuite.

science-fusee | espace | +1j18h | [Dans l'océan 63, Sur la barge 37] |
Où se pose le premier étage ?
Une barge atteinte puis quittée compte comme l'océan.

science-observatoire | espace | +12j9h | 56 |
Plus de cent étoiles filantes à l'heure au maximum ?
Le relevé des observateurs bénévoles, moyenné sur une heure.

science-observatoire | espace | +28j | 19 |
Une nouvelle lune découverte autour de Saturne ?
L'annonce officielle d'un centre d'astronomie avant la date de fin.

science-observatoire | recherche | +7j3h | [La physique 30, La chimie 22, La médecine 48] |
Quelle discipline reçoit le grand prix de la recherche ?
La discipline inscrite au diplôme.

technologie-puce | produits-tech | +2j5h | 61 |
Le prochain téléphone pliant passe sous les 800 € ?
Le prix public annoncé en France, sans abonnement.

technologie-puce | produits-tech | +10j12h | [Deux jours 37, Trois jours 42, Quatre jours ou plus 21] |
Combien de jours d'autonomie pour la montre de l'année ?
Le test du magazine des consommateurs fait foi.

technologie-robot | ia | +3j7h | 45 |
Un robot finit le semi-marathon en moins de deux heures ?
Les changements de batterie sont permis, pas l'aide d'un humain.

technologie-robot | ia | +18j | 52 |
Une chanson écrite par une machine entre au top 50 ?
Le label doit l'avoir annoncée comme telle avant l'entrée au classement.

technologie-puce | reseaux-sociaux | +35m | 40 |
La panne du réseau est réparée avant la fin du match ?
La page d'état du service passe au vert.

crypto-chandelles | altcoins | +8h25 | Au-dessus 49, En dessous 51 | noor Au-dessus 1000
Le nacre finit la journée au-dessus ou en dessous de 100 € ?
Le cours moyen affiché à minuit sur les trois plus grandes places.

crypto-chandelles | altcoins | +4j2h | [Le nacre 41, L'ambre 34, Le jais 25] |
Quelle monnaie progresse le plus cette semaine ?
La variation en pourcentage sur sept jours, de minuit à minuit.

crypto-blocs | memecoins | +13j5h | 23 |
La monnaie à tête de loutre vaudra plus d'un centime ?
Il suffit d'une heure au-dessus, d'après le cours moyen.

crypto-blocs | regulation-crypto | +20j | 60 |
L'Europe adopte la règle des portefeuilles avant la fin du mois ?
Le vote final du Parlement compte, pas l'entrée en vigueur.

crypto-blocs | altcoins | +29m | 55 |
La mise à jour du réseau ambre se passe sans coupure ?
Aucune interruption de plus de dix minutes sur la page d'état.

esport-arene | esport | +2h30 | [Les Hérons 57, Cobalt 43] | blasons, une
Les Hérons ou Cobalt : qui soulève le trophée ?
Finale en cinq manches. L'équipe qui en gagne trois remporte le titre.

esport-arene | esport | +1j15h | Deux manches 46, Trois manches 54 |
La demi-finale se joue en deux ou trois manches ?
Une manche donnée par forfait compte comme une manche jouée.

esport-clavier | esport | +6j14h | [Nébuleuse 28, Les Hérons 26, Cobalt 21, Onze-Heures 15, Marée haute 10] | blasons
Quelle équipe gagne le circuit d'hiver ?
Le classement final après la grande finale en public.

esport-clavier | speedrun | +15h | 34 |
Le record du monde tombe pendant le marathon caritatif ?
Le record doit être validé par les arbitres avant la fin de la diffusion.

esport-clavier | sorties-jeux | +23j | 48 |
Le jeu le plus attendu de l'année est encore repoussé ?
Une annonce officielle du studio avant la date de fin.

cuisine-flamme | records | +3j20h | 65 |
La plus longue baguette du monde sort du four ?
Plus de 143 mètres d'un seul tenant, mesurés par l'huissier.

cuisine-table | paris-fous | +1j10h | [Moins de 40 29, De 40 à 60 45, Plus de 60 26] |
Combien d'escargots au départ de la course de Plouvarec ?
Le nombre de dossards distribués avant le premier départ.

societe-fenetres | viral | +58m | 44 |
Le chat de la gare 12 dépasse le million d'abonnés ?
Le compteur du compte officiel, lu à la fermeture des paris.

television-salon | people | +9j8h | 51 |
Le couple de l'année se dit oui avant l'été ?
Une photo ou un communiqué des intéressés suffit.

 | societe | +17j12h | 46 |
Les trains de nuit affichent complet pour les vacances ?
Plus de 95 % des places vendues une semaine avant le départ.

science-fusee | espace | -10h>-55m | Oui* 71, Non 29 | noor Oui 2000
La sonde renvoie sa première image à l'heure dite ?
L'image doit être publiée dans les deux heures prévues.

esport-arene | esport | -2j | [Cobalt 54, Marée haute* 46] | blasons, noor Cobalt 1000
Cobalt ou Marée haute en quart de finale ?
L'équipe qui gagne trois manches se qualifie.

crypto-chandelles | altcoins | -30h | Oui 45, Non* 55 |
L'ambre double son cours en un mois ?
Le cours moyen à minuit, comparé à celui du mois précédent.

technologie-robot | ia | -50m | [Le bras 37, Le drone 36, Le chien 27] | pot
Quel robot gagne le concours des écoles ?
Le jury délibère. Les mises sans adversaire rejoignent le pot commun.

science-observatoire | espace | -5j | Oui* 66, Non 34 |
L'éclipse se voit sans nuages à Port-Azur ?
Le ciel doit rester dégagé pendant toute la phase maximale.

football-lucarne | football | +2j | 54 | ouvre +3m
Un penalty dans le premier quart d'heure du choc au sommet ?
Le penalty doit être sifflé avant la quinzième minute, marqué ou non.

meteo-canicule | climat-meteo | +1j | [Marseille 38, Perpignan 35, Nîmes 27] | ouvre +9m
Quelle ville est la plus chaude du pays demain ?
La température maximale relevée entre 8 h et 20 h.

musique-vinyle | musique | +3j | 42 | ouvre +20m
Le disque de l'année est un album en français ?
Le vote des auditeurs, ouvert pendant trois jours.
`;
