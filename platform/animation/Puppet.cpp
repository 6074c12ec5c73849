/*
 * Blends the values of several clips into one pose and writes it to the objects they move. Bind
 * comes first and makes one entry for each slot of the clip set. After that a pose goes through
 * Begin, then Add and EndLayer for each layer, then Write. Sums are gathered in the entries, laid
 * over their poses by weight, and reach the objects only in Write.
 */
#include "platform/animation/Puppet.h"

#include <algorithm>

#include "platform/core/Log.h"
#include "platform/render/MeshRenderer.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/Object.h"

namespace Platform {
namespace {

Vector4 FromQuaternion(Quaternion turn) {
    return {turn.x, turn.y, turn.z, turn.w};
}
// Blended quaternions are no longer of length 1, so they are normalized before they are used as a
// turn. The constructor takes w first, while the vector holds it last.
Quaternion ToQuaternion(const Vector4& value) {
    return glm::normalize(Quaternion(value.w, value.x, value.y, value.z));
}

// The value that an object has now, spread over a vector. Opacity isn't read from the object: it
// counts as 1 at rest.
Vector4 ValueOf(const Object& node, ClipSet::Value what) {
    switch (what) {
        case ClipSet::Value::Position: return Vector4(node.Transform.LocalPosition(), 0);
        case ClipSet::Value::Rotation: return FromQuaternion(node.Transform.LocalRotation());
        case ClipSet::Value::Scale: return Vector4(node.Transform.LocalScale(), 0);
        case ClipSet::Value::Opacity: return Vector4(1);
        case ClipSet::Value::Active: return Vector4(node.Active());
    }
    return Vector4(0);
}

// A Fadeable takes the opacity for the whole object, and nothing else is touched then. Without
// one, a sprite and a mesh on the same object both get it.
void SetOpacity(Object& node, float opacity) {
    if (auto* fadeable = node.Get<Fadeable>()) return fadeable->SetOpacity(opacity);
    if (auto* sprite = node.Get<SpriteRenderer>()) sprite->color.A = opacity;
    if (auto* mesh = node.Get<MeshRenderer>()) mesh->color.A = opacity;
}

}  // namespace

void Puppet::Bind(Object& owner, const ClipSet& set) {
    nodes.clear();
    entries.clear();
    // `names` runs parallel to `nodes`: a name's position is its node's index. Slots that move the
    // same node share one reference, and a missing node is reported once however many slots name
    // it.
    std::vector<std::string> names;
    std::string missing;
    for (const ClipSet::Slot& slot : set.Slots()) {
        auto known = std::find(names.begin(), names.end(), slot.Node);
        if (known == names.end()) {
            // An empty name means the owner itself.
            Object* node = slot.Node.empty() ? &owner : owner.Find(slot.Node);
            if (!node) missing += (missing.empty() ? "" : ", ") + slot.Node;
            names.push_back(slot.Node);
            nodes.emplace_back(node);
            known = names.end() - 1;
        }
        const int index = static_cast<int>(known - names.begin());
        const Object* node = nodes[index].Get();
        // One entry a slot, missing nodes included, because Add takes the slot's number as an
        // index. Entries without a node are passed over in Write.
        entries.push_back({slot.What, index, node ? ValueOf(*node, slot.What) : Vector4(0)});
    }
    if (!missing.empty()) Log::Error(owner.Path() + ": its clips move what is not there: " + missing);
}

void Puppet::Begin() {
    for (Entry& entry : entries) {
        entry.Pose = entry.Rest;
        entry.Touched = false;
    }
}

// A layer with little weight in it covers the pose only in part. If one clip was added with 0.25,
// its value is Sum / 0.25 and the pose goes a quarter of the way to it, times the layer's weight.
// Sums above 1 are averaged and count as 1.
void Puppet::EndLayer(float weight) {
    for (Entry& entry : entries) {
        if (entry.Weight <= 0) continue;
        const float share = weight * std::min(entry.Weight, 1.0f);
        const Vector4 value = entry.Sum / entry.Weight;
        // Being active can't be blended, so the layer takes over from a share of a half on. For
        // rotations, q and -q are the same turn: when the two point apart, the pose moves towards
        // -value, which is the shorter way.
        if (entry.What == ClipSet::Value::Active)
            entry.Pose = share >= 0.5f ? value : entry.Pose;
        else if (entry.What == ClipSet::Value::Rotation && glm::dot(entry.Pose, value) < 0)
            entry.Pose -= (value + entry.Pose) * share;
        else
            entry.Pose += (value - entry.Pose) * share;
        entry.Touched = true;
        // Emptied for the next layer; Begin doesn't do it.
        entry.Sum = Vector4(0);
        entry.Weight = 0;
    }
}

void Puppet::Write(bool all) {
    for (const Entry& entry : entries)
        if (all || entry.Touched)
            if (Object* node = nodes[entry.Node].Get()) Write(*node, entry);
}

void Puppet::Write(Object& node, const Entry& entry) {
    switch (entry.What) {
        case ClipSet::Value::Position: return node.Transform.SetLocalPosition(Vector3(entry.Pose));
        case ClipSet::Value::Rotation: return node.Transform.SetLocalRotation(ToQuaternion(entry.Pose));
        case ClipSet::Value::Scale: return node.Transform.SetLocalScale(Vector3(entry.Pose));
        case ClipSet::Value::Opacity: return SetOpacity(node, std::clamp(entry.Pose.x, 0.0f, 1.0f));
        case ClipSet::Value::Active: return node.SetActive(entry.Pose.x >= 0.5f);
    }
}

}  // namespace Platform
