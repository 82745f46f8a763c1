import { useState } from 'react';
import { View } from 'react-native';
import { rien } from '#/features/devtools/catalogue/exemples';
import { ChampCouloir } from '#/features/onboarding/corridor/kit/ChampCouloir';
import { EnTeteCouloir } from '#/features/onboarding/corridor/kit/EnTeteCouloir';
import { LienCouloir } from '#/features/onboarding/corridor/kit/LienCouloir';
import { PastilleSujet } from '#/features/onboarding/corridor/kit/PastilleSujet';
import { TitreCouloir } from '#/features/onboarding/corridor/kit/TitreCouloir';

function Sujets() {
  const [choisi, setChoisi] = useState('Sport');
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {['Politique', 'Sport', 'Crypto'].map((sujet) => (
        <PastilleSujet choisie={sujet === choisi} key={sujet} libelle={sujet} onPress={() => setChoisi(sujet)} />
      ))}
      <PastilleSujet choisie={false} compte={12} libelle="Tech" onPress={rien} />
    </View>
  );
}

const Exemples = () => (
  <>
    <EnTeteCouloir etape={2} onRetour={rien} />
    <TitreCouloir sousTitre="Tu y recevras un code à 6 chiffres." titre="Ton email" />
    <ChampCouloir accessibilityLabel="Email" placeholder="toi@exemple.fr" />
    <ChampCouloir accessibilityLabel="Email refusé" enErreur value="toi@exemple" />
    <Sujets />
    <LienCouloir libelle="Renvoyer un code" onPress={rien} variante="action" />
    <LienCouloir libelle="Plus tard" onPress={rien} />
  </>
);

export const couloir = {
  titre: "Couloir d'entrée",
  recette: "De la première page au premier pari, toujours sombre dans l'app",
  Exemples,
};
