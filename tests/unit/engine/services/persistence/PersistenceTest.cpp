/*
 * Checks how records become JSON text and come back from it, in memory and on disk. Small record
 * types nest inside Tree, which holds properties of many kinds; tests feed it JSON through Read,
 * or through FaultOf when only the exception's message matters, and look at what is then in it.
 * The last two tests give Tree a path and go through Load, Save and LoadOrRecover. Expected texts
 * rest on Tree's default values and on the order of names in its PERSISTED line.
 */
#include <gtest/gtest.h>

#include "engine/services/persistence/ListWrapper.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "engine/services/persistence/RootPersistable.h"
#include "platform/core/Files.h"
#include "support/TinyWorld.h"

using namespace Engine;
using Platform::Color;
using Platform::DateTime;
using Platform::JsonNode;
using Platform::OrderedMap;

namespace {

enum class Fruit { Apple, Pear };
BOOST_DESCRIBE_ENUM(Fruit, Apple, Pear)

class Leaf : public BasePersistable {
public:
    int Size = 1;
    std::string Name = "leaf";

    PERSISTED(Leaf, BasePersistable, Size, Name)
};
PERSISTED_RECORD(Leaf)

class Versioned : public BasePersistable {
public:
    int Value = 1;

    PERSISTED(Versioned, BasePersistable, Value)
    static constexpr const char* VERSION = "1";
};
PERSISTED_RECORD(Versioned)

// A record that only its owner can make.
class Fixed : public BasePersistable {
public:
    // This constructor leaves the class without a default one, so reading can fill a Fixed that is
    // already there but can't make one for a new key.
    explicit Fixed(int value) : Value(value) {}
    int Value;

    PERSISTED(Fixed, BasePersistable, Value)
};
PERSISTED_RECORD(Fixed)

class Tree : public RootPersistable {
public:
    using RootPersistable::RootPersistable;

    int Age = 3;
    float Height = 0.1f;
    double Exact = 1.0 / 3;
    bool Tall = true;
    std::string Name = "oak";
    std::optional<std::string> Nickname;
    DateTime Planted{2019, 12, 31, 23, 5, 9};
    Fruit Bears = Fruit::Pear;
    Color Leaves{1, 0.5f, 0, 0.5f};
    Leaf First;
    std::shared_ptr<Leaf> Second;
    std::vector<int> Rings = {1, 2};
    std::vector<std::shared_ptr<Leaf>> Fallen;
    std::vector<ListWrapper<int>> Rows;
    OrderedMap<std::string, int> Birds{{"a", 5}};
    OrderedMap<std::string, int> Known{{"a", 5}};
    OrderedMap<Fruit, std::shared_ptr<Leaf>> Picked;
    OrderedMap<std::string, std::shared_ptr<Fixed>> Holes;
    JsonNode Raw;

    // Properties are written in this order. The marks below write Name as "name" and still read
    // "Name", with "name" winning if both are there.
    PERSISTED(Tree, RootPersistable, Age, Height, Exact, Tall, Name, Nickname, Planted, Bears, Leaves, First, Second, Rings, Fallen, Rows,
              Birds, Known, Picked, Holes, Raw)
    static constexpr Persisted MARKS[] = {{"Name", "name", "Name"}, {"Known", nullptr, nullptr, SetOperator::Intersection}};
};
PERSISTED_RECORD(Tree)

class Palm : public Tree {
public:
    int Dates = 7;

    PERSISTED(Palm, Tree, Dates)
};
PERSISTED_RECORD(Palm)

void Read(BasePersistable& record, const std::string& json) {
    record.FromJson(JsonNode::Parse(json));
}

std::string FaultOf(const std::string& json) {
    Tree tree;
    try {
        Read(tree, json);
    } catch (const BasePersistableException& fault) {
        return fault.what();
    }
    return "none";
}

}  // namespace

class PersistenceTest : public TinyWorld {};

