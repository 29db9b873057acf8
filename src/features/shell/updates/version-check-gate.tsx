import { useEffect, useState, type ReactNode } from 'react';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { whenIdle } from '@/shared/platform/when-idle';
import { useBaseUrl, useResidencyId, useUserType } from '@/shared/session/session-hooks';
import { UnitType } from '@/shared/session/units';
import { ForcedUpdate } from './forced-update';
import {
  showSoftUpgradeWarning,
  versionCheck,
  VersionCheckResult,
  type UpdateAdvice,
} from './version-check';

type VersionCheckGateProps = {
  checkPath?: string;
  userType?: UnitType;
  residencyId?: string;
  children: ReactNode;
};

/** Shows its children, until the server says that this build is no longer supported. */
export function VersionCheckGate({
  checkPath = '/version_check',
  userType,
  residencyId,
  children,
}: VersionCheckGateProps) {
  const checkUrl = useBaseUrl(checkPath);
  const [payload, setPayload] = useState<UpdateAdvice>();
  useEffect(() => {
    const check = async () => {
      const answer = await versionCheck(checkUrl, userType, residencyId);
      if (answer?.update === VersionCheckResult.HARD) setPayload(answer);
      if (answer?.update === VersionCheckResult.SOFT) showSoftUpgradeWarning(answer);
    };
    // The first page comes first.
    whenIdle(() => void check());
  }, [checkUrl, userType, residencyId]);
  return payload ? <ForcedUpdate payload={payload} /> : children;
}

/** The same question for the resident's selected home. */
export function UserVersionCheckGate({ children }: { children: ReactNode }) {
  const userType = useUserType();
  const residencyId = useResidencyId();
  useWhen(!userType, () =>
    Datadog.addError(new Error('UserVersionCheckGate rendered with userType undefined')),
  );
  useEffect(() => {
    if (!userType || userType === UnitType.Residesk || residencyId) return;
    Datadog.addError(
      new Error(
        'UserVersionCheckGate rendered with residencyId undefined for an onboarding or hearthlane unit',
      ),
      { unitType: userType },
    );
  }, [userType, residencyId]);
  return (
    <VersionCheckGate checkPath="/user_version_check" userType={userType} residencyId={residencyId}>
      {children}
    </VersionCheckGate>
  );
}
