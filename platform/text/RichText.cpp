/*
 * Splits a text with tags into spans of one style. FindTags first picks the tags that have a
 * partner, and ReadRichText then walks through them with a stack of outer styles. As the pairs are
 * properly nested by then, that stack is never empty at a closing tag.
 */
#include "platform/text/RichText.h"

#include <algorithm>
#include <charconv>
#include <string>

namespace Platform {
namespace {

constexpr float MOST = 500;  // a larger size, say in a title from a server, would hide the screen

struct Tag {
    std::size_t Begin, End;
    bool Opens;
    float Size;  // 0: bold
    bool Paired = false;
};

bool SameKind(const Tag& a, const Tag& b) {
    // Two size tags match whatever their numbers are.
    return (a.Size > 0) == (b.Size > 0);
}

// The tag that begins at `<`; End is 0 when there is none.
Tag ReadTag(std::string_view text, std::size_t begin) {
    const std::size_t close = text.find('>', begin);
    if (close == std::string_view::npos) return {};
    const std::string_view name = text.substr(begin + 1, close - begin - 1);
    const auto tag = [&](bool opens, float size) { return Tag{begin, close + 1, opens, size}; };
    if (name == "b") return tag(true, 0);
    if (name == "/b") return tag(false, 0);
    // The 1 only marks the kind, see SameKind.
    if (name == "/size") return tag(false, 1);
    if (!name.starts_with("size=")) return {};
    float size = 0;
    const auto [end, fault] = std::from_chars(name.data() + 5, name.data() + name.size(), size);
    // The number has to fill the rest of the tag: "size=12px", "size=0" and "size=nan" are all
    // refused.
    if (fault != std::errc() || end != name.data() + name.size() || !(size > 0)) return {};
    return tag(true, std::min(size, MOST));
}

// All tags that have a partner. What was opened in between and not closed is text.
std::vector<Tag> FindTags(std::string_view text) {
    std::vector<Tag> tags;
    std::vector<std::size_t> open;
    // Goes on right behind the `<`, not behind the `>`, so that in "<<b>" the second one is still
    // found.
    for (std::size_t at = text.find('<'); at != std::string_view::npos; at = text.find('<', at + 1)) {
        Tag tag = ReadTag(text, at);
        if (!tag.End) continue;
        if (tag.Opens) {
            // The index this tag gets when it is added below.
            open.push_back(tags.size());
        } else {
            // From the innermost outwards. In "<b><size=9>x</b>" the size tag is passed over,
            // loses its chance of a partner and stays text.
            const auto partner = std::find_if(open.rbegin(), open.rend(), [&](std::size_t one) { return SameKind(tags[one], tag); });
            if (partner == open.rend()) continue;
            tags[*partner].Paired = tag.Paired = true;
            // base() points one past the partner, hence the step back; all that was opened later
            // goes with it.
            open.erase(partner.base() - 1, open.end());
        }
        tags.push_back(tag);
    }
    std::erase_if(tags, [](const Tag& tag) { return !tag.Paired; });
    return tags;
}

}  // namespace

std::vector<TextSpan> ReadRichText(std::string_view text) {
    std::vector<TextSpan> spans;
    std::vector<TextSpan> outer;
    TextSpan current{0, 0};
    const auto end = [&](std::size_t at) {
        current.End = at;
        // "a<b>b</b>" gives the bytes 0 to 1 plain and 4 to 5 bold; the empty stretch at the end
        // is left out.
        if (current.End > current.Begin) spans.push_back(current);
    };
    for (const Tag& tag : FindTags(text)) {
        end(tag.Begin);
        if (tag.Opens) {
            outer.push_back(current);
            if (tag.Size > 0)
                current.Size = tag.Size;
            else
                current.Bold = true;
        } else {
            // Brings back the style from before the opening tag; Begin is set again below.
            current = outer.back();
            outer.pop_back();
        }
        current.Begin = tag.End;
    }
    end(text.size());
    return spans;
}

}  // namespace Platform