TEST_F(PersistenceTest, EveryKindIsWrittenAsText) {
    Tree tree;
    tree.Second = std::make_shared<Leaf>();
    tree.Fallen = {std::make_shared<Leaf>(), nullptr};
    tree.Rows.emplace_back().WrappedList = {4, 5};
    tree.Picked.Add(Fruit::Apple, std::make_shared<Leaf>());
    tree.Raw = JsonNode::Parse("{\"n\":1.50}");
    // Numbers, bools and enums go out as quoted text, while Raw keeps its own form, down to the 0
    // in 1.50. Left out are the unset Nickname and the null in Fallen; the empty Holes stays as
    // []. Leaves is red, green and blue in one number: 255 * 65536 + 128 * 256 + 0 = 16744448.
    EXPECT_EQ(tree.ToJson().ToText(),
              R"({"Age":"3","Height":"0.1","Exact":"0.333333333333333","Tall":"True","name":"oak","Planted":"12/31/2019 23:05:09",)"
              R"("Bears":"Pear","Leaves":"16744448","First":{"Size":"1","Name":"leaf"},"Second":{"Size":"1","Name":"leaf"},)"
              R"("Rings":["1","2"],"Fallen":[{"Size":"1","Name":"leaf"}],"Rows":[{"WrappedList":["4","5"]}],)"
              R"("Birds":[{"key":"a","value":"5"}],"Known":[{"key":"a","value":"5"}],)"
              R"("Picked":[{"key":"Apple","value":{"Size":"1","Name":"leaf"}}],"Holes":[],"Raw":{"n":1.50}})");

    Tree copy;
    copy.FromJson(tree.ToJson());
    EXPECT_EQ(copy.ToJson(), tree.ToJson());
    // Green 0.5 was rounded to 128 of 255, and alpha isn't in the number, so it comes back as 1
    // and not as 0.5.
    EXPECT_EQ(copy.Leaves, Color(1, 128 / 255.f, 0, 1));

    EXPECT_TRUE(Palm().ToJson().ToText().starts_with(R"({"Dates":"7","Age":"3",)"));
}

TEST_F(PersistenceTest, PropertiesKeepTheirValueWhenNothingFitsThem) {
    Runtime();
    // A misfit leaves Age, Height, Tall and Bears at their defaults: 99999999999 is beyond an int,
    // and "apple" has the wrong case. Leaves and Planted do change: "green" becomes 0, and "some
    // day" becomes a date that is neither the default nor in the text.
    const struct {
        const char *Json, *Key, *Text;  // what the record then says under the key
    } cases[] = {
        {R"({"Age":7})", "Age", "7"},
        {R"({"Age":"7.5"})", "Age", "3"},
        {R"({"Age":null})", "Age", "3"},
        {R"({"Age":{"a":1}})", "Age", "3"},
        {R"({"Age":"99999999999"})", "Age", "3"},
        {R"({"Height":"1E-05"})", "Height", "1E-05"},
        {R"({"Height":"nan"})", "Height", "0.1"},
        {R"({"Tall":" FALSE "})", "Tall", "False"},
        {R"({"Tall":"no"})", "Tall", "True"},
        {R"({"name":null})", "name", "null"},
        {R"({"Nickname":"Tŷ"})", "Nickname", "Tŷ"},
        {R"({"Bears":"apple"})", "Bears", "Pear"},
        {R"({"Bears":"Apple"})", "Bears", "Apple"},
        {R"({"Leaves":"green"})", "Leaves", "0"},
        {R"({"Planted":"04/05/2020 12:30:00"})", "Planted", "04/05/2020 12:30:00"},
        {R"({"Planted":"some day"})", "Planted", "06/15/2020 12:00:00"},
        {R"({"First":"text"})", "First", ""},
        {R"({"name":"now","Name":"before"})", "name", "now"},
        {R"({"Name":"before","name":"now"})", "name", "now"},
        {R"({"Name":"before"})", "name", "before"},
        {R"({"unknown":[{}]})", "Age", "3"},
    };
    for (const auto& [json, key, text] : cases) {
        Tree tree;
        Read(tree, json);
        EXPECT_EQ(tree.ToJson()[key].Text(), text) << json;
    }
}

TEST_F(PersistenceTest, ListsAreReplacedAndForgiveTheirElements) {
    Tree tree;
    // The two default rings are gone, and an element that is no int becomes 0 in its place, even
    // 7.0.
    Read(tree, R"({"Rings":["5","x",7.0]})");
    EXPECT_EQ(tree.Rings, (std::vector{5, 0, 0}));
    // The text "null" leaves the list as it was, with the three elements from before, while
    // "False" empties it.
    Read(tree, R"({"Rings":"null"})");
    EXPECT_EQ(tree.Rings.size(), 3u);
    Read(tree, R"({"Rings":"False"})");
    EXPECT_TRUE(tree.Rings.empty());
    EXPECT_TRUE(FaultOf(R"({"Rings":"12"})").starts_with("Cannot deserialise a List from a  "));
    EXPECT_EQ(FaultOf(R"({"Fallen":["12"]})"), "[Tree] Error Deserialising property [Fallen]");
}

