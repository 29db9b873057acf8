export const iconFace = 'MaterialDesignIcons';

// A phone's build has the fonts of `fonts.web.ts` packed in: they are there from the start.
export const useTextFonts = () => true;
export const useIconFont = () => true;
export const loadIconFont = async (): Promise<void> => {};
