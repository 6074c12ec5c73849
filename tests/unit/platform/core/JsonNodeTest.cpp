/*
 * Checks a JSON tree that keeps values as they were spelled and reads them as text or number on
 * request. Parsing and writing are mostly tested against each other: what is parsed is written
 * again and compared. Input that is no JSON throws, while a missing member gives an empty node, so
 * that lookups can be chained without asking at each step.
 */
#include <gtest/gtest.h>

#include "platform/core/JsonNode.h"

using Platform::JsonNode;

TEST(JsonNode, LiteralsStayAsSpelledAndReadLikeTexts) {
    // 7.50 would lose its zero and the long number its last digits if they went through a double.
    const std::string text = R"({"price":7.50,"big":123456789012345678901234567890,"z":null,"a":[true,"7",1E2],"text":"Tŷ \"gwyn\"\n"})";
    const JsonNode node = JsonNode::Parse("\xEF\xBB\xBF" + text);
    EXPECT_EQ(node.ToText(), text);
    EXPECT_EQ(node["price"].Text(), "7.50");
    EXPECT_EQ(node["price"].Float(), 7.5f);
    // Text that isn't a whole number gives 0; it isn't cut to 7.
    EXPECT_EQ(node["price"].Int(), 0);
    EXPECT_EQ(node["z"].Text(), "null");
    EXPECT_EQ(node["a"].Items()[0].Text(), "true");
    EXPECT_EQ(node["a"].Items()[1].Int(), 7);
    EXPECT_EQ(node["missing"]["deeper"].Text(), "");
    EXPECT_FALSE(node["missing"]);
}

TEST(JsonNode, NumbersAreWrittenAsTexts) {
    JsonNode node;
    // Numbers are put in quotes, a double with 15 digits. Setting "float" again below replaces its
    // value in the old place, and only a Literal is written bare.
    node.Set("float", 0.1f).Set("double", 1.0 / 3).Set("small", 0.00001f).Set("int", -12);
    node.Set("float", 2.5f).Set("bare", JsonNode::Literal("5"));
    EXPECT_EQ(node.ToText(), R"({"float":"2.5","double":"0.333333333333333","small":"1E-05","int":"-12","bare":5})");
}

TEST(JsonNode, SpacedStyle) {
    const JsonNode node = JsonNode::Parse(R"({"a":[1,2],"b":[],"c":{}})");
    EXPECT_EQ(node.ToText(JsonNode::Style::Spaced), R"({"a":[ 1, 2 ], "b":[], "c":{}})");
}

TEST(JsonNode, ARepeatedKeyKeepsItsPlaceAndTheLastValue) {
    EXPECT_EQ(JsonNode::Parse(R"({"a":1,"b":2,"a":{"c":3}})").ToText(), R"({"a":{"c":3},"b":2})");
}

TEST(JsonNode, RefusesWhatIsNoJson) {
    EXPECT_FALSE(JsonNode::Parse(" \n"));
    for (const std::string text : {"{", "{\"a\":}", "[1,]", "nul", "{} {}", "\"\xFF\""})
        EXPECT_THROW(JsonNode::Parse(text), std::runtime_error) << text;
    // Must end in an exception, not in an exhausted stack.
    EXPECT_THROW(JsonNode::Parse(std::string(1000000, '[')), std::runtime_error);
}

TEST(JsonNode, LeavesOutWhatIsNestedTooDeeply) {
    // Well-formed but very deep. Only this value is left out; "by" after it and the next item must
    // still be read.
    std::string deep(50000, '[');
    deep.append(50000, ']');
    const JsonNode node = JsonNode::Parse(R"([{"id":1},{"id":2,"layers":)" + deep + R"(,"by":7},{"id":3}])");
    ASSERT_EQ(node.Items().size(), 3u);
    EXPECT_EQ(node.Items()[1]["by"].Int(), 7);
    EXPECT_EQ(node.Items()[2]["id"].Int(), 3);
    EXPECT_EQ(JsonNode::Parse(node.ToText()), node);
}

TEST(JsonNode, WhatIsWrittenCanAlwaysBeRead) {
    // A name and a text with broken UTF-8: lone bytes, a sequence cut short, and control
    // characters. Writing has to turn them into something the parser accepts.
    const JsonNode node = JsonNode::Object({{"name\xC3", "\xFF\x01\x7F half \xE2\x82"}});
    EXPECT_NO_THROW(JsonNode::Parse(node.ToText())) << node.ToText();
}
