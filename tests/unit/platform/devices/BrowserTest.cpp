/*
 * Feeds Browser::Open a mix of addresses and checks which of them reach Start, where FakeBrowser
 * records them instead of opening anything.
 */
#include "platform/devices/Browser.h"
#include "support/TinyWorld.h"

namespace {

class FakeBrowser : public Platform::Browser {
public:
    std::vector<std::string> opened;

protected:
    void Start(const std::string& url) override { opened.push_back(url); }
};

}  // namespace

class BrowserTest : public TinyWorld {};

TEST_F(BrowserTest, OpensOnlyAddressesOfTheWeb) {
    FakeBrowser browser;
    for (const char* url : {"http://example.org", "https://example.org/a?b=c&d", "file:///etc/passwd", "--help", "", "javascript:alert(1)",
                            "https://", "example.org", "mailto:a@example.org"})
        browser.Open(url);
    EXPECT_EQ(browser.opened, (std::vector<std::string>{"http://example.org", "https://example.org/a?b=c&d"}));
    // Nine addresses go in and two pass, so the seven refused ones, the empty string among them,
    // must leave seven faults.
    EXPECT_EQ(TakeFaults().size(), 7u);
}
