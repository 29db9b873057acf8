import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

/** Whether the calling screen has focus: false until the router has said so. */
export const useIsFocused = () => {
  const [isFocused, setIsFocused] = useState(false);
  const nav = useNavigation();
  useEffect(() => {
    const t = setTimeout(() => {
      let n: any = nav; const out: any[] = [];
      while (n) { const st = n.getState?.(); out.push([n.isFocused(), st?.type, st?.index, st?.routes?.map((r: any) => r.name)]); n = n.getParent(); }
      console.log('FOCUSED', isFocused, JSON.stringify(out));
    }, 1000);
    return () => clearTimeout(t);
  });
  useFocusEffect(
    useCallback(() => {
      setIsFocused(true);
      return () => setIsFocused(false);
    }, []),
  );
  return isFocused;
};