TEST_F(PersistenceTest, DictionariesMerge) {
    Tree tree;
    const auto held = std::make_shared<Leaf>();
    tree.Picked.Add(Fruit::Pear, held);
    tree.Holes.Add("low", std::make_shared<Fixed>(1));
    Read(tree, R"({"Birds":[{"key":"a","value":"7"},{"key":"b","value":"8"}], "Known":[{"key":"a","value":"7"},{"key":"b","value":"8"}],
                   "Picked":[{"key":"Apple","value":{"Size":"4"}},{"key":"Pear","value":{"Size":"5"}}],
                   "Holes":[{"key":"high","value":{"Value":"2"}},{"key":"low","value":{"Value":"3"}}]})");
    // A plain value under a known key stays, so a keeps its 5 in both; only Birds takes the new b.
    EXPECT_EQ(tree.ToJson()["Birds"].ToText(), R"([{"key":"a","value":"5"},{"key":"b","value":"8"}])");
    EXPECT_EQ(tree.ToJson()["Known"].ToText(), R"([{"key":"a","value":"5"}])");
    // A record under a known key is filled in place, so whoever holds the pointer sees the change,
    // and Pear stays ahead of the newly added Apple.
    EXPECT_EQ(held->Size, 5);
    EXPECT_EQ(tree.Picked.begin()->first, Fruit::Pear);
    EXPECT_EQ((*tree.Picked.Find(Fruit::Apple))->Size, 4);
    EXPECT_EQ(tree.ToJson()["Holes"].ToText(), R"([{"key":"low","value":{"Value":"3"}}])");  // what can't be made is dropped

    const std::string start = "[Tree] Error Deserialising property [";
    // A key that comes twice in the same text is a fault, unlike a key the dictionary had before.
    EXPECT_EQ(FaultOf(R"({"Birds":[{"key":"b","value":"1"},{"key":"b","value":"2"}]})"), start + "Birds]");
    EXPECT_EQ(FaultOf(R"({"Picked":[{"key":"Plum","value":{}}]})"), start + "Picked]");
    EXPECT_TRUE(FaultOf(R"({"Birds":"12"})").starts_with("Cannot deserialise a Dictionary from a  "));
    EXPECT_EQ(FaultOf(R"({"Birds":null})"), "none");
}

TEST_F(PersistenceTest, OtherVersionsAreNotRead) {
    Versioned record;
    Read(record, R"({"Version":"2","Value":"5"})");
    // A missing version counts as another version, so neither text changes Value. Below, Version
    // stands after Value and is a number, and is still accepted.
    Read(record, R"({"Value":"5"})");
    EXPECT_EQ(record.ToJson().ToText(), R"({"Version":"1","Value":"1"})");
    Read(record, R"({"Value":"5","Version":1})");
    EXPECT_EQ(record.Value, 5);
}

TEST_F(PersistenceTest, AFileIsCreatedSavedAndRead) {
    Tree tree(folder / "data/a/b/tree.json");
    EXPECT_TRUE(tree.Load());
    EXPECT_TRUE(tree.WasPreviouslySaved());
    // A missing file and its folders are made by Load, with a UTF-8 byte order mark and an empty
    // object in it.
    EXPECT_EQ(Platform::Files::Read(tree.Filepath), "\xEF\xBB\xBF{}");
    tree.Age = 40;
    tree.Save();

    Tree same(tree.Filepath);
    EXPECT_TRUE(same.Load());
    EXPECT_EQ(same.Age, 40);
    Platform::Files::WriteText(tree.Filepath, "");
    EXPECT_TRUE(same.Load());
    EXPECT_FALSE(Tree().Load());
}

TEST_F(PersistenceTest, ADamagedFileCostsOnlyWhatCantBeRead) {
    Tree tree(folder / "data/tree.json");
    const std::string content = R"({"Age":"9","Rings":"12","Picked":[{"key":"Plum"},{"key":"Apple","value":{"Size":"4"}}],"name":"ash"})";
    Platform::Files::WriteText(tree.Filepath, content);
    // Load throws because of a property that fails; LoadOrRecover goes on past it, so name, which
    // stands after Rings and Picked, is still read.
    EXPECT_THROW(tree.Load(), BasePersistableException);

    Tree recovered(tree.Filepath);
    EXPECT_TRUE(recovered.LoadOrRecover());
    EXPECT_EQ(recovered.Age, 9);
    EXPECT_EQ(recovered.Name, "ash");
    EXPECT_EQ(recovered.Picked.Size(), 1u);
    // The damaged text is kept beside the record, whose own file must be readable again, as the
    // next Load shows.
    EXPECT_EQ(Platform::Files::ReadText(folder / "data/tree.json.damaged"), content);
    EXPECT_TRUE(tree.Load());
    EXPECT_EQ(TakeFaults().size(), 3u);

    Platform::Files::WriteText(tree.Filepath, "{\"Age\":");
    Tree lost(tree.Filepath);
    EXPECT_TRUE(lost.LoadOrRecover());
    EXPECT_EQ(lost.Age, 3);
    // Text that breaks off gives nothing to recover, so the defaults stay. Two and not five: the
    // earlier TakeFaults emptied the list.
    EXPECT_EQ(TakeFaults().size(), 2u);
}
