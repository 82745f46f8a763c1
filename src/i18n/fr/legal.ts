export default {
  'legal.gate.accept': 'Accepter et continuer',
  'legal.gate.acceptError': "Ton accord n'a pas été enregistré. Vérifie ta connexion et réessaie.",
  'legal.gate.body':
    "Les conditions d'utilisation (version {{terms}}) et la politique de confidentialité (version {{privacy}}) s'appliquent désormais. Lis-les, puis accepte-les pour continuer.",
  'legal.gate.loadError': "Les versions en vigueur n'ont pas pu être chargées. Réessaie dans un instant.",
  'legal.gate.loading': 'Chargement des versions en vigueur…',
  'legal.gate.logout': 'Se déconnecter',
  'legal.gate.outdated': 'De nouvelles versions viennent de paraître. Lis-les avant de les accepter.',
  'legal.gate.readPrivacy': 'Politique de confidentialité',
  'legal.gate.readTerms': "Conditions d'utilisation",
  'legal.gate.title': 'Les règles de Zebrolan',
  'legal.privacy.title': 'Politique de confidentialité',
  'legal.published.cta': 'Lire sur le site',
  'legal.published.hint': "Ouvre la page dans le navigateur de l'app",
  'legal.tos.title': "Conditions d'utilisation",
  'refonteV2.securiteAide.cguSurLeSite':
    "Les conditions d'utilisation sont publiées sur le site de Zebrolan. C'est cette version qui fait foi.",
  'refonteV2.securiteAide.confidentialiteSurLeSite':
    "La politique de confidentialité est publiée sur le site de Zebrolan. Elle dit quelles données l'app garde, et pourquoi.",
  'refonteV2.securiteAide.sansCopie': "L'app n'en garde pas de copie : tu lis toujours la version en vigueur.",
} as const;
