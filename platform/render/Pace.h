#pragma once

namespace Platform {

// Pace comes before beauty: where frames take too long, the screen is drawn with fewer pixels. After a while of good pace more are tried
// again, less and less often where that was in vain.
class Pace {
public:
    Pace();
    // One more frame took so long, in seconds.
    void Count(double frame);

private:
    void Change(int step);

    const int best;  // quality
    int frames = 0;
    double time = 0;       // of these frames
    double fluent = 0;     // seconds since the last change
    double patience = 30;  // seconds
};

}  // namespace Platform
