#pragma once

#include <vector>

#include "engine/services/persistence/BasePersistable.h"

namespace Engine {

// Lists of lists are stored as lists of these.
template <class T>
class ListWrapper : public BasePersistable {
public:
    std::vector<T> WrappedList;

    PERSISTED(ListWrapper, BasePersistable, WrappedList)
};

extern template class ListWrapper<int>;

}  // namespace Engine
