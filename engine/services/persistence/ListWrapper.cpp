/*
 * Makes the table of wrapped lists and instantiates them for int.
 */
#include "engine/services/persistence/ListWrapper.h"

#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

template <class T>
PERSISTED_RECORD(ListWrapper<T>)

template class ListWrapper<int>;

}  // namespace Engine
