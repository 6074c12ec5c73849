#pragma once

#include <exception>
#include <stdexcept>
#include <string>

namespace Platform {

// Everything wrong with a file, told in one message.
class Faults {
public:
    void Add(const std::string& what) { text += (text.empty() ? "" : "; ") + what; }
    // An exception of `work` becomes a fault of `where`.
    template <class Work>
    void Try(const std::string& where, Work&& work) {
        try {
            work();
        } catch (const std::exception& fault) {
            Add(where + ": " + fault.what());
        }
    }
    void Throw() const {
        if (!text.empty()) throw std::runtime_error(text);
    }

private:
    std::string text;
};

}  // namespace Platform
