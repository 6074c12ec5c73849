#pragma once

#include <string_view>
#include <vector>

namespace Platform {

// A stretch of a text in one style. Tags lie between the spans.
struct TextSpan {
    std::size_t Begin, End;  // bytes
    bool Bold = false;
    float Size = 0;  // 0: the label's own
};

// Understands <b>…</b> and <size=n>…</size>. Unknown and unclosed tags stay in the spans.
std::vector<TextSpan> ReadRichText(std::string_view text);

}  // namespace Platform
