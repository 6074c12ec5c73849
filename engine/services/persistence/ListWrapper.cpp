#include "services/persistence/ListWrapper.h"

#include "services/persistence/PersistedRecord.h"

namespace Engine {

template <class T>
PERSISTED_RECORD(ListWrapper<T>)

template class ListWrapper<int>;

}  // namespace Engine
