/*
 * Checks how numbered places in a pattern are filled with numbers and texts. Doubled braces become
 * single ones, and a form after the colon sets the digits. A pattern with a fault comes back
 * unchanged.
 */
#include <gtest/gtest.h>

#include "platform/core/FormatText.h"

using Platform::FormatText;

TEST(FormatText, FillsPatterns) {
    EXPECT_EQ(FormatText("{0:D1}:{1:D2}", {3, 7}), "3:07");
    EXPECT_EQ(FormatText("{1} a {0} {{{0}}}", {"Mair", std::string("Siôn")}), "Siôn a Mair {Mair}");
    EXPECT_EQ(FormatText("{0:D3}", {-7}), "-007");
    // Halves are rounded away from zero, so -2.5 becomes -3. A # shows its digit only when needed:
    // 0.95 rounds to 1.0 and is written as "1".
    const struct {
        double Value;
        const char *Form, *Text;
    } cases[] = {{12.34, "0.#", "12.3"}, {12.04, "0.#", "12"},    {0.95, "0.#", "1"},  {7, "0.00", "7.00"},
                 {-2.5, "0", "-3"},      {1.25, "0.0##", "1.25"}, {3, "0.0##", "3.0"}, {5, "00.0", "05.0"}};
    for (const auto& [value, form, text] : cases)
        EXPECT_EQ(FormatText("{0:" + std::string(form) + "}", {value}), text) << value << " as " << form;
}

TEST(FormatText, LeavesTextsWithAFaultAlone) {
    for (const char* pattern : {"{2}", "{0", "0}", "{}", "{name}", "{0:D}x{-1}", "{0:X}", "{0,5}", "{0:0.#0}", "{0:D99999999999}", "{"})
        EXPECT_EQ(FormatText(pattern, {1, 2}), pattern);
}
