#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/scene/ComponentType.h"
#include "platform/sound/SoundClip.h"

namespace Engine {

struct SoundLibraryEntry {
    std::shared_ptr<Platform::SoundClip> clip;
    float volume = 1;
    BOOST_DESCRIBE_CLASS(SoundLibraryEntry, (), (clip, volume), (), ())
};

// Default volumes of clips, by clip name. A component, so that scene files can fill it.
class SoundLibrary : public Platform::Component {
public:
    // None when the library doesn't know the clip.
    virtual const SoundLibraryEntry* Find(const std::string& clipName) const = 0;
    COMPONENT(SoundLibrary, Platform::Component)
};

class SimpleSoundLibrary : public SoundLibrary {
public:
    std::vector<SoundLibraryEntry> sounds;

    // Two entries of one name are an error.
    const SoundLibraryEntry* Find(const std::string& clipName) const override;
    COMPONENT(SimpleSoundLibrary, SoundLibrary, sounds)
};

// Asks several libraries in turn.
class CompositeSoundLibrary : public SoundLibrary {
public:
    std::vector<Platform::Ref<SoundLibrary>> libraries;

    const SoundLibraryEntry* Find(const std::string& clipName) const override;
    COMPONENT(CompositeSoundLibrary, SoundLibrary, libraries)
};

}  // namespace Engine
