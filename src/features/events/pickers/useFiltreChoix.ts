import { useState } from 'react';
import type { Event } from '#/features/events/event';
import { normaliserRecherche } from './normaliserRecherche';
import { resolvePickerCategoryKey } from './pickerCategories';

/** For a picker whose owner keeps the search, so that it outlasts the picker. */
export interface FiltreChoix {
  recherche: string;
  onRecherche: (recherche: string) => void;
  categorie: string | null;
  onCategorie: (categorie: string | null) => void;
}

function filtrer(events: readonly Event[], recherche: string, categorie: string | null) {
  const cherchee = normaliserRecherche(recherche);
  return events.filter(
    (event) =>
      (categorie === null || resolvePickerCategoryKey(event) === categorie) &&
      (!cherchee || normaliserRecherche(event.title).includes(cherchee)),
  );
}

/** Which of the given events a picker shows, by a word and a category. */
export function useFiltreChoix(events: readonly Event[], onChoisir: (event: Event) => void, filtre?: FiltreChoix) {
  const [texte, setTexte] = useState('');
  const [choisie, setChoisie] = useState<string | null>(null);
  const recherche = filtre ? filtre.recherche : texte;
  const categorie = filtre ? filtre.categorie : choisie;

  const categories = [...new Set(events.map(resolvePickerCategoryKey))];
  const filtres = filtrer(events, recherche, categorie);
  const parId = new Map(events.map((event) => [event.id, event]));
  return {
    recherche,
    setRecherche: filtre ? filtre.onRecherche : setTexte,
    categorie,
    setCategorie: filtre ? filtre.onCategorie : setChoisie,
    categories,
    filtres,
    choisir: (id: string) => {
      const event = parId.get(id);
      if (event) onChoisir(event);
    },
  };
}
