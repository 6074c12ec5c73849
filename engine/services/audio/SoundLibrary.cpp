/*
 * Finds a clip's entry by its name, either in one list or by asking several libraries in order.
 */
#include "engine/services/audio/SoundLibrary.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(SoundLibrary)
REGISTER_COMPONENT(SimpleSoundLibrary)
REGISTER_COMPONENT(CompositeSoundLibrary)

const SoundLibraryEntry* SimpleSoundLibrary::Find(const std::string& clipName) const {
    const SoundLibraryEntry* found = nullptr;
    for (const SoundLibraryEntry& entry : sounds) {
        if (!entry.clip || entry.clip->Name() != clipName) continue;
        // The search goes on after a hit only to catch a second entry of that name.
        if (found) throw std::logic_error("Two sounds of the library are called " + clipName);
        found = &entry;
    }
    return found;
}

const SoundLibraryEntry* CompositeSoundLibrary::Find(const std::string& clipName) const {
    // Unset libraries are skipped; the first that knows the clip wins, so earlier ones override
    // later ones.
    for (const auto& library : libraries)
        if (const SoundLibraryEntry* entry = library ? library->Find(clipName) : nullptr) return entry;
    return nullptr;
}

}  // namespace Engine
