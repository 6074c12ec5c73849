# The libraries of each layer. packages.txt lists the Debian packages that bring them.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)

set(PLATFORM_PUBLIC_LIBRARIES Threads::Threads)
set(PLATFORM_PRIVATE_LIBRARIES)
