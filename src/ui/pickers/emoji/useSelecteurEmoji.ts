import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDeferredForList } from '#/core/useDeferredForList';
import { chargerGroupes } from './chargerGroupes';
import { ajouterRecent, chargerRecents, chargerTon, sauverRecents, sauverTon } from './emojiHabits';
import { construireLignes, construireRangees, type LigneEmoji, sectionsParDefaut } from './emojiLines';
import { avecTon, type EntreeEmoji, type GroupeEmoji, indexerParEmoji, tonDe } from './emojiTable';
import { rechercher } from './rechercher';

const NO_LINES: LigneEmoji[] = [];

/** All that a picker draws, and what a pick does. */
export function useSelecteurEmoji(onChoisir: (glyph: string) => void) {
  const { language } = useTranslation().i18n;
  // The lines keep the recents of the opening: a row that grew at each pick would move the grid under the finger.
  const [table, setTable] = useState<{ groups: GroupeEmoji[]; sections: LigneEmoji[] } | null>(null);
  const [failures, setFailures] = useState({ count: 0, shown: false });
  const [ton, setTon] = useState(0);
  const [requete, setRequete] = useState('');
  const recents = useRef<readonly string[]>([]);
  const searched = useDeferredForList(requete);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a retry raises the count.
  useEffect(() => {
    let wanted = true;
    Promise.all([chargerGroupes(language), chargerRecents(), chargerTon()]).then(
      ([groups, stored, tone]) => {
        if (!wanted) return;
        recents.current = stored;
        setTon(tone);
        setTable({ groups, sections: construireLignes(sectionsParDefaut(groups, stored, indexerParEmoji(groups))) });
      },
      () => wanted && setFailures(({ count }) => ({ count, shown: true })),
    );
    return () => {
      wanted = false;
    };
  }, [language, failures.count]);

  const results = table && searched.trim() ? construireRangees(rechercher(table.groups, searched), 'resultats') : null;

  /** With a glyph, it is a pick among the tones, and that tone stays. */
  const choisir = (entry: EntreeEmoji, toned?: string) => {
    const glyph = toned ?? avecTon(entry, ton);
    onChoisir(glyph);
    recents.current = ajouterRecent(recents.current, glyph);
    void sauverRecents(recents.current);
    if (!toned || !entry.tons) return;
    setTon(tonDe(entry, toned));
    void sauverTon(tonDe(entry, toned));
  };

  return {
    pret: table !== null,
    lignes: results ?? table?.sections ?? NO_LINES,
    aucunResultat: results?.length === 0,
    requete,
    setRequete,
    ton,
    choisir,
    /** Set while the table couldn't be fetched. */
    retry: failures.shown && !table ? () => setFailures({ count: failures.count + 1, shown: false }) : undefined,
  };
}
