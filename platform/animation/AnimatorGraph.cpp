/*
 * Builds an animator's graph from JSON and refuses one that could get stuck. Reader fills the
 * graph in order: parameters and layers, then the states that refer to them, then the transitions
 * that refer to states, and last come checks that need all of these. Names are resolved to indices
 * here, so playing needs no further search by name. Faults are gathered on the way and thrown
 * together at the end, so one run reports as many as it can.
 */
#include "platform/animation/AnimatorGraph.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <set>

#include "platform/animation/Faults.h"
#include "platform/resources/Resources.h"

namespace Platform {
namespace {

using Is = AnimatorGraph::Condition::Is;

// Serves parameters and states alike, as both carry a Hash. Returns the index of the first match,
// or -1.
template <class List>
int IndexOfHash(const List& list, int hash) {
    const auto found = std::find_if(list.begin(), list.end(), [hash](const auto& entry) { return entry.Hash == hash; });
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

// Refuses keys that aren't known, so a misspelt "fade" is reported instead of quietly leaving the
// default. Keys that begin with "//" pass as remarks.
void CheckEntries(const Json& node, std::initializer_list<std::string_view> known) {
    for (const auto& [key, value] : node.items())
        if (!key.starts_with("//") && std::find(known.begin(), known.end(), key) == known.end())
            throw std::runtime_error("unknown entry \"" + key + "\"");
}

class Reader {
public:
    explicit Reader(AnimatorGraph& graph) : graph(graph) {}

    void Read(const Json& file) {
        faults.Try("the file", [&] { CheckEntries(file, {"parameters", "layers", "states", "transitions"}); });
        if (file.contains("parameters")) ReadParameters(file["parameters"]);
        faults.Try("layers", [&] { ReadLayers(file.value("layers", Json::array())); });
        for (const Json& state : file.value("states", Json::array()))
            faults.Try("state " + state.value("name", "?"), [&] { ReadState(state); });
        // First those from "any", so that they are tried before a state's own.
        const Json transitions = file.value("transitions", Json::array());
        // Two passes over the same list keep the file's order within each group. That order ends
        // up in State::Ways, where the first transition that is due and whose conditions hold
        // wins.
        for (const bool any : {true, false})
            for (const Json& transition : transitions)
                if ((transition.value("from", Json()) == "any") == any)
                    faults.Try("transition to " + transition.value("to", "?"), [&] { ReadTransition(transition, any); });
        CheckLayers();
        CheckWaysOut();
        faults.Throw();
    }

private:
    void ReadParameters(const Json& parameters) {
        for (const auto& [name, start] : parameters.items()) {
            const bool trigger = start == "trigger";
            // The fault is noted but the parameter is added all the same, so conditions that name
            // it don't raise faults of their own.
            if (!trigger && !start.is_number() && !start.is_boolean())
                faults.Add("parameter " + name + ": expected a number, true, false or \"trigger\"");
            // true starts at 1; false and triggers start at 0.
            const float value = start.is_number() ? start.get<float>() : start == true ? 1.0f : 0.0f;
            graph.Parameters.push_back({name, AnimatorHash(name), trigger, value});
        }
    }

    void ReadLayers(const Json& layers) {
        for (const Json& layer : layers) {
            CheckEntries(layer, {"name", "weight"});
            graph.Layers.push_back({layer.at("name").get<std::string>(), layer.value("weight", 1.0f)});
        }
        // Without layers in the file there is one of weight 1. It has index 0, where states
        // without a "layer" entry go, and the name that FullName puts before plain names.
        if (graph.Layers.empty()) graph.Layers.push_back({"Base Layer"});
    }

    void ReadState(const Json& node) {
        CheckEntries(node, {"name", "layer", "clip", "clips", "blend", "loop", "speed", "stays"});
        AnimatorGraph::State state;
        // "Run" becomes "Base Layer.Run", while "Attack.Left" stays as it is. The part before the
        // dot doesn't choose the layer; the "layer" entry does.
        state.Name = FullName(node.at("name").get<std::string>());
        state.Hash = AnimatorHash(state.Name);
        // Compared by hash, since states are looked up by hash later: two names that share one
        // couldn't be told apart.
        if (graph.FindState(state.Hash) >= 0) throw std::runtime_error("there are two of this name");
        if (node.contains("layer")) state.Layer = LayerCalled(node["layer"].get<std::string>());
        state.Loop = node.value("loop", false);
        state.Speed = node.value("speed", 1.0f);
        if (node.value("stays", false)) stays.insert(state.Name);
        // The first state of a layer in the file is where that layer starts. The state is added
        // just below, so the present size is its index.
        if (graph.Layers[state.Layer].First < 0) graph.Layers[state.Layer].First = static_cast<int>(graph.States.size());
        // A state with a fault in its clips is still known to the transitions.
        AnimatorGraph::State& made = graph.States.emplace_back(std::move(state));
        // A single clip needs no place on a blend, hence 0. A state may also have no clip at all;
        // it then counts as one second long and moves nothing.
        if (node.contains("clip")) made.Clips.push_back({ClipCalled(node["clip"].get<std::string>()), 0});
        if (!node.contains("blend")) return;
        made.Blend = ParameterCalled(node["blend"].get<std::string>());
        for (const Json& place : node.at("clips"))
            made.Clips.push_back({ClipCalled(place.at(0).get<std::string>()), place.at(1).get<float>()});
        if (made.Clips.empty()) throw std::runtime_error("a blend needs clips");
        // AnimatorLayer::MixOf takes the first clip that lies above the parameter and the one
        // before it as neighbours, which works only in ascending order: places 4, 0, 1 become 0,
        // 1, 4.
        std::stable_sort(made.Clips.begin(), made.Clips.end(), [](const auto& a, const auto& b) { return a.At < b.At; });
    }

    void ReadTransition(const Json& node, bool fromAny) {
        CheckEntries(node, {"from", "except", "to", "when", "after", "fade"});
        AnimatorGraph::Transition transition;
        transition.To = graph.FindState(AnimatorHash(FullName(node.at("to").get<std::string>())));
        if (transition.To < 0) throw std::runtime_error("there is no such state");
        // The target decides the layer. Every state the transition starts from must be on it too,
        // since a layer fades only between its own states.
        const int layer = graph.States[transition.To].Layer;
        for (const Json& condition : node.value("when", Json::array()))
            transition.When.push_back(ReadCondition(condition.get<std::string>()));
        const float fade = node.value("fade", transition.Fade);
        // Fades shorter than the default of 0.06 seconds are raised to it, and 0 or less means a
        // cut: 0.02 becomes 0.06, 0.2 stays, 0 stays 0.
        transition.Fade = fade > 0 ? std::max(fade, transition.Fade) : 0;

        const std::vector<int> except = node.contains("except") ? StatesCalled(node["except"]) : std::vector<int>();
        std::vector<int> from;
        if (fromAny) {
            // "any" means the states on the target's layer, not those of the whole graph.
            for (int state = 0; state < static_cast<int>(graph.States.size()); ++state)
                if (graph.States[state].Layer == layer) from.push_back(state);
        } else {
            from = StatesCalled(node.at("from"));
        }
        for (const int state : from) {
            // The target itself is left out, or a transition from "any" whose conditions still
            // hold would start its own state over and over.
            if (state == transition.To || std::find(except.begin(), except.end(), state) != except.end()) continue;
            if (graph.States[state].Layer != layer) throw std::runtime_error(graph.States[state].Name + " is on another layer");
            // Without conditions or "after", the fade is timed to finish as the clip does: at
            // normal speed a clip of 1.5 seconds with a fade of 0.2 is left after 1.3. With
            // conditions it may begin at once. The length differs from state to state, so each
            // gets its own copy of the transition.
            const float end = std::max(graph.States[state].Length() - transition.Fade, 0.0f);
            transition.After = node.value("after", transition.When.empty() ? end : 0.0f);
            graph.States[state].Ways.push_back(transition);
            if (!fromAny) ownWays.insert(state);
        }
    }

    AnimatorGraph::Condition ReadCondition(const std::string& text) const {
        // The spaces belong to the signs: "speed >= 0.5" gives parameter "speed", AtLeast and 0.5.
        // They also keep " > " from matching within " >= ". Without them the whole text is taken
        // for a parameter's name.
        static constexpr std::pair<std::string_view, Is> SIGNS[] = {{" >= ", Is::AtLeast}, {" <= ", Is::AtMost}, {" == ", Is::Equal},
                                                                    {" != ", Is::Other},   {" > ", Is::Above},   {" < ", Is::Below}};
        for (const auto& [sign, what] : SIGNS)
            if (const std::size_t at = text.find(sign); at != std::string::npos) {
                const std::string number = text.substr(at + sign.size());
                char* end = nullptr;
                const float value = std::strtof(number.c_str(), &end);
                // strtof stops at the first character it can't use, so anything left over, as in
                // "0.5x", is a fault. An empty text leaves nothing over and has to be caught
                // separately.
                if (number.empty() || *end) throw std::runtime_error("\"" + text + "\": expected a number");
                return {ParameterCalled(text.substr(0, at)), what, value};
            }
        // "!grounded" holds while the parameter is 0, plain "grounded" while it is anything else.
        if (text.starts_with('!')) return {ParameterCalled(text.substr(1)), Is::Clear, 0};
        return {ParameterCalled(text), Is::Set, 0};
    }

    // --- Names ---

    static std::string FullName(const std::string& name) { return name.find('.') == std::string::npos ? "Base Layer." + name : name; }

    int LayerCalled(const std::string& name) const {
        for (std::size_t i = 0; i < graph.Layers.size(); ++i)
            if (graph.Layers[i].Name == name) return static_cast<int>(i);
        throw std::runtime_error("there is no layer " + name);
    }
    // Throws where FindParameter returns -1, so a stored index can be used while playing without
    // another check.
    int ParameterCalled(const std::string& name) const {
        const int found = graph.FindParameter(AnimatorHash(name));
        if (found < 0) throw std::runtime_error("there is no parameter " + name);
        return found;
    }
    std::shared_ptr<const AnimationClip> ClipCalled(const std::string& name) const {
        auto clip = graph.Clips->Find(name);
        if (!clip) throw std::runtime_error("there is no clip " + name);
        return clip;
    }
    // One name or a list; each is a state or a group.
    std::vector<int> StatesCalled(const Json& names) const {
        std::vector<int> found;
        for (const Json& entry : names.is_array() ? names : Json::array({names})) {
            const std::string name = entry.get<std::string>();
            const std::size_t before = found.size();
            // "Attack" finds the state "Base Layer.Attack" as well as the group "Attack.Left",
            // "Attack.Right" and so on. The dot in the prefix keeps "Attacked.Left" out.
            for (int state = 0; state < static_cast<int>(graph.States.size()); ++state)
                if (graph.States[state].Name == FullName(name) || graph.States[state].Name.starts_with(name + ".")) found.push_back(state);
            // Compared for each entry, so one unknown name in a list is a fault even when the
            // others were found.
            if (found.size() == before) throw std::runtime_error("there is no state " + name);
        }
        return found;
    }

    // --- Checks of the whole ---

    void CheckLayers() {
        // An AnimatorLayer starts at First and uses it as an index into the states, so it can't
        // remain -1.
        for (const auto& layer : graph.Layers)
            if (layer.First < 0) faults.Add("layer " + layer.Name + " has no state");
    }

    // Only a loop may wait for a transition from "any": what has come to its end would stand still meanwhile.
    void CheckWaysOut() {
        for (int i = 0; i < static_cast<int>(graph.States.size()); ++i) {
            const AnimatorGraph::State& state = graph.States[i];
            // The only state of a layer has nowhere to go and needs no way out.
            const bool alone = std::none_of(graph.States.begin(), graph.States.end(),
                                            [&](const auto& other) { return &other != &state && other.Layer == state.Layer; });
            // Ways also holds the transitions from "any", which is enough for a loop. A state that
            // ends needs one listed in ownWays, or "stays" in the file to show that standing still
            // is meant.
            const bool left = state.Loop ? !state.Ways.empty() : ownWays.contains(i);
            if (!left && !alone && !stays.contains(state.Name)) faults.Add("nothing leads out of " + state.Name);
        }
    }

    AnimatorGraph& graph;
    Faults faults;
    std::set<std::string> stays;
    std::set<int> ownWays;  // states with transitions of their own
};

}  // namespace

// Clips has to be set before the body runs, because Reader looks up clips through the graph. If
// Read throws, no graph comes into being.
AnimatorGraph::AnimatorGraph(const Json& file, std::shared_ptr<ClipSet> clips) : Clips(std::move(clips)) {
    Reader(*this).Read(file);
}

std::shared_ptr<AnimatorGraph> AnimatorGraph::FromFile(const ResourceFile& file) {
    auto clips = std::make_shared<ClipSet>();
    // Without text from a .clips file the set is left as it was made, and the graph is read
    // nevertheless.
    if (const std::string text = file.Companion(".clips"); !text.empty()) clips->Read(ParseJson(text, "its .clips"));
    return std::make_shared<AnimatorGraph>(ParseJson(file.Bytes, file.File.filename().string()), clips);
}

bool AnimatorGraph::Condition::Holds(float value) const {
    // Equal and Other compare floats exactly, so they suit whole numbers and switches better than
    // values that are computed.
    switch (What) {
        case Is::Set: return value != 0;
        case Is::Clear: return value == 0;
        case Is::Above: return value > Value;
        case Is::Below: return value < Value;
        case Is::AtLeast: return value >= Value;
        case Is::AtMost: return value <= Value;
        case Is::Equal: return value == Value;
        case Is::Other: return value != Value;
    }
    return false;
}

int AnimatorGraph::FindParameter(int hash) const {
    return IndexOfHash(Parameters, hash);
}
int AnimatorGraph::FindState(int hash) const {
    return IndexOfHash(States, hash);
}

}  // namespace Platform
