#pragma once

#include <algorithm>
#include <boost/describe/class.hpp>
#include <string>
#include <vector>

// Goods that are offered only now and then. Nothing is on offer yet.
namespace Game {

struct PromotionalItemRule {
    bool isAvailable = false;
    bool CheckIfItemIsAvailable() const { return isAvailable; }
    BOOST_DESCRIBE_CLASS(PromotionalItemRule, (), (isAvailable), (), ())
};

struct PromotionalItemRuleset {
    std::string itemId;
    std::vector<PromotionalItemRule> rules;

    // Whether one of its rules holds the item back; none does so for what has no rules.
    static bool CheckPromotionalRules(const PromotionalItemRuleset* ruleset) {
        return ruleset && !std::ranges::all_of(ruleset->rules, &PromotionalItemRule::CheckIfItemIsAvailable);
    }
    BOOST_DESCRIBE_CLASS(PromotionalItemRuleset, (), (itemId, rules), (), ())
};

struct ShopPromotionalContentConfig {
    std::vector<PromotionalItemRuleset> promotionalItems;
    BOOST_DESCRIBE_CLASS(ShopPromotionalContentConfig, (), (promotionalItems), (), ())
};

}  // namespace Game
