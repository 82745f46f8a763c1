/*
 * Holds the French help texts, in the same shape as the English ones: topics by id, then questions
 * by id, each a tuple of question, answer and search words. These are the texts shown for any
 * language that does not start with "en", and searchFAQ, sujets and questionsFrequentes use them
 * when no other choice is passed. Descriptions, questions and answers go through espacerFrancais
 * once, as faq.ts loads; titles and search words are taken as written here.
 */
import type { FAQContent } from '#/features/settings/help/topics';

/**
 * Apostrophes are typed plain, because searchFAQ turns the curly ones of a query into plain ones
 * before comparing. Search words carry other spellings a member may type: "oeil" for the "œil" of
 * wal_3, "clash" for klash. They are matched but not drawn with the answer. In cas_2, "- **Pot
 * commun** : ta mise le rejoint." becomes a list item with a bold piece and then a plain one. The
 * blank line after a list, as in acc_2, sets the closing paragraph apart. An id added or renamed
 * here needs the same change in the English texts to exist in both languages.
 */
export const FRENCH_FAQ: FAQContent = {
  getting_started: {
    title: 'Premiers pas',
    description: "Ce qu'est Zebrolan, et par où commencer.",
    questions: {
      start_1: [
        "C'est quoi, Zebrolan ?",
        "Une communauté où l'on parie **entre membres** sur des événements réels : sport, culture, tech et plus. Tu choisis une issue, quelqu'un prend l'autre camp, et le résultat vous départage.\n\nOn ne mise que des ZUV, sans argent réel.",
        'principe, fonctionnement, débuter',
      ],
      start_2: [
        'Comment faire mon premier pari ?',
        "1. Ouvre un événement depuis l'accueil.\n2. Choisis ton camp.\n3. Règle ta mise et lis le gain net annoncé.\n4. Confirme.\n\nTu le retrouves ensuite dans **Mes paris**, depuis ton portefeuille.",
        'parier, miser, commencer',
      ],
      start_3: [
        'Puis-je participer sans miser ?',
        "Oui, avec un **pronostic** : tu donnes ton issue sur la page d'un événement, sans aucun ZUV. Tes pronostics font ton score de devin et ta place au classement.",
        'gratuit, pronostiquer',
      ],
    },
  },
  betting: {
    title: 'Paris et klashs',
    description: 'Miser, gagner, annuler, contester.',
    questions: {
      bet_1: [
        'Quelle est la mise minimale ?',
        "**1\u202F000\u00A0ZUV** pour un pari. Une ligue peut fixer ses propres bornes, et tes limites s'appliquent toujours.\n\nDans les paramètres, **Mise par défaut** choisit le montant proposé à chaque nouveau pari.",
        'montant, maximum, 1000',
      ],
      bet_2: [
        'Comment mon gain est-il calculé ?',
        "Face à un adversaire, vos deux mises égales forment le **pot**. Qui a la bonne issue le reçoit, moins la commission.\n\nDans le pot commun, ceux qui ont la bonne issue se partagent les mises : le gain n'est connu qu'à la fermeture.\n\nLa commission n'est prise que sur un gain. Son taux s'affiche avant que tu confirmes.",
        'gagner, cote, frais, commission',
      ],
      bet_3: [
        'Puis-je annuler un pari ?',
        "Oui, depuis **Mes paris**, tant que les paris sont ouverts.\n\n- La part encore en attente te revient en entier.\n- Sur la part déjà prise, une **pénalité** est retenue. Elle augmente avec le temps.\n\nTu vois ce qui te revient avant de confirmer. Une prise de klash, un défi accepté et un pari déjà dans un groupe ne s'annulent pas.",
        'annulation, rembourser, remboursement',
      ],
      bet_4: [
        "C'est quoi, un klash ?",
        "Un pari que tu poses sur **le mur**, avec ton camp, ta mise et une pique si tu veux. Les autres le relèvent, en entier ou par parts.\n\nSi tu le retires, ce qui n'a pas été relevé te revient. Les prises déjà faites restent en jeu.",
        'mur, poser, relever, clash',
      ],
      bet_5: [
        'Pourquoi mon pari est-il en attente ?',
        "Personne n'a encore pris l'autre camp. Ta mise est mise de côté et ton pari **attend un adversaire**.\n\nSi personne ne vient avant la fin des paris, tout dépend de ton choix au moment de miser : ta mise rejoint le pot commun, ou elle te revient en entier.",
        'bloqué, apparié, adversaire',
      ],
      bet_6: [
        'Le résultat me semble faux. Que faire ?',
        "Ouvre ton pari et touche **Contester le résultat**. Le temps qu'il te reste pour le faire y est indiqué.\n\nExplique ce qui ne va pas, avec une source si tu en as une : l'équipe lit chaque contestation.",
        'erreur, litige, réclamation',
      ],
    },
  },
  cascade: {
    title: 'Adversaires et pot commun',
    description: 'Ce que devient ta mise une fois le pari confirmé.',
    questions: {
      cas_1: [
        'Comment mon adversaire est-il trouvé ?',
        "L'app cherche des mises en attente dans l'autre camp. Ta mise peut être appariée **en plusieurs parts**, avec plusieurs adversaires. Ce qui reste attend le prochain parieur.",
        'cascade, appariement, partiel',
      ],
      cas_2: [
        "C'est quoi, le pot commun ?",
        'Il réunit les mises restées sans adversaire à la fin des paris. Ceux qui ont la bonne issue se le partagent.\n\nDans les paramètres, sous **Sans adversaire**, tu choisis :\n\n- **Pot commun** : ta mise le rejoint.\n- **Selon le gain** : seulement si le gain atteint ton seuil.\n- **Mise rendue** : elle te revient en entier.',
        'pool, cagnotte',
      ],
      cas_3: [
        'Et avec trois issues ou plus ?',
        'Ta mise entre dans un **groupe** de parieurs. Ceux qui ont la bonne issue se partagent les mises du groupe. Ton gain possible est fixé quand le groupe est formé.',
        'lot, multiple',
      ],
    },
  },
  wallet: {
    title: 'ZUV et portefeuille',
    description: 'Ton solde et ses mouvements.',
    questions: {
      wal_1: [
        'Puis-je acheter ou retirer des ZUV ?',
        'Non. Les ZUV ne servent que dans Zebrolan, pour parier et dans la boutique. Tu en reçois à ton inscription, et tu en gagnes avec tes paris.',
        'argent, dépôt, retrait, payer, recharger',
      ],
      wal_2: [
        'Pourquoi mon solde a-t-il baissé ?',
        "Une mise quitte ton solde dès que tu la confirmes, même sans adversaire. Elle compte alors dans tes ZUV **en jeu**, comme tes klashs.\n\nL'historique du portefeuille montre chaque mouvement.",
        'disparu, prélevé, transaction',
      ],
      wal_3: [
        'Qui voit mon solde ?',
        "Toi seulement. Pour le cacher aussi sur ton écran, touche **l'œil** à côté du solde, dans le portefeuille.",
        'masquer, oeil',
      ],
    },
  },
  social: {
    title: 'Amis, défis et ligues',
    description: 'Retrouver tes proches et parier avec eux.',
    questions: {
      soc_1: [
        'Comment ajouter un ami ?',
        "Dans l'onglet **Social**, cherche son pseudo ou scanne le code de sa carte de joueur. L'amitié commence quand ta demande est acceptée.\n\nTu peux aussi **suivre** quelqu'un, sans demande.",
        'inviter, contacts, qr, abonné',
      ],
      soc_2: [
        'Comment défier un ami ?',
        "Sur un événement à deux issues, touche **Défier un ami**, puis choisis ton ami, ton camp et la mise.\n\nSi le défi est accepté, chacun mise autant et le pari se joue entre vous deux. S'il est refusé ou s'il expire, il ne te coûte rien.",
        'défi, duel, face-à-face',
      ],
      soc_3: [
        "C'est quoi, une ligue ?",
        'Un cercle de membres avec sa discussion, ses paris et son classement. Tu y entres sur invitation ou avec un code, ou tu crées la tienne.\n\nChaque ligue choisit ce que ses membres voient des paris des autres.',
        'groupe, club, rejoindre',
      ],
      soc_4: [
        "Quelqu'un me dérange. Que faire ?",
        "Depuis le menu de son profil :\n\n- **Bloquer** l'empêche de t'écrire et de te défier.\n- **Signaler** prévient l'équipe.\n\nTu retrouves les membres bloqués dans les paramètres, sous **Confidentialité**.",
        'harcèlement, insulte, débloquer',
      ],
    },
  },
  xp_levels: {
    title: 'XP, niveaux et paliers',
    description: 'Comment tu progresses.',
    questions: {
      xp_1: [
        'Comment gagner des XP ?',
        'Avec tes paris, les **missions**, les succès, la récompense du jour et le parrainage. Les XP font monter ton niveau. Ils ne se changent jamais en ZUV.',
        'expérience, récompense',
      ],
      xp_2: [
        'Niveau ou palier, quelle différence ?',
        'Le **niveau** vient de tes XP. Le **palier** vient de ton score de devin, donc de tes pronostics : il y en a 17.',
        'rang, classement, points',
      ],
    },
  },
  security: {
    title: 'Sécurité',
    description: 'Garder ton compte à toi.',
    questions: {
      sec_1: [
        'À quoi sert la double authentification ?',
        "À chaque connexion, Zebrolan demande en plus un code donné par ton application d'authentification.\n\nGarde tes **codes de secours** hors de ton téléphone : chacun remplace ce code une fois.",
        '2fa, a2f, deux facteurs',
      ],
      sec_2: [
        "Comment marche le verrou de l'app ?",
        "Il demande ton empreinte, ton visage ou le code du téléphone au lancement de l'app, et après l'absence que tu choisis. Il ne vaut que pour **ce téléphone**.\n\nTu l'actives dans les paramètres, sous **Sécurité**.",
        'verrouiller, biométrie, pin',
      ],
      sec_3: [
        "J'ai perdu mon téléphone",
        '1. Connecte-toi sur un autre appareil.\n2. Dans **Sécurité**, déconnecte le téléphone perdu.\n3. Change ton mot de passe, si tu en as un.',
        'volé, piraté, session',
      ],
      sec_4: [
        "J'ai oublié mon mot de passe",
        "Sur l'écran de connexion, touche **Recevoir un code** : il arrive par email et te connecte sans mot de passe.\n\nPour en choisir un nouveau, touche **Me connecter avec un mot de passe**, puis **Mot de passe oublié**.",
        'connexion, réinitialiser',
      ],
    },
  },
  account: {
    title: 'Compte et limites',
    description: 'Ton profil, tes données, tes pauses.',
    questions: {
      acc_1: [
        "Comment changer de pseudo ou d'email ?",
        "Dans les paramètres, ouvre **Compte**. Après un changement de pseudo, il faut patienter avant le suivant : la page dit combien de jours. Un changement d'email se confirme par un code.",
        'nom, adresse, modifier',
      ],
      acc_2: [
        'Comment me fixer une limite ou faire une pause ?',
        "Dans les paramètres, ouvre **Jeu responsable**.\n\n- Une limite plus basse vaut tout de suite, une plus haute après un délai.\n- Une **pause** dure 24 heures, 7 jours ou 30 jours.\n- Une **auto-exclusion** dure 6 mois, un an ou pour toujours.\n\nNi l'une ni l'autre ne peut être écourtée. Si le jeu te pèse, parles-en : notre équipe est là.",
        'arrêter, addiction, dépendance',
      ],
      acc_3: [
        'Comment récupérer mes données ?',
        'Dans **Compte**, touche **Exporter mes données**. Tu obtiens un fichier à enregistrer ou à partager.',
        'télécharger, rgpd',
      ],
      acc_4: [
        'Comment supprimer mon compte ?',
        "Dans **Compte**, touche **Supprimer mon compte**. Si des paris en jeu l'empêchent, l'app te dit lesquels.\n\nC'est définitif, et ton solde est perdu.",
        'fermer, effacer, désinscrire',
      ],
    },
  },
};
