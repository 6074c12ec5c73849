/*
 * Builds clips from JSON and keeps them by name, together with the list of node values they move.
 * Read finds or adds each clip and fills in its node channels, events and root movement; ReadNodes
 * turns keys into functions of time and ties each to a slot. Slots are shared by the clips of a
 * set, so two clips that move the same value of the same node use the same index. Faults are
 * gathered clip by clip and thrown together at the end.
 */
#include "platform/animation/ClipSet.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "platform/animation/Faults.h"
#include "platform/core/Curve.h"
#include "platform/resources/Resources.h"

namespace Platform {
namespace {

// A smooth curve for each number of the keys. In a loop that fills the clip, the movement runs on over the ends without a halt.
std::vector<Curve> ReadCurves(const Json& keys, std::size_t parts, const AnimationClip& clip) {
    // One list of keys for each number: a position's keys are split into x, y and z. With a single
    // part the value stands bare in the key, not in an array.
    std::vector<std::vector<Curve::Key>> read(parts);
    for (const Json& key : keys) {
        const Json& value = key.at(1);
        if (parts > 1 && value.size() != parts) throw std::runtime_error("expected " + std::to_string(parts) + " numbers at each time");
        for (std::size_t i = 0; i < parts; ++i) read[i].push_back({key.at(0).get<float>(), (parts > 1 ? value[i] : value).get<float>()});
    }
    std::vector<Curve> curves;
    for (auto& part : read) {
        // Adds a key beyond either end, taken from the neighbouring round. In a loop of length 2
        // with the keys 0:0, 0.5:90, 1.5:270 and 2:360, `step` is 360, so 2.5:450 and -0.5:-90 are
        // added and the curve passes both ends at its full pace. Both neighbours are copied before
        // the list grows, since their positions shift.
        if (clip.Loop && part.size() > 1 && part.front().Time == 0 && part.back().Time == clip.Length) {
            const float step = part.back().Value - part.front().Value;
            const Curve::Key before = part[part.size() - 2], after = part[1];
            part.push_back({after.Time + clip.Length, after.Value + step});
            part.insert(part.begin(), {before.Time - clip.Length, before.Value - step});
        }
        curves.emplace_back(std::move(part));
    }
    return curves;
}

std::function<Vector4(float)> ReadNodeValue(const Json& keys, ClipSet::Value what, const AnimationClip& clip) {
    using enum ClipSet::Value;
    if (!keys.is_array() || keys.empty()) throw std::runtime_error("expected [[time, value], …]");
    if (what == Active) {
        std::vector<std::pair<float, bool>> steps;
        for (const Json& key : keys) steps.emplace_back(key.at(0).get<float>(), key.at(1).get<bool>());
        // A switch has no values in between: the last listed key whose time has come counts, so
        // keys belong in rising order. Before the first key its value holds already. The small
        // tolerance catches a time that rounding left just short of a key.
        return [steps](float time) {
            bool on = steps.front().second;
            for (const auto& [from, value] : steps)
                if (from <= time + 1e-4f) on = value;
            return Vector4(on);
        };
    }
    const auto curves = ReadCurves(keys, what == Opacity ? 1 : 3, clip);
    return [curves, what](float time) {
        if (what == Opacity) return Vector4(curves[0].At(time));
        // Rotations are interpolated as angles and become a quaternion only afterwards, so keys
        // from 0 to 360 make a full turn instead of none. The result carries x, y, z, w in this
        // order.
        const Vector3 value(curves[0].At(time), curves[1].At(time), curves[2].At(time));
        if (what != Rotation) return Vector4(value, 0);
        const Quaternion turn = Maths::FromEuler(value);
        return Vector4(turn.x, turn.y, turn.z, turn.w);
    };
}

void ReadNodes(ClipSet& set, AnimationClip& clip, const Json& nodes) {
    static const std::pair<const char*, ClipSet::Value> VALUES[] = {{"position", ClipSet::Value::Position},
                                                                    {"rotation", ClipSet::Value::Rotation},
                                                                    {"scale", ClipSet::Value::Scale},
                                                                    {"opacity", ClipSet::Value::Opacity},
                                                                    {"active", ClipSet::Value::Active}};
    for (const auto& [node, values] : nodes.items())
        for (const auto& [name, keys] : values.items()) {
            const auto known =
                std::find_if(std::begin(VALUES), std::end(VALUES), [&, &name = name](const auto& entry) { return name == entry.first; });
            if (known == std::end(VALUES)) throw std::runtime_error("nodes: \"" + name + "\" can't be moved");
            clip.AddChannel(set.SlotOf(node, known->second), known->second == ClipSet::Value::Rotation,
                            ReadNodeValue(keys, known->second, clip));
        }
}

// Times must lie within the clip, with a little room for rounding at its end, and rise strictly:
// two keys at the same time are refused. An empty list gives an empty way.
std::vector<AnimationClip::Key<float>> ReadWay(const Json& keys, float length) {
    std::vector<AnimationClip::Key<float>> way;
    for (const Json& key : keys) {
        way.push_back({key.at(0).get<float>(), key.at(1).get<float>()});
        if (way.back().Time > length + 1e-4f || way.back().Time < 0) throw std::runtime_error("root: a key lies outside of the clip");
        if (way.size() > 1 && way.back().Time <= way[way.size() - 2].Time) throw std::runtime_error("root: the times must rise");
    }
    return way;
}

// An event is [time, operation] or [time, operation, text]; without the third entry the text is
// empty.
ClipEvent ReadEvent(const Json& event, float length) {
    ClipEvent read{event.at(0).get<float>(), event.at(1).get<std::string>(), event.size() > 2 ? event[2].get<std::string>() : ""};
    if (read.Time > length + 1e-4f || read.Time < 0) throw std::runtime_error("the event " + read.Operation + " lies outside of the clip");
    return read;
}

}  // namespace

std::shared_ptr<ClipSet> ClipSet::FromFile(const ResourceFile& file) {
    auto set = std::make_shared<ClipSet>();
    set->Read(ParseJson(file.Bytes, file.File.filename().string()));
    return set;
}

std::shared_ptr<AnimationClip> ClipSet::Find(std::string_view name) const {
    const auto found = clips.find(name);
    return found == clips.end() ? nullptr : found->second;
}

std::vector<std::string> ClipSet::Names() const {
    std::vector<std::string> names;
    for (const auto& entry : clips) names.push_back(entry.first);
    return names;
}

AnimationClip& ClipSet::Add(std::string name, float length) {
    // Written as a negation so that NaN is refused as well. ClipPlayer divides by the length.
    if (!(length > 0)) throw std::runtime_error(name + ": a clip needs a length above 0");
    // A clip that already has this name is replaced in the set; whoever holds the earlier one by
    // its pointer keeps it.
    auto& clip = clips[name];
    clip = std::make_shared<AnimationClip>(name, length);
    return *clip;
}

// Gives the index of a slot and adds the slot when it is new. Slots are only ever appended, so an
// index that a channel holds stays right.
int ClipSet::SlotOf(const std::string& node, Value what) {
    const Slot slot{node, what};
    const auto known = std::find(slots.begin(), slots.end(), slot);
    // Taken before push_back, which may invalidate `known`. For a new slot this is the old size,
    // which is just where it goes.
    const int index = static_cast<int>(known - slots.begin());
    if (known == slots.end()) slots.push_back(slot);
    return index;
}

void ClipSet::Read(const Json& file) {
    Faults faults;
    for (const auto& [clipName, entry] : file.items()) {
        if (clipName.starts_with("//")) continue;
        const std::string& name = clipName;
        const Json& content = entry;
        // The first fault ends the reading of this clip, but the others are still read, so the
        // message names each clip that has one.
        faults.Try(name, [&] {
            const auto known = Find(name);
            // The length counts only for a new clip, where a missing one becomes 0 and Add refuses
            // it. A clip that is there already keeps its own.
            AnimationClip& clip = known ? *known : Add(name, content.value("length", 0.0f));
            // Set before the entries are read, because ReadCurves looks at it to join the ends of
            // a loop.
            clip.Loop = content.value("loop", false);
            for (const auto& [key, value] : content.items()) {
                if (key == "length" || key == "loop") continue;
                if (key == "nodes") {
                    ReadNodes(*this, clip, value);
                } else if (key == "events") {
                    for (const Json& event : value) clip.Events.push_back(ReadEvent(event, clip.Length));
                } else if (key == "root") {
                    for (const auto& [way, keys] : value.items()) {
                        if (way != "forward" && way != "up" && way != "turn") throw std::runtime_error("root: \"" + way + "\" is no way");
                        (way == "forward" ? clip.Forward : way == "up" ? clip.Up : clip.Turn) = ReadWay(keys, clip.Length);
                    }
                } else if (!key.starts_with("//")) {
                    throw std::runtime_error("unknown entry \"" + key + "\"");
                }
            }
            // Stable, so that events at the same time stay in the order of the file.
            std::stable_sort(clip.Events.begin(), clip.Events.end(), [](const auto& a, const auto& b) { return a.Time < b.Time; });
        });
    }
    faults.Throw();
}

}  // namespace Platform
