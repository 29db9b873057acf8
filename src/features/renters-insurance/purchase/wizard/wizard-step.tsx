/*
 * Gives the wizard's steps their common frame. From the step name it looks up the progress, the
 * translated button texts and the neighbouring steps, so a step supplies just its title, content
 * and exceptions. The order of stepNames decides where "Next" and "Previous" lead; reordering that
 * list reorders the wizard. The shared navigation lock disables the default "Next" but leaves
 * "Previous" usable.
 */
import { ButtonFooter, Heading } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { NavigationButton } from '../../coverage/controls/navigation-button';
import { LegalInfoFooter } from '../../coverage/help/legal-info-footer';
import { AlreadyCovered } from '../product/already-covered';
import { BuyFlowHeader } from './buy-flow-header';
import { useIsBuyFlowNavigationDisabled } from '../flow/navigation-lock';
import { StepScreen } from './step-screen';
import { routeOf, stepNames, steps, type WizardStepName } from '../flow/steps';

type WizardStepProps = {
  stepName: WizardStepName;
  title: string;
  children?: ReactNode;
  /** Shows above the line that names the insurance agency. */
  footnote?: ReactNode;
  /** In place of "Next" and its way to the next step. */
  onNext?: () => void;
  /**
   * Replaces the default button altogether, so onNext and the lock have no effect when this is
   * given.
   */
  nextButton?: ReactNode;
};

/** The layout of a step: progress, title, content, and the buttons to the next and previous step. */
export function WizardStep({
  stepName,
  title,
  children,
  footnote,
  onNext,
  nextButton,
}: WizardStepProps) {
  // texts names the step's section in the translations; each section used here needs progressName
  // and the two button texts.
  const { progress, texts } = steps[stepName];
  const { t } = useTranslation('rentersInsurance', { keyPrefix: `steps.${texts}` });
  const isLocked = useIsBuyFlowNavigationDisabled();
  const place = stepNames.indexOf(stepName);
  // Reading past either end of the list gives undefined. At place 0, stepNames[-1] is undefined
  // and no "Previous" button is shown; at the last place, next is undefined and the button gets no
  // href.
  const [previous, next] = [stepNames[place - 1], stepNames[place + 1]];
  return (
    <>
      <StepScreen currentStepName={stepName}>
        <BuyFlowHeader currentProgress={progress} currentProgressName={t('progressName')} />
        <View style={styles.content}>
          <AlreadyCovered />
          <Heading>{title}</Heading>
          {children}
          <View style={styles.atBottom}>
            {footnote}
            <LegalInfoFooter />
          </View>
        </View>
      </StepScreen>
      <ButtonFooter type="stacked" showDivider>
        {nextButton ?? (
          <NavigationButton
            text={t('navigationNextButton')}
            isDisabled={isLocked}
            href={next && routeOf(next)}
            onPress={onNext}
          />
        )}
        {previous && (
          <NavigationButton
            text={t('navigationPreviousButton')}
            type="outlined"
            href={routeOf(previous)}
            dismissTo
            isLink
          />
        )}
      </ButtonFooter>
    </>
  );
}

/**
 * The content grows to fill the screen, and the automatic top margin then pushes the footnote and
 * legal footer to the bottom of a short step. On a long step they simply follow the content.
 */
const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1, gap: theme.spacing.md, padding: theme.spacing.md },
  atBottom: { marginTop: 'auto', gap: theme.spacing.md },
}));
