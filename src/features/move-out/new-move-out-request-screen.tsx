import { LoadingPart } from '@/shared/page/loading-spinner';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { useFeatures } from '@/shared/residency/use-features';
import { MoveOutPage } from './move-out-page';
import { MoveOutRequest } from './move-out-request';

/** Where residents give notice. It is left only when the server says that they can't do that here. */
export function NewMoveOutRequestScreen({ pmInitiated = false }: { pmInitiated?: boolean }) {
  const { data: features, fetching } = useFeatures(['move_out_notice']);
  if (features?.move_out_notice) return <MoveOutRequest pmInitiated={pmInitiated} />;
  return <MoveOutPage>{fetching ? <LoadingPart /> : <DismissTo href="/contact" />}</MoveOutPage>;
}

/** The property manager has begun it: date and reason are known. */
export const BankInfoMoveOutRequestScreen = () => <NewMoveOutRequestScreen pmInitiated />;
